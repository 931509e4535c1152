/*
 * Places the bosses by the index of the next one and times the shows that move it on. SetData
 * keeps the real list and index; SetTempData draws another index without storing it, so that a
 * show can start from the older state and RestoreData can bring back the real one. The shows
 * return at once and run as separate timers and routines, held together only by their delays.
 * Buttons, ring and flash panel are shared by all shows.
 */
#include "game/raid/top/TeamRaidTopBossGroupPanel.h"

#include "engine/animation/ClipPlayer.h"
#include "game/core/define/TeamRaid.h"
#include "game/raid/TeamRaidController.h"
#include "game/raid/top/TeamRaidTopBossButtonPanel.h"
#include "game/raid/top/TeamRaidTopCirclePanel.h"
#include "game/raid/top/TeamRaidTopFlashPanel.h"

REGISTER(TeamRaidTopBossGroupPanel);

namespace {

namespace RaidShow = Define::TeamRaid::Animation;
using RaidBossState = TeamRaidTopBossButtonPanel::BossButtonState;

}  // namespace

void TeamRaidTopBossGroupPanel::OnInitialization() {
  _circlePanel->Initialization();
  for (const auto& button : _bossSelectPanelList) {
    // All buttons share the group's one flash panel, so a fade started by one boss replaces that
    // of another.
    button->FlashPanel = _flashPanel;
    SetParentAndRootAndInitializationUis(*this, {button});
    button->Hide();
    button->OnClickAsObservable().Subscribe(*this, [this](int bossNumber) {
      // The boss is selected first, so that the choice stands when the window goes to the detail.
      Controller().SelectCurrentBossData(bossNumber);
      Window().TopToBossDetail();
    });
  }
}

void TeamRaidTopBossGroupPanel::SetData(const TeamRaidStageList& dataList, int nextIndex) {
  _dateList = dataList;
  _nextIndex = nextIndex;
  RestoreData();
}

void TeamRaidTopBossGroupPanel::SetTempData(int nextIndex) {
  _circlePanel->SetCircle(nextIndex);
  for (int i = 0; const auto& button : _bossSelectPanelList) {
    // With nextIndex 2, buttons 0 and 1 are clear, 2 is the next and the rest are default.
    button->SetButtonState(i == nextIndex  ? RaidBossState::Next
                           : i < nextIndex ? RaidBossState::Clear
                                           : RaidBossState::Default);
    // The layout fixes the number of buttons. With five buttons and three stages, buttons 3 and 4
    // are hidden and get no data.
    button->SetVisible(i < std::ssize(_dateList));
    if (i < std::ssize(_dateList)) button->SetData(*_dateList[i]);
    i++;
  }
}

void TeamRaidTopBossGroupPanel::PlayNextIdleAnimation(bool isInPeriod) {
  TeamRaidTopBossButtonPanel& next = *_bossSelectPanelList.at(_nextIndex);
  // Outside the period only the icon is taken away; the glow and outline from SetButtonState stay.
  isInPeriod ? next.PlayNextIdleAnimation() : next.SetInPeriod(false);
}

void TeamRaidTopBossGroupPanel::PlayZoomUpAnimation() { _panelAnimation->Play(RaidShow::BossGroupZoomUp); }
void TeamRaidTopBossGroupPanel::PlayZoomDownAnimation() { _panelAnimation->Play(RaidShow::BossGroupZoomDown); }

void TeamRaidTopBossGroupPanel::Dim(float alpha, float delaySec) {
  engine::Start(*this, _flashPanel->PlayFadeAnimation({0, 0, 0, alpha}, RaidShow::FadeTime, delaySec));
}

void TeamRaidTopBossGroupPanel::PlayReleaseAnimation(int nextBossIndex, float delaySec) {
  Dim(RaidShow::FadeAlpha, 0);
  // For nextBossIndex 3, button 2 falls and button 3 becomes the next. The index must be at least
  // 1, as at() throws for the one before 0. The ring grows from the index it was last set to, so
  // it must still stand at 2 here.
  engine::Start(*this, _bossSelectPanelList.at(nextBossIndex - 1)
                           ->PlayClearAnimationOnce(_delaySecReleaseBossClearAnimation + delaySec));
  _circlePanel->PlayAnimationOnce(_delaySecReleaseCircleAnimation + delaySec);
  engine::Start(*this, PlayNextAnimation(nextBossIndex, _delaySecReleaseBossNextAnimation + delaySec));
}

engine::Routine TeamRaidTopBossGroupPanel::PlayNextAnimation(int index, float delaySec) {
  co_await _bossSelectPanelList.at(index)->PlayNextAnimationOnce(delaySec);
  // Only now do all names and numbers come back, which the lap show hides before the bosses
  // appear.
  for (const auto& button : _bossSelectPanelList) button->SetSecret(false);
  _bossSelectPanelList[index]->PlayNextIdleAnimation();
}

void TeamRaidTopBossGroupPanel::PlayLapAnimationBefore(float delaySec) {
  engine::Timer(_delaySecLapBossClearReady + delaySec).Subscribe(*this, [this] {
    // All but the last are shown as cleared and the ring as full: the state just before the last
    // boss falls.
    for (const auto& button : _bossSelectPanelList) button->SetButtonState(RaidBossState::Clear);
    _bossSelectPanelList.back()->SetButtonState(RaidBossState::Default);
    _circlePanel->SetReadyFullFilled();
  });
  Dim(RaidShow::FadeAlpha, 0);
  engine::Start(*this, _bossSelectPanelList.back()->PlayClearAnimationOnce(_delaySecLapBossClearAnimation + delaySec));
}

void TeamRaidTopBossGroupPanel::PlayLapAnimationAfter(float delaySec) {
  engine::Timer(_delaySecLapBossSpawnReady + delaySec).Subscribe(*this, [this] {
    for (const auto& button : _bossSelectPanelList) {
      button->SetButtonState(RaidBossState::Default);
      button->SetSecret(true);
      button->Hide();
    }
    _circlePanel->SetReadyBaseFillAnimation();
  });
  const float spawn = _delaySecLapBossSpawnAnimation + delaySec, next = _delaySecLapBossNextAnimation + delaySec;
  Dim(RaidShow::FadeAlpha, spawn);
  for (int i = 0; const auto& button : _bossSelectPanelList) {
    // The bosses appear one after another: button 0 at spawn, button 1 one LazySpawnSec later,
    // button 2 two.
    engine::Start(*this, button->PlaySpawnAnimationOnce(spawn + RaidShow::LazySpawnSec * i++));
  }
  Dim(0, next);
  engine::Start(*this, PlayNextAnimation(0, next));
  _circlePanel->PlayBaseFillAnimationOnce(_delaySecLapBossCircleAnimation + delaySec);
}
