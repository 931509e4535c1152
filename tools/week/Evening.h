#pragma once
#include <map>
#include <string>
#include <vector>

// What one evening was like.
struct Evening {
  std::string Day;
  double Minutes = 0, ReadingMinutes = 0;
  double RepetitionMinutes = 0;  // in stages that she had won before
  int Battles = 0, Defeats = 0;
  int Steps = 0;                  // stages won for the first time
  std::string Farthest;           // of the story
  std::vector<std::string> News;  // places, chapters and grades that she entered for the first time
  int PlayerLevel = 0, Power = 0;
  std::vector<int> MainLevels;
  int Growth = 0;  // of the deck's power, in percent
  int Draws = 0, Dresses = 0, Kinds = 0, NewKinds = 0;
  int Jewels = 0, Bells = 0;
  std::map<std::string, int> Walls;  // stages that beat her, with the number of defeats

  // 1 to 10; the README tells what it counts.
  int Mood() const;
};

std::string DescribeWeek(const std::vector<Evening>& week);
// The middle of several players, evening by evening.
std::string DescribeMiddle(const std::vector<std::vector<Evening>>& weeks);
