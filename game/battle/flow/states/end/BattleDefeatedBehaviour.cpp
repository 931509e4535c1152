/*
 * Ends a lost or abandoned battle: saves the settings, closes the field, retires, plays the defeat
 * caption and shows the result of a loss.
 */
#include "game/battle/flow/states/end/BattleDefeatedBehaviour.h"

#include "game/battle/direction/BattleTimelinePlayer.h"
#include "game/battle/direction/end/BattleDefeatDirectionController.h"
#include "game/battle/flow/data/BattleQuery.h"
#include "game/net/records/Arena.h"

REGISTER(BattleDefeatedBehaviour);

engine::Routine BattleDefeatedBehaviour::Execute() {
  // Whoever withdraws before a blow is seen may have won by it.
  CountUnseenVictory();
  // Tested before anything is saved or closed, so that a battle won after all leaves these steps
  // to the Victory state.
  if (Query()->BattleStateKind() == Define::Battle::BattleStateKind::Victory) {
    co_return StateTransition(StateName::Victory);
  }
  co_await SaveSettings(/*keepsForcedAutoMode=*/true);
  CloseField(LoseBgm());
  Query()->DestroyDropItems();
  co_await Retire();
  co_await PlayCaption(BattleTimelinePlayer()->BattleDefeatDirectionController());
  if (Query()->IsSabbath()) {
    PlayResultReward(CorvaneServer::SabbathResultKind::Lose);
  } else {
    PlayResultReward(Define::Result::QuestResultKind::Failed);
  }
}
