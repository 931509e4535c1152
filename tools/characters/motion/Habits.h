#pragma once
#include <map>
#include <stdexcept>
#include <string>

#include "tools/characters/cast/Person.h"
#include "tools/characters/motion/Acting.h"

// What only one girl does, so that one would know her with the sound off. No pose is held: what follows a movement goes
// on a little.
namespace characters {

struct Habit {
  std::string Name;
  Moves Keys;

  std::string Motion() const { return Name + "_o"; }
};

// By the names of the girls. The second ones fit a caress best.
const std::map<std::string, Habit>& GreetingHabits();
const std::map<std::string, Habit>& TouchHabits();
inline std::vector<Habit> HabitsOf(const Person& person) {
  if (person.IsImp()) return {};
  if (!GreetingHabits().contains(person.Name) || !TouchHabits().contains(person.Name)) {
    throw std::runtime_error(person.Name + " needs a row in GreetingHabits.cpp and in TouchHabits.cpp");
  }
  return {GreetingHabits().at(person.Name), TouchHabits().at(person.Name)};
}

}  // namespace characters
