/*
 * Shows the backdrop of a result and the word for its outcome, and passes taps on to the panels.
 * The public play methods choose a word and a flash, and the private Play switches them on. Taps
 * reach the current panel only once SetTouchArea has been called; ResultPageTurner sends short
 * taps through the same touch area.
 */
#include "game/battle/result/frame/ResultScreenBase.h"

#include "engine/app/Time.h"
#include "engine/ui/QuickTaps.h"
#include "game/battle/result/frame/ResultController.h"
#include "game/battle/result/frame/ResultWindow.h"
#include "game/core/TapUtility.h"

REGISTER(ResultAnimationController);
REGISTER(QuestResultScreen);
REGISTER(SabbathResultScreen);

void ResultAnimationController::PlayQuestResult(Define::Result::QuestResultKind result) {
  bool isWon = result == Define::Result::QuestResultKind::Succeeded;
  Play(isWon ? _questSucceeded : _questFailed, isWon);
}

void ResultAnimationController::PlayGvgResult(Define::Result::GvgResultKind result) {
  using enum Define::Result::GvgResultKind;
  Play(result == Win ? _gvgWin : result == Lose ? _gvgLose : _gvgDraw, result == Win);
}

void ResultAnimationController::Play(const engine::Ref<engine::SceneObject>& word, bool isPositive) {
  Show();
  // Only switches objects on. A second call with another outcome would leave the first word
  // standing.
  word->SetActive(true);
  (isPositive ? _positiveFlash : _negativeFlash)->SetActive(true);
  _animator->Play();
}

void ResultScreenBase::OnInitialization() {
  _controller = AddCorvaneBehaviour(_controllerTemplate, Transform());
  InitializationUis({_touchArea, _clickToNextPanel, _bgBlack});
  if (_clickToNextText) _clickToNextText->SetText(std::string(">> ") + TapUtility::ClickEnglishText + " to Next");
}

void ResultScreenBase::OnShow() {
  ShowUis({_touchArea, _clickToNextPanel, _bgBlack});
  _bgBlack->SetAnimationTime(0.1f).SetBounceLoop(false).PlayFade(true, 0, 0.65f);
}

void ResultScreenBase::SetTouchArea() {
  // Each call adds a subscription, so this should be called once per screen.
  _touchArea->OnClickAsObservable().Subscribe(
      *this, [this] { engine::As<ResultWindow>(RootWindow)->ResultController()->ClickTouchArea(); });
}

// On what has a tooltip: a tap there goes on to the next page like one beside it, but who holds it reads.
class ResultPageTurner : public engine::EachTap, public engine::PointerTarget {
public:
  void OnPointerDown(const engine::PointerEvent*) override { _pressed = engine::Time::UnscaledNow(); }
  void OnPointerClick(const engine::PointerEvent* event) override {
    // Measured in unscaled time, so a change of game speed doesn't alter what counts as holding.
    if (engine::Time::UnscaledNow() - _pressed >= engine::QuickTaps::Moment) return;
    if (auto screen = SceneObject()->GetAbove<ResultScreenBase>()) screen->Click(event);
  }

private:
  double _pressed = 0;
  FIELDS_ON(EachTap)
};
REGISTER(ResultPageTurner);
