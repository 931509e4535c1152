#pragma once
#include <string>
#include <vector>

#include "server/battle/BattleRules.h"
#include "server/battle/Encounter.h"

// Battles for tests and development, one of each sort, that no feature has to open and that change no player.
namespace server {

// The chapter that their stages name.
inline constexpr const char* SampleChapterId = "sample";

// A row of battle/samples.csv. The order "Battle" names one and may change any member.
struct SampleBattle : Encounter {
  std::string Id, Title;
  QuestKind Quest{};            // none: the arena
  std::vector<int> Cards;       // the allies; none: the player's first deck
  int CardLevel = 1;            // of those; their limit breaks follow from it
  int Opponent = 0;             // in the arena: the number of a sample player
  int AllyHp = 0, RivalHp = 0;  // that each begins with; 0: all
  int TurnLimit = 0;
  BattleControl Control{};
  bool CanRetry = false, IsBossBattle = false, IsDemo = false, IsFirstVisit = false, AlliesEndure = false;
  std::string LastStartCamera;

  BattlePlan Plan(Call& call) const;
  void Check(const Catalogue& catalogue) const;
  FIELDS_ON(Encounter, Id, Title, Quest, Cards, CardLevel, Opponent, AllyHp, RivalHp, TurnLimit, Control, CanRetry,
            IsBossBattle, IsDemo, IsFirstVisit, AlliesEndure, LastStartCamera)
};

// What the feature of that sort would answer, from the real outcome.
BattleResultResponse SampleResult(Call& call, const BattlePlan& plan, const BattleOutcome& outcome);

}  // namespace server
