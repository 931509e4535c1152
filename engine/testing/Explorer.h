#pragma once
#include <cstdint>
#include <set>
#include <string>
#include <vector>

namespace engine {

class Player;

struct Exploration {
  uint64_t Seed = 1;
  int Steps = 100;
  bool TakesPictures = true;  // half of the work

  // What the explorer lets happen now and then, as steps of a road. A few of its own acts lie between the two halves.
  struct Mishap {
    std::vector<std::string> Begin, End;
  };
  std::vector<Mishap> Mishaps;
  std::vector<std::string> MishapErrors;  // parts of the errors that they bring into the log
  // A word that taps the place behind it, and fails when what was tapped has not borne it.
  std::string RoughTap;
  // Steps that fail when a double tap has left something wrong.
  std::vector<std::string> AfterDoubleTap;
  // The steps that go on after it has quit the game. Without any it ends there.
  std::vector<std::string> AfterQuitting;

  // For answers that take their time. Unless it is empty, the explorer presses back and taps again while it waits for
  // them, and at times does these steps.
  std::vector<std::string> Impatience;
  // Steps at the start, and after each restart of the game.
  std::vector<std::string> Preparation;
  // Steps that fail when something is wrong by now: from time to time, and at the end.
  std::vector<std::string> Inspection;
};

// Plays by itself, at a frame rate that its seed draws: it taps, drags and types into what is in reach, prefers what it
// has not tried, and is sometimes impatient. Returns the classes of the windows, screens and popups that it has seen,
// and saves a picture of each. Throws a PlayerFault when a step fails or when nothing leads on for a minute of game
// time. Beside the pictures it leaves explored_SEED.road, which does the same again.
std::set<std::string> Explore(Player& player, const Exploration& exploration);

}  // namespace engine
