#pragma once
#include <functional>
#include <initializer_list>
#include <string>

// A road is a text file of steps, one a line: a word and what it needs. README.md lists the words.
namespace engine {

class Player;

// What it cannot do, it throws.
struct RoadWord {
  // Gets the rest of the line, which must not be empty.
  RoadWord(std::string name, std::function<void(Player&, const std::string& rest)> play);
  // Stands alone on its line.
  RoadWord(std::string name, std::function<void(Player&)> play);

  std::string Name;  // may hold blanks; the longest one that a line begins with counts
  std::function<void(Player&, const std::string& rest)> Play;
  bool HasRest = true;
};

// A static one teaches all roads its words. Its file is named *Words.cpp, which keeps it out of the players' program.
struct RoadWords {
  RoadWords(std::initializer_list<RoadWord> words);
};

// Throws a PlayerFault for a line that is no step.
void PlayStep(Player& player, const std::string& line);

// Plays the file on the running app. A step that fails ends it: it tells what was on the screen and saves a picture.
// Returns the exit status of the process: 0, 1 for such a step, 2 for a file that can't be played.
int PlayRoad(const std::string& file, const std::string& pictureFolder);

}  // namespace engine
