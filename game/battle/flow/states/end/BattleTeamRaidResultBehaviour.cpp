/*
 * Ends a team raid battle in one of three ways: the notice that it is already cleared, the
 * victory, or PlayResult. Settings are saved and the field is closed first, whichever way follows.
 * The notice leaves for the team raid scene by its own pop-up, while the other two hand a reward
 * to the result window.
 */
#include "game/battle/flow/states/end/BattleTeamRaidResultBehaviour.h"

#include "game/battle/direction/BattleTimelinePlayer.h"
#include "game/battle/direction/end/BattleDefeatDirectionController.h"
#include "game/battle/flow/data/BattleQuery.h"
#include "game/core/define/Name.h"
#include "game/core/define/Transition.h"
#include "game/framework/Common.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/toast/ToastManager.h"
#include "game/framework/window/SceneTransitionManager.h"
#include "game/framework/window/UiManager.h"
#include "game/net/records/TeamRaid.h"

REGISTER(BattleTeamRaidResultBehaviour);

namespace {

constexpr float AlreadyClearedRest = 1;  // seconds

}  // namespace

engine::Routine BattleTeamRaidResultBehaviour::Execute() {
  co_await SaveSettingsExcludeAutoQuest();
  CloseField(Define::Name::Bgm::BattleQuestResultWin);
  CountUnseenVictory();
  // Who withdraws hears of the others' blow only from that call. A battle that they have won is closed already.
  if (!IsAlreadyCleared() && !Query()->IsBossBeaten()) co_await Retire();
  // Asked a second time because Retire may have brought the news just now. Returning here keeps
  // the reward below from being handed over.
  if (IsAlreadyCleared()) {
    co_await PlayAlreadyClearedResult();
    co_return;
  }
  co_await (Query()->IsBossBeaten() ? PlayVictory() : PlayResult());
  PlayResultReward(Define::Result::QuestResultKind::Succeeded);
}

bool BattleTeamRaidResultBehaviour::IsAlreadyCleared() const {
  // A demo is never treated as cleared, whatever its result says. The result is read first, so it
  // has to be there in a demo as well.
  return Query()->Result()->TeamRaidBattleResult->IsAlreadyCleared && !Query()->GetBattleData()->IsDemo;
}

engine::Routine BattleTeamRaidResultBehaviour::PlayAlreadyClearedResult() {
  namespace Texts = Define::Battle::TextContent;
  co_await PlayCaption(BattleTimelinePlayer()->BattleResultDirectionController());
  co_await UnscaledDelay(AlreadyClearedRest);
  auto leave = [] {
    Common::Toast().Playable = true;  // no result comes that would let them go on
    Common::SceneTransition().Transit(TransitionCode(Define::TransitionCode::Root::TeamRaid));
  };
  // Without a close button, leave stays tied to the pop-up's own answer.
  Common::Ui().FrontPopupWithBackground(Texts::Replace(Texts::TeamRaidAlreadyCleared), leave).HideCloseButton().Show();
}
