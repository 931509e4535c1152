#pragma once
#include <string>
#include <vector>

#include "game/core/define/Battle.h"
#include "game/net/records/Arena.h"
#include "game/net/records/Battle.h"
#include "game/net/records/Events.h"
#include "server/battle/Combatant.h"

namespace server {

using Define::Battle::BattleKind;

// Who chooses the allies' skills. The server takes both ways on every stage.
enum class BattleControl { Free, Manual, Auto };
ENUM_NAMES(BattleControl, Free, Manual, Auto)

// All that a feature says about a battle that it opens. It is stored with the battle and comes back at its end.
struct BattlePlan {
  std::string Rules;  // the name of the BattleRules that settle it
  BattleKind Kind = BattleKind::Quest;
  QuestBattleStageMasterResponse Stage;
  std::string Place;  // a PlaceRow
  Party Allies;
  std::vector<Party> Waves;
  int Week = 0;       // in which a quest was started
  int TurnLimit = 0;  // of the allies; 0: none
  BattleControl Control = BattleControl::Free;
  bool CanRetry = false;
  bool IsBossBattle = false;
  bool IsNotAutoRound = false;
  bool IsDemo = false;
  bool IsFirstVisit = false;    // then bosses make an entrance
  bool AlliesEndure = false;    // they keep their last point of HP
  std::string LastStartCamera;  // of the last wave, in place of the one that fits its rivals
  Rec<SabbathBattleMasterResponse> Arena;
  Rec<NymphEventBattleMasterResponse> Nymph;  // the battle keeps its GetEventPoint
  FIELDS(Rules, Kind, Stage, Place, Allies, Waves, Week, TurnLimit, Control, CanRetry, IsBossBattle, IsNotAutoRound,
         IsDemo, IsFirstVisit, AlliesEndure, LastStartCamera, Arena, Nymph)
};

// An ally's id is her position. Waves and positions count from 1.
constexpr int RivalId(int wave, int position) { return 10 * wave + position; }
constexpr int SkillIdOf(int unitId, int slot) { return 10 * unitId + slot; }

}  // namespace server
