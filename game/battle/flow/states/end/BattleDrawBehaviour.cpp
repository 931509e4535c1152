/*
 * Ends a battle as a draw, unless it turns out to have been decided already.
 */
#include "game/battle/flow/states/end/BattleDrawBehaviour.h"

#include "game/battle/direction/BattleTimelinePlayer.h"
#include "game/battle/direction/end/BattleDefeatDirectionController.h"
#include "game/battle/flow/data/BattleQuery.h"
#include "game/battle/flow/session/BattleApiController.h"
#include "game/net/records/Arena.h"

REGISTER(BattleDrawBehaviour);

engine::Routine BattleDrawBehaviour::Execute() {
  CloseField(LoseBgm());
  CountUnseenVictory();
  // The field is closed by now, so CloseField runs a second time when Defeated takes over. Only a
  // battle that is neither won nor lost is reported as a draw.
  Define::Battle::BattleStateKind state = Query()->BattleStateKind();
  if (state == Define::Battle::BattleStateKind::Victory) co_return StateTransition(StateName::Victory);
  if (state == Define::Battle::BattleStateKind::Lose) co_return StateTransition(StateName::Defeated);
  co_await Api()->BattleDraw();
  co_await PlayCaption(BattleTimelinePlayer()->BattleDrawDirectionController());
  PlayResultReward(CorvaneServer::SabbathResultKind::Draw);
}
