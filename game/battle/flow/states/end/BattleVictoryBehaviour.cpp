/*
 * Saves the settings, records the clear time and closes the field before the victory plays, then
 * hands over the reward as a Sabbath win or a quest success, depending on the battle.
 */
#include "game/battle/flow/states/end/BattleVictoryBehaviour.h"

#include "game/battle/flow/data/BattleQuery.h"
#include "game/core/define/Name.h"
#include "game/net/records/Arena.h"

REGISTER(BattleVictoryBehaviour);

engine::Routine BattleVictoryBehaviour::Execute() {
  namespace Bgm = Define::Name::Bgm;
  co_await SaveSettingsExcludeAutoQuest();
  RecordClearTime();
  CloseField(Query()->IsSabbath() ? Bgm::BattleSabbathResultWin : Bgm::BattleQuestResultWin);
  co_await PlayVictory();
  if (Query()->IsSabbath()) {
    PlayResultReward(CorvaneServer::SabbathResultKind::Win);
  } else {
    PlayResultReward(Define::Result::QuestResultKind::Succeeded);
  }
}
