/*
 * Ends a box gacha's boss battle with a recorded time and a victory if the boss was beaten, or
 * else with a retirement and a caption; both count as success.
 */
#include "game/battle/flow/states/end/BattleBoxGachaResultBehaviour.h"

#include "game/core/define/Name.h"

REGISTER(BattleBoxGachaResultBehaviour);

engine::Routine BattleBoxGachaResultBehaviour::Execute() {
  co_await SaveSettingsExcludeAutoQuest();
  CloseField(Define::Name::Bgm::BattleQuestResultWin);
  CountUnseenVictory();
  if (Query()->IsBossBeaten()) {
    RecordClearTime();
    co_await PlayVictory();
  } else {
    co_await Retire();
    co_await PlayResult();
  }
  PlayResultReward(Define::Result::QuestResultKind::Succeeded);
}
