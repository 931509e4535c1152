#include "game/battle/flow/states/end/BattleBossResultBehaviourBase.h"

#include "game/battle/direction/BattleTimelinePlayer.h"
#include "game/battle/direction/end/BattleDefeatDirectionController.h"
#include "game/battle/flow/data/BattleQuery.h"

namespace {

constexpr float ResultCaptionRest = 0.5f;  // seconds

}  // namespace

bool BattleBossResultBehaviourBase::IsBossBeaten() const {
  BattlePawn boss = Query()->GetBossPawn();
  return boss && Query()->GetCurrentTurnUnit(boss->UnitId).Has() && !Query()->IsAliveInCurrentTurn(boss);
}

engine::Routine BattleBossResultBehaviourBase::PlayResult() {
  co_await Retire();
  co_await PlayCaption(BattleTimelinePlayer()->BattleResultDirectionController());
  co_await UnscaledDelay(ResultCaptionRest);
}
