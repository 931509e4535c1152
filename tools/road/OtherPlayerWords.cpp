#include <regex>
#include <sstream>

#include "engine/testing/Player.h"
#include "engine/testing/Road.h"
#include "tools/road/OtherPlayer.h"
#include "tools/road/RoadWorld.h"

namespace {

OtherPlayer::Answer lastAnswer;

// Each line logs in anew, so that it may follow a new start of the server.
OtherPlayer LogIn(const std::string& name) { return {RoadWorld::Current().Options().Server, name}; }

// "@ami" stands for the user id of that other player.
std::string WithUserIds(std::string json) {
  static const std::regex mention(R"x("@(\w+)")x");
  for (std::smatch found; std::regex_search(json, found, mention);) {
    json.replace(found.position() + 1, found.length() - 2, LogIn(found.str(1)).UserId());
  }
  return json;
}

void SendAsOther(const std::string& text, bool isRefused) {
  std::istringstream words(text);
  std::string name, path, json;
  if (!(words >> name >> path)) throw engine::PlayerFault("this word needs a player's name and a path");
  std::getline(words >> std::ws, json);
  json = json.empty() ? "{}" : WithUserIds(json);
  lastAnswer = LogIn(name).Post(path, json);
  if ((lastAnswer.ErrorCode != 0) == isRefused) return;
  throw engine::PlayerFault(isRefused ? "the server has done it"
                                      : "refused with error " + std::to_string(lastAnswer.ErrorCode));
}

// The answer may hold a session or a password, so a failure does not show it.
void ReadAnswer(engine::Player&, const std::string& part) {
  if (lastAnswer.Json.find(part) == std::string::npos) throw engine::PlayerFault("the answer does not hold it");
}

const engine::RoadWords otherPlayerWords{
    {"other", [](engine::Player&, const std::string& text) { SendAsOther(text, false); }},
    {"other refused", [](engine::Player&, const std::string& text) { SendAsOther(text, true); }},
    {"other reads", ReadAnswer},
};

}  // namespace
