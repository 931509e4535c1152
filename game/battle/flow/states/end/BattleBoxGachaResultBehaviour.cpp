#include "game/battle/flow/states/end/BattleBoxGachaResultBehaviour.h"

#include "game/core/define/Name.h"

REGISTER(BattleBoxGachaResultBehaviour);

engine::Routine BattleBoxGachaResultBehaviour::Execute() {
  co_await SaveSettingsExcludeAutoQuest();
  CloseField(Define::Name::Bgm::BattleQuestResultWin);
  if (IsBossBeaten()) RecordClearTime();
  co_await (IsBossBeaten() ? PlayVictory() : PlayResult());
  PlayResultReward(Define::Result::QuestResultKind::Succeeded);
}
