/*
 * Plays a script of steps against the running app. Static RoadWords objects fill one shared table
 * of words. ReadRoad parses the whole file against it, so that a bad line is found before a Player
 * exists, and PlayStep parses each step again and runs it. Faults travel as exceptions up to
 * PlayRoad, which turns the first one into status 1 and stops.
 */
#include "engine/testing/Road.h"

#include <cstdio>
#include <filesystem>
#include <fstream>
#include <map>
#include <vector>

#include "engine/testing/ExpectedErrors.h"
#include "engine/testing/Player.h"

namespace engine {

namespace {

// A local static is made on first use, so that words from other files can register in whatever
// order their statics are set up.
std::map<std::string, RoadWord>& KnownWords() {
  static std::map<std::string, RoadWord> words;
  return words;
}

std::string Trimmed(std::string text) {
  // For a text of blanks alone npos + 1 is 0, so all of it goes.
  text.erase(text.find_last_not_of(" \t\r") + 1);
  return text.erase(0, text.find_first_not_of(" \t"));
}

// None for a line that is no step.
std::function<void(Player&)> ParseStep(const std::string& line) {
  // Tries the whole line, then cuts it at one blank after another from the right: "see not hall",
  // "see not", "see".
  for (size_t end = line.size(); end != 0 && end != line.npos; end = line.find_last_of(" \t", end - 1)) {
    auto known = KnownWords().find(line.substr(0, end));
    if (known == KnownWords().end()) continue;
    std::string rest = Trimmed(line.substr(end));
    // The longest known word decides alone: no shorter one is tried when its rest is missing or
    // not wanted.
    if (rest.empty() == known->second.HasRest) return {};
    // The step keeps a reference into the map, whose entries stay in place when others are added.
    return [&word = known->second, rest](Player& player) { word.Play(player, rest); };
  }
  return {};
}

const RoadWords errorWords{{"error", [](Player&, const std::string& text) { ExpectError(text); }}};

void CheckErrors(bool isEnd) {
  if (std::string faults = TakeErrorFaults(isEnd); !faults.empty()) throw PlayerFault(faults);
}

struct RoadStep {
  int Line;
  std::string Text;
};

bool ReadRoad(const std::string& file, std::vector<RoadStep>& steps) {
  std::ifstream stream(file);
  if (!stream) {
    std::fprintf(stderr, "The road %s can't be read.\n", file.c_str());
    return false;
  }
  int line = 0;
  for (std::string text; std::getline(stream, text);) {
    // Blank lines and remarks count too, so that a fault names the line as an editor does.
    line++;
    text = Trimmed(text);
    if (text.empty() || text[0] == '#') continue;
    steps.push_back({line, text});
    if (ParseStep(text)) continue;
    std::fprintf(stderr, "%s:%d: \"%s\" is no step.\n", file.c_str(), line, text.c_str());
    return false;
  }
  return true;
}

// A picture that can't be saved is only told, so that the status of the road stands.
void SaveLastPictures(Player& player, const std::string& road, bool hasFailed) {
  try {
    if (hasFailed) std::fprintf(stderr, "picture: %s\n", player.SavePicture(road + "-failed.png").c_str());
    player.SaveContactSheet(road);
  } catch (const PlayerFault& noPicture) {
    std::fprintf(stderr, "%s\n", noPicture.what());
  }
}

}  // namespace

RoadWord::RoadWord(std::string name, std::function<void(Player&, const std::string&)> play)
    : Name(std::move(name)), Play(std::move(play)) {}

RoadWord::RoadWord(std::string name, std::function<void(Player&)> play)
    : Name(std::move(name)), Play([play](Player& player, const std::string&) { play(player); }), HasRest(false) {}

RoadWords::RoadWords(std::initializer_list<RoadWord> words) {
  for (const RoadWord& word : words) {
    if (!KnownWords().emplace(word.Name, word).second) throw std::logic_error("two road words are called " + word.Name);
  }
}

void PlayStep(Player& player, const std::string& line) {
  auto play = ParseStep(line);
  if (!play) throw PlayerFault("\"" + line + "\" is no step");
  play(player);
  CheckErrors(false);
}

int PlayRoad(const std::string& file, const std::string& pictureFolder) {
  std::vector<RoadStep> steps;
  if (!ReadRoad(file, steps)) return 2;
  Player player(pictureFolder);
  int status = 0;
  for (const RoadStep& step : steps) {
    try {
      PlayStep(player, step.Text);
      // Within the try, so that a fault found only at the end is told as one of the last step.
      if (&step == &steps.back()) CheckErrors(true);
      player.Trail.push_back(step.Text);
      std::printf("%s\n", step.Text.c_str());
      std::fflush(stdout);
    } catch (const std::exception& fault) {
      std::fprintf(stderr, "%s:%d: %s: %s\n", file.c_str(), step.Line, step.Text.c_str(), fault.what());
      status = 1;
      break;
    }
  }
  SaveLastPictures(player, std::filesystem::path(file).stem(), status != 0);
  return status;
}

}  // namespace engine
