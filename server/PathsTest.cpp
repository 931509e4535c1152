#include <gtest/gtest.h>

#include <filesystem>
#include <fstream>
#include <regex>
#include <set>

#include "engine/files/Files.h"
#include "engine/files/Paths.h"
#include "server/core/Action.h"

// The client's paths are read from its sources, so that a new one cannot be forgotten here.
namespace server {
namespace {

const std::string clientFolder = engine::Paths::Project() + "/game";

std::string TextOfTheFacades() {
  std::string text;
  for (const auto& file : std::filesystem::recursive_directory_iterator(clientFolder)) {
    if (file.path().string().ends_with("Api.cpp")) text += engine::ReadText(file.path()).value();
  }
  return text;
}

// By "CardAction::Enhance". Those of the platform, which stand last, are not the game server's.
std::map<std::string, std::string> DefinedPaths() {
  const std::regex group(R"(^namespace (?:\w+::)*(\w+) \{)"), constant(R"re(char\* (\w+) = "(.*)";)re");
  std::map<std::string, std::string> paths;
  std::ifstream header(clientFolder + "/core/define/Api.h");
  std::string groupName;
  std::smatch found;
  for (std::string line; std::getline(header, line) && line != "namespace Vexa {";) {
    if (std::regex_search(line, found, group)) groupName = found[1];
    if (std::regex_search(line, found, constant)) paths[groupName + "::" + found[1].str()] = found[2];
  }
  return paths;
}

TEST(Paths, EachThatAFacadePostsHasARule) {
  const std::string facades = TextOfTheFacades();
  std::set<std::string> answered, unanswered;
  for (const auto& [name, path] : DefinedPaths()) {
    auto isUsed = [&](const char* end) { return facades.find(name + end) != std::string::npos; };
    if (!isUsed(",") && !isUsed(");")) continue;
    (ActionTable::Find(path) ? answered : unanswered).insert(path);
  }
  EXPECT_TRUE(answered.contains("Card/Enhance"));
  // No screen calls these functions of the facades.
  for (const char* path :
       {"Card/GetArousalItemList", "Deck/ExecuteSetCard", "Deck/GetAllCardRemovedDeck", "Deck/GetCopiedDeck",
        "Deck/GetLendUnitList", "Deck/SetSabbathDefenseDeck", "Gacha/ExecutePaymentGacha", "Team",
        "QuestSelector/GetDayOfWeekList", "Sabbath/UpdatePaymentOpponentList"}) {
    unanswered.erase(path);
  }
  EXPECT_EQ(unanswered, std::set<std::string>());
}

}  // namespace
}  // namespace server
