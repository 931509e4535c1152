/*
 * Plays the result caption of a boss battle and then rests for half a second, which passes even
 * while time stands still.
 */
#include "game/battle/flow/states/end/BattleBossResultBehaviourBase.h"

#include "game/battle/direction/BattleTimelinePlayer.h"
#include "game/battle/direction/end/BattleDefeatDirectionController.h"
#include "game/battle/flow/data/BattleQuery.h"

namespace {

constexpr float ResultCaptionRest = 0.5f;  // seconds

}  // namespace

engine::Routine BattleBossResultBehaviourBase::PlayResult() {
  co_await PlayCaption(BattleTimelinePlayer()->BattleResultDirectionController());
  co_await UnscaledDelay(ResultCaptionRest);
}
