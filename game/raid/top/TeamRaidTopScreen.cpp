/*
 * Turns each raid answer into one run of the top screen. Initialization subscribes to the answers
 * before it starts Load, which asks for them; SetData then fills the panels and starts PlayEntry.
 * That routine waits for the background, the log and the guide, and then shows a removal, a win
 * and the rewards, one after another. The two routines meet in _hasLog, which Load sets when the
 * first log request has ended. After a win the panels first get the old stage and lap, and
 * PlayEntry gives them back the real ones.
 */
#include "game/raid/top/TeamRaidTopScreen.h"

#include <algorithm>

#include "game/battle/result/reward/ResultMoukoListPopup.h"
#include "game/core/define/TeamRaid.h"
#include "game/core/define/Transition.h"
#include "game/core/define/Window.h"
#include "game/framework/Common.h"
#include "game/framework/edge/EdgeLock.h"
#include "game/framework/guide/GuideManager.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/transition/TransitionManager.h"
#include "game/framework/window/SceneTransitionManager.h"
#include "game/framework/window/UiManager.h"
#include "game/framework/window/WindowManager.h"
#include "game/net/records/TeamRaid.h"
#include "game/raid/TeamRaidController.h"
#include "game/raid/TeamRaidData.h"
#include "game/raid/TeamRaidPopupScreen.h"
#include "game/raid/TeamRaidWindow.h"
#include "game/raid/lists/TeamRaidBattleLogCellView.h"
#include "game/raid/lists/TeamRaidScroller.h"
#include "game/raid/top/TeamRaidTopBossGroupPanel.h"
#include "game/raid/top/TeamRaidTopFlashPanel.h"
#include "game/raid/top/TeamRaidTopInfoPanel.h"
#include "game/raid/top/TeamRaidTopLapPanel.h"
#include "game/raid/world/TeamRaidTopBossGroupWorld.h"
#include "game/raid/world/TeamRaidWorldController.h"
#include "game/widgets/button/BadgeButton.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/item/ClientMouko.h"
#include "game/widgets/item/ClientMoukoListPanel.h"

REGISTER(TeamRaidTopScreen);

namespace {

bool IsRaidInPeriod(const CorvaneServer::TeamRaidResponse& data) {
  return data.ScheduleKind == CorvaneServer::QuestSelectorQuestScheduleKind::InPeriod;
}

// In the period and with a new next stage, index 2 gives Release. Index 0 means that the list
// starts over: lap 3 gives Lap, while lap 1 gives None, as no lap came before it.
TeamRaidTopScreen::WinAnimation WinAnimationOf(const CorvaneServer::TeamRaidResponse& data, int nextIndex) {
  using enum TeamRaidTopScreen::WinAnimation;
  if (!data.IsNewNextStage || !IsRaidInPeriod(data)) return None;
  if (nextIndex > 0) return Release;
  return data.CurrentLapCount >= 2 ? Lap : None;
}

}  // namespace

void TeamRaidTopScreen::OnInitialization() {
  SetParentAndRootAndInitializationUis(
      *this, {_flashPanel, _bossGroupPanel, _infoPanel, _teamRaidBattleLogScroller, _lapPanel, _eventShopButton});
  _lapPanel->Hide();
  _eventShopButton->SetData({});
  // The code is read at the click, not here, so it is that of the latest answer.
  _eventShopButton->Button->OnEnabledClickAsObservable().Subscribe(
      *this, [this] { Common::Window().Transit(TransitionCode(_eventShopButton->TransitionCode)); });

  // Not the answers of an earlier visit.
  Data().TeamRaidResponse.Changes().Subscribe(*this, [this](const auto& data) { SetData(data); });
  Data().TeamRaidGetBattleLogListResponse.Changes().Subscribe(*this, [this](const auto& log) {
    _teamRaidBattleLogScroller->SetData<TeamRaidBattleLogCellView>(log->BattleLogList,
                                                                   engine::Ref<TeamRaidWindow>(Window()));
  });
  _teamRaidBattleLogScroller->OnTopPullBackObservable().Subscribe(*this,
                                                                  [this] { Controller().GetBattleLogList(false); });
  engine::Start(*this, Load());
}

// PlayEntry, which otherwise makes the screen ready, starts only from an answer. A failed top
// request therefore has to do it here.
engine::Routine TeamRaidTopScreen::Load() {
  // After a failure the player has read why, and can go back.
  co_await Controller().GetTeamRaidTop().OnFailed(*this, [this] { SetIsReady(true); });
  // Set at the end of the request even if no log came, because PlayEntry waits for this flag
  // before it makes the screen ready.
  co_await Controller().GetBattleLogList(true).Finally(*this, [this] { _hasLog = true; });
  co_await Controller().GetBattleLogList(false);
  _teamRaidBattleLogScroller->SetInitPosition();
}

void TeamRaidTopScreen::OnShow() { TeamRaidWindow::ShowEdge(Define::WindowTitle::TeamRaid); }

// The background is created only after an answer, so a screen closed early has none.
void TeamRaidTopScreen::OnClose() {
  if (_teamRaidTopBgAsset) _teamRaidTopBgAsset->Close();
}

void TeamRaidTopScreen::SetData(const engine::Rec<CorvaneServer::TeamRaidResponse>& data) {
  auto indexOf = [&](const auto& stage) {
    return static_cast<int>(std::ranges::find(data->StageList, stage) - data->StageList.begin());
  };
  // The first of three stages gives 0 and the last 2. A stage that is not in the list gives 3, the
  // size of the list, and not -1.
  const int nextIndex = indexOf(Data().NextStage);
  const WinAnimation win = WinAnimationOf(*data, nextIndex);
  _lapPanel->SetData(data->CurrentLapCount);
  _bossGroupPanel->SetData(data->StageList, nextIndex);
  _infoPanel->SetData(*data);
  _eventShopButton->SetData(data->ShopButton);
  // The group starts from the stage that was last fought, so that the animation can lead to the
  // next one. RestoreData in PlayEntry ends this.
  if (win != WinAnimation::None) _bossGroupPanel->SetTempData(indexOf(Data().LastStage));
  // With a current lap of 3 the panel shows 2 until the count-up. Lap is chosen only from 2
  // upwards, so this is at least 1.
  if (win == WinAnimation::Lap) _infoPanel->SetTempData(data->CurrentLapCount - 1);
  // A second answer may come while the first is still being played. Its run is stopped first, or
  // both would animate the same panels and open their popups.
  _entry.Stop();
  _entry = engine::Start(*this, PlayEntry(data, win, nextIndex));
}

// The record is taken by value because the routine goes on after SetData has returned, when a
// reference to its parameter could be gone.
engine::Routine TeamRaidTopScreen::PlayEntry(engine::Rec<CorvaneServer::TeamRaidResponse> data, WinAnimation win,
                                             int nextIndex) {
  // Both holds last until the routine ends, by the early co_return too, so touches stay blocked
  // through the animations and popups.
  Hold guard = Hold::Active(_animationButton), edge = LockEdge();  // what is told here is told once
  co_await CreateBackground(IsRaidInPeriod(*data));
  // This waits only in the first run. The flag is never cleared, so later answers pass at once.
  if (!_hasLog) co_await engine::Until([this] { return _hasLog; });
  // Ready comes before the popups and animations, which belong on the visible screen. AwaitGuide
  // then holds them back until no transition is running.
  SetIsReady(true);
  co_await AwaitGuide();
  if (data->IsRemovedTeam)
    co_await Common::PopUp().Info(Define::TeamRaid::WarningText::TeamRaidRemovedTeam).ShowAndWait();
  if (win != WinAnimation::None) co_await PlayTopAnimation(win, nextIndex);

  // These steps run without a win as well. They clear the flash and replace the temporary stage
  // and lap with the real ones before the idle animation starts.
  _flashPanel->SetAlpha(0);
  _bossGroupPanel->RestoreData();
  _infoPanel->RestoreData();
  _bossGroupPanel->PlayNextIdleAnimation(IsRaidInPeriod(*data));
  if (data->ReceivedRewardList.empty()) co_return;
  co_await Common::PopUp().Custom(Popups().RewardPopup).SetData(ToMoukoList(data->ReceivedRewardList)).ShowAndWait();
}

engine::Routine TeamRaidTopScreen::CreateBackground(bool isInPeriod) {
  // Created once and used again by later answers, which only change its look.
  if (!_teamRaidTopBgAsset) _teamRaidTopBgAsset = AddCorvaneBehaviour(_teamRaidTopWorldTemplate);
  Worlds().TeamRaidTopBgAsset = _teamRaidTopBgAsset;
  // SetData writes all textures of the setting, so it has to come before the downloaded ones, or
  // it would replace them again.
  _teamRaidTopBgAsset->SetData(isInPeriod);
  co_await _teamRaidTopBgAsset->SetOverrideTexture(isInPeriod);
}

// And for the cover to go. The window starts the guide only for its plain code.
engine::Routine TeamRaidTopScreen::AwaitGuide() {
  // A guide that is already playing is not started a second time, only waited for.
  if (!Common::Ui().PlayingGuide.Value()) Common::Ui().Guide().PlayFirstGuide(Define::TransitionCode::Root::TeamRaid);
  co_await engine::While([] {
    return Common::Ui().PlayingGuide.Value() || Common::Transition().IsKept() || Common::SceneTransition().IsChanging();
  });
}

engine::Routine TeamRaidTopScreen::PlayTopAnimation(WinAnimation win, int nextIndex) {
  if (win == WinAnimation::Release) {
    _bossGroupPanel->PlayReleaseAnimation(nextIndex, _delaySecReleaseBossGroupAnimationDelay);
  } else {
    // None of these calls is awaited. All four delays count from this moment and not from the end
    // of the step before.
    _bossGroupPanel->PlayLapAnimationBefore(_delaySecLapBossGroupBeforeAnimationDelay);
    _lapPanel->PlayAnimationOnce(_delaySecLapPanelAnimation);
    _bossGroupPanel->PlayLapAnimationAfter(_delaySecLapBossGroupAfterAnimationDelay);
    _infoPanel->PlayLapCountUpAnimation(_delaySecLapCountUpAnimationDelay);
  }
  // Only this time keeps the caller from restoring the panels and opening the rewards, so it must
  // be longer than the animations started above.
  co_await engine::Seconds(win == WinAnimation::Release ? _delaySecReleaseRewardPopup : _delaySecLapRewardPopup);
}

void TeamRaidTopScreen::TransitionOutAnimation() {
  if (_teamRaidTopBgAsset) _teamRaidTopBgAsset->ZoomUpAnimation();
  _bossGroupPanel->PlayZoomUpAnimation();
}

void TeamRaidTopScreen::TransitionInAnimation() {
  // The background jumps to its near view and glides out to the wide one, while the bosses zoom
  // down with it.
  if (_teamRaidTopBgAsset) engine::Start(*this, _teamRaidTopBgAsset->ZoomFromCut(false));
  _bossGroupPanel->PlayZoomDownAnimation();
}
