#include "engine/testing/Road.h"

#include <cstdio>
#include <filesystem>
#include <fstream>
#include <functional>
#include <map>
#include <vector>

#include "engine/layout/ValueText.h"
#include "engine/testing/Player.h"

namespace engine {

namespace {

using Step = std::function<void(Player&)>;

struct RoadStep {
  int Line;
  std::string Text;
  Step Play;
};

Step TapStep(const std::string& target) {
  std::vector<float> place = detail::ParseNumbers(target);
  if (place.size() == 2) return [=](Player& player) { player.Tap(Vec2{place[0], place[1]}); };
  return [=](Player& player) { player.Tap(target); };
}

Step DragStep(const std::string& way) {
  std::vector<float> places = detail::ParseNumbers(way);
  if (places.size() != 4) return {};
  return [=](Player& player) { player.Drag({places[0], places[1]}, {places[2], places[3]}); };
}

Step PassStep(const std::string& seconds) {
  std::vector<float> time = detail::ParseNumbers(seconds);
  if (time.size() != 1) return {};
  return [=](Player& player) { player.Pass(time[0]); };
}

template <auto Method>
Step StepOf(const std::string& target) {
  return [=](Player& player) { (player.*Method)(target); };
}

const std::map<std::string, Step (*)(const std::string&)> words{
    {"wait", StepOf<&Player::Wait>}, {"tap", TapStep},
    {"type", StepOf<&Player::Type>}, {"key", StepOf<&Player::PressKey>},
    {"see", StepOf<&Player::See>},   {"pass", PassStep},
    {"shot", StepOf<&Player::Shot>}, {"drag", DragStep},
};

// None for a line that is no step.
Step ParseStep(const std::string& text, const RoadWords& moreWords) {
  size_t end = text.find_first_of(" \t");
  size_t start = text.find_first_not_of(" \t", end);
  if (start == std::string::npos) return {};
  std::string word = text.substr(0, end), target = text.substr(start);
  if (auto known = words.find(word); known != words.end()) return known->second(target);
  auto added = moreWords.find(word);
  if (added == moreWords.end()) return {};
  return [=, play = added->second](Player&) { play(target); };
}

bool ReadRoad(const std::string& file, const RoadWords& moreWords, std::vector<RoadStep>& steps) {
  std::ifstream stream(file);
  if (!stream) {
    std::fprintf(stderr, "The road %s can't be read.\n", file.c_str());
    return false;
  }
  int line = 0;
  for (std::string text; std::getline(stream, text);) {
    line++;
    text.erase(text.find_last_not_of(" \t\r") + 1);
    text.erase(0, text.find_first_not_of(" \t"));
    if (text.empty() || text[0] == '#') continue;
    steps.push_back({line, text, ParseStep(text, moreWords)});
    if (steps.back().Play) continue;
    std::fprintf(stderr, "%s:%d: \"%s\" is no step.\n", file.c_str(), line, text.c_str());
    return false;
  }
  return true;
}

}  // namespace

int PlayRoad(const std::string& file, const std::string& pictureFolder, const RoadWords& moreWords) {
  std::vector<RoadStep> steps;
  if (!ReadRoad(file, moreWords, steps)) return 2;
  Player player(pictureFolder);
  for (const RoadStep& step : steps) {
    try {
      step.Play(player);
      std::printf("%s\n", step.Text.c_str());
      std::fflush(stdout);
    } catch (const PlayerFault& fault) {
      std::fprintf(stderr, "%s:%d: %s: %s\n", file.c_str(), step.Line, step.Text.c_str(), fault.what());
      std::string picture = std::filesystem::path(file).stem().string() + "-failed.png";
      try {
        player.Shot(picture);
        std::fprintf(stderr, "picture: %s\n", (std::filesystem::path(pictureFolder) / picture).c_str());
      } catch (const PlayerFault& noPicture) {
        std::fprintf(stderr, "%s\n", noPicture.what());
      }
      return 1;
    }
  }
  return 0;
}

}  // namespace engine
