#include "tools/week/Evening.h"

#include <algorithm>
#include <cmath>
#include <cstdio>

namespace {

std::string Join(const std::vector<std::string>& parts, const char* between) {
  std::string text;
  for (const std::string& part : parts) text += (text.empty() ? "" : between) + part;
  return text;
}

std::string WallsOf(const Evening& evening) {
  std::vector<std::string> walls;
  for (const auto& [place, defeats] : evening.Walls) walls.push_back(place + " × " + std::to_string(defeats));
  return Join(walls, ", ");
}

std::string LevelsOf(const Evening& evening) {
  std::vector<std::string> levels;
  for (int level : evening.MainLevels) levels.push_back(std::to_string(level));
  return Join(levels, " ");
}

template <class Value>
double MiddleOf(const std::vector<const Evening*>& evenings, Value value) {
  std::vector<double> values;
  for (const Evening* evening : evenings) values.push_back(value(*evening));
  std::ranges::sort(values);
  return values[values.size() / 2];
}

}  // namespace

int Evening::Mood() const {
  int worstWall = 0;
  for (const auto& [place, defeats] : Walls) worstWall = std::max(worstWall, defeats);
  double mood = 3;
  mood += std::min(1.0 * std::ssize(News), 2.0);
  mood += std::min(Steps / 10.0, 2.0);
  mood += std::min(Growth / 8.0, 2.0);
  mood += std::min(NewKinds / 3.0, 1.0);
  mood -= std::clamp((worstWall - 2) / 3.0, 0.0, 1.0);
  mood -= std::clamp((Defeats - 8) / 8.0, 0.0, 1.0);
  mood -= std::clamp((RepetitionMinutes - 20) / 10, 0.0, 1.0);
  mood -= std::clamp((40 - Minutes) / 10, 0.0, 1.0);
  return std::clamp(static_cast<int>(std::lround(mood)), 1, 10);
}

std::string DescribeWeek(const std::vector<Evening>& week) {
  std::string text =
      "| Day | Minutes (reading, again) | Battles, lost | Steps | Farthest | Player; best four | Power | Draws, "
      "jewels, bells "
      "| Dresses (kinds) | First time | Beaten by | Mood |\n|-|-|-|-|-|-|-|-|-|-|-|-|\n";
  for (const Evening& one : week) {
    char line[600];
    std::snprintf(
        line, sizeof(line),
        "| %s | %.0f (%.0f, %.0f) | %d, %d | %d | %s | %d; %s | %d (%+d %%) | %d, %d, %d | %d (%d) | %s | %s | %d |\n",
        one.Day.c_str(), one.Minutes, one.ReadingMinutes, one.RepetitionMinutes, one.Battles, one.Defeats, one.Steps,
        one.Farthest.c_str(), one.PlayerLevel, LevelsOf(one).c_str(), one.Power, one.Growth, one.Draws, one.Jewels,
        one.Bells, one.Dresses, one.Kinds, Join(one.News, ", ").c_str(), WallsOf(one).c_str(), one.Mood());
    text += line;
  }
  return text;
}

std::string DescribeMiddle(const std::vector<std::vector<Evening>>& weeks) {
  std::string text =
      "| Day | Minutes | Reading | Again | Battles, lost | Steps | News | Growth | Mood, worst |\n"
      "|-|-|-|-|-|-|-|-|-|\n";
  for (size_t day = 0; day < weeks.front().size(); day++) {
    std::vector<const Evening*> evenings;
    int worst = 10;
    for (const auto& week : weeks) {
      evenings.push_back(&week[day]);
      worst = std::min(worst, week[day].Mood());
    }
    char line[200];
    std::snprintf(line, sizeof(line), "| %s | %.0f | %.0f | %.0f | %.0f, %.0f | %.0f | %.0f | %.0f %% | %.0f, %d |\n",
                  evenings.front()->Day.c_str(), MiddleOf(evenings, [](auto& one) { return one.Minutes; }),
                  MiddleOf(evenings, [](auto& one) { return one.ReadingMinutes; }),
                  MiddleOf(evenings, [](auto& one) { return one.RepetitionMinutes; }),
                  MiddleOf(evenings, [](auto& one) { return one.Battles; }),
                  MiddleOf(evenings, [](auto& one) { return one.Defeats; }),
                  MiddleOf(evenings, [](auto& one) { return one.Steps; }),
                  MiddleOf(evenings, [](auto& one) { return std::ssize(one.News); }),
                  MiddleOf(evenings, [](auto& one) { return one.Growth; }),
                  MiddleOf(evenings, [](auto& one) { return one.Mood(); }), worst);
    text += line;
  }
  return text;
}
