/*
 * Joins a counter to a panel whose background slides out as the number grows. The counter speaks
 * once for each digit gained beyond the threshold, and each time the goal moves on by a digit's
 * width. The slide then starts again from the current position.
 */
#include "game/battle/hud/panels/BattleCounterPanel.h"

#include "game/battle/hud/HudTween.h"
#include "game/battle/hud/panels/BattleCounterComponent.h"

void BattleCounterPanel::OnInitialization() {
  BattlePanelBase::OnInitialization();
  _bgGoal = BgRectTransform->AnchoredPosition().x;
  _counter->Initialization();
  _counter->SetDigitThreshold(_minDigits).NotifyDigitChangeOver().Subscribe(*this, [this] {
    // This builds on the goal and not on the position: five digits at once with a width of 19 lead
    // 95 units out.
    PlayBgSlideAnimation(BgRectTransform->AnchoredPosition().x, _bgGoal - _digitFontSize);
  });
}

void BattleCounterPanel::OnShow() { _counter->Show(); }

void BattleCounterPanel::OnClose() {
  BattlePanelBase::OnClose();
  _bgSlide.Dispose();
  _counter->Close();
}

bool BattleCounterPanel::IsAnimationPlaying() const {
  return _counter->IsAnimationPlaying() || IsPanelAnimationPlaying();
}

BattleCounterPanel& BattleCounterPanel::PlayBgSlideAnimation(float from, float to) {
  auto move = [=, this](float share) {
    BgRectTransform->SetAnchoredPosition({std::lerp(from, to, share), BgRectTransform->AnchoredPosition().y});
  };
  _bgGoal = to;
  // Otherwise the old slide would go on moving the same rectangle.
  _bgSlide.Dispose();
  _bgSlide = HudTween{_bgSlidePlayDuration, _bgSlidenEasingKind, HudTween::Clock::GameSteps}.Play(*this, move);
  return *this;
}
