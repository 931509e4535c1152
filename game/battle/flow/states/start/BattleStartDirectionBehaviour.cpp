/*
 * Sets up the initial wave, tells the start timeline whether this is a Sabbath and moves on at
 * once, without waiting for anything.
 */
#include "game/battle/flow/states/start/BattleStartDirectionBehaviour.h"

#include "game/battle/direction/BattleTimelinePlayer.h"
#include "game/battle/direction/start/BattleStartTimelineController.h"
#include "game/battle/flow/data/BattleQuery.h"

REGISTER(BattleStartDirectionBehaviour);

engine::Routine BattleStartDirectionBehaviour::Execute() {
  SetInitializeWave();
  BattleTimelinePlayer()->BattleStartTimelineController()->SetIsPvP(Query()->IsSabbath());
  NextState();
  // With nothing awaited, this statement is what makes the function a coroutine.
  co_return;
}
