/*
 * Runs the upper bar of a battle: the wave counts, the element diagram, the label of a trial and
 * the draw button. The slides are found by their tags, and callbacks hang on the last step of each
 * effect. The draw button is locked from the start; SetAvailableDrawButton opens it, and a click
 * asks the player while the battle is paused. A confirmed draw locks the button again and moves
 * the battle to its Draw state.
 */
#include "game/battle/hud/bars/BattleHeaderScreen.h"

#include "engine/animation/Animator.h"
#include "engine/math/Numbers.h"
#include "engine/text/RichText.h"
#include "game/battle/flow/BattleTimeScaleController.h"
#include "game/battle/flow/BattleUtility.h"
#include "game/battle/flow/data/BattleQuery.h"
#include "game/battle/flow/session/BattleController.h"
#include "game/battle/flow/session/BattleStateController.h"
#include "game/battle/flow/session/BattleWindow.h"
#include "game/battle/hud/HudTween.h"
#include "game/core/TextManager.h"
#include "game/core/define/Name.h"
#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/popup/SelectPopUp.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(BattleHeaderScreen);

namespace {

// Keeps the number within 1 and LimitWave, so a count of 0 is shown as 1.
std::string WaveText(int wave) { return std::to_string(std::clamp(wave, 1, Define::Battle::Const::LimitWave)); }

}  // namespace

void BattleHeaderScreen::OnInitialization() {
  InitializationUiAnimation();
  _drawButton->Initialization();
  _drawButton->SetInteractable(false);
  _drawButton->OnEnabledClickAsObservable().Subscribe(*this, [this] { AskForDraw(); });
  // Stays off until the right half of the diagram has ended its bump.
  _animator->SetEnabled(false);
  StopDemoBattleTextAnimation();
}

void BattleHeaderScreen::OnShow() { _drawButton->Show(); }

void BattleHeaderScreen::OnClose() {
  StopDemoBattleTextAnimation();
  DisposeUiAnimation();
}

BattleHeaderScreen& BattleHeaderScreen::SetCurrentWaveCount(int currentWave) {
  _currentWaveCountText->SetText(WaveText(currentWave));
  return *this;
}

BattleHeaderScreen& BattleHeaderScreen::SetFinalWaveCount(int finalWave) {
  _finalWaveCountText->SetText(WaveText(finalWave));
  return *this;
}

BattleHeaderScreen& BattleHeaderScreen::PlayWaveInfoAnimation(Define::Battle::BattleKind kind, bool isShow,
                                                              engine::Callback callBack) {
  // Only the object is switched off. The slides below are started for every kind, because the
  // callback hangs on the third.
  if (kind != Define::Battle::BattleKind::Quest) _waveInfoRectTransform->SceneObject()->SetActive(false);
  PlayUiAnimation(_waveInfoTag, isShow);
  PlayUiAnimation(_waveTextTag, isShow);
  PlayUiAnimation(_progressTextTag, isShow, std::move(callBack));
  return *this;
}

// The left half leads when showing, the right one when hiding. With a delay of 0.2 the right half
// comes in 0.2 seconds after the left, and on the way out the left follows it by the same time.
BattleHeaderScreen& BattleHeaderScreen::PlayElementDiagramAnimation(bool isShow, engine::Callback callBack) {
  auto left = [=, this] { PlayDiagramHalf(_elementDiagramLeftTag, isShow, {}, {}); };
  auto right = [=, this] {
    // Stopped before the half slides out; the end of the next bump turns it on again.
    if (!isShow) _animator->SetEnabled(false);
    PlayDiagramHalf(_elementDiagramRightTag, isShow, callBack, [this] { _animator->SetEnabled(true); });
  };
  BattleUtility::DelayAction(isShow ? 0 : _elementDiagramDelay, left, *this, false);
  BattleUtility::DelayAction(isShow ? _elementDiagramDelay : 0, right, *this, false);
  return *this;
}

void BattleHeaderScreen::PlayDiagramHalf(const std::string& tag, bool isShow, engine::Callback slid,
                                         engine::Action bumped) {
  UiAnimation* half = PlayUiAnimation(tag, isShow, std::move(slid));
  // Without an entry for the tag, or when hiding, there is no bump, and `bumped` never comes.
  if (!half || !isShow) return;
  half->RectTransform->SetLocalRotation({});
  PlayBumpAnimation(*half, std::move(bumped));
}

// What it gains in width it loses in height.
void BattleHeaderScreen::PlayBumpAnimation(const UiAnimation& entry, engine::Action callBack) {
  auto squash = [this, half = entry.RectTransform](float progress) {
    // The target moves as well: it goes from _elementDiagramScaleEnd to 1 while the width heads
    // for it.
    float inner = EasingUtility::EaseInSine(_elementDiagramScaleEnd, 1, progress);
    float width = EasingUtility::GetEasingFunc(_elementDiagramScaleEasing)(_elementDiagramScaleStart, inner, progress);
    // Lands on exactly 1, whatever the easing gives at its end.
    if (progress >= 1) width = 1;
    // A width of 1.3 gives a height of 0.7. The loss stops at 0.9, so a width of 2.5 still leaves
    // 0.1, and a width below 1 doesn't raise the height.
    half->SetLocalScale({width, 1 - engine::Clamp(width - 1, 0, 0.9f), 1});
  };
  // Lasts as long as the slide in. The tween itself stays linear, since the easing is applied
  // inside `squash`.
  HudTween{entry.InDuration}.Play(*this, squash, std::move(callBack));
}

BattleHeaderScreen& BattleHeaderScreen::PlayDemoBattleTextAnimation(float delay, const std::string& label) {
  auto layout = std::ranges::find(_rightHeaderLabelLayouts, Query()->BattleKind(), &RightHeaderLabelLayout::BattleKind);
  // A kind of battle without a layout gets no label at all.
  if (layout == _rightHeaderLabelLayouts.end()) return *this;
  _demoBattleTextAnimator->RectTransform()->SetAnchoredPosition(layout->AnchoredPosition);
  _demoBattleTextLabel->SetText(label);
  _demoBattleTextAnimator->SceneObject()->SetActive(true);
  // The label is visible at once; only its animation waits for the delay.
  BattleUtility::DelayAction(
      delay, [this] { _demoBattleTextAnimator->SetEnabled(true); }, *this, true);
  return *this;
}

BattleHeaderScreen& BattleHeaderScreen::StopDemoBattleTextAnimation() {
  _demoBattleTextAnimator->SceneObject()->SetActive(false);
  _demoBattleTextAnimator->SetEnabled(false);
  return *this;
}

BattleHeaderScreen& BattleHeaderScreen::PlayDrawToastAnimation(bool isShow, engine::Callback callBack) {
  PlayUiAnimation(_drawToastTag, isShow, std::move(callBack));
  return *this;
}

BattleHeaderScreen& BattleHeaderScreen::SetAvailableDrawButton(bool available) {
  // Locks before the toast slides out, but unlocks only once it has slid in, so no tap counts
  // while it moves.
  if (!available) {
    _drawButton->SetInteractable(false);
    return PlayDrawToastAnimation(false);
  }
  // Already open: the toast isn't played a second time.
  if (_drawButton->Interactable()) return *this;
  return PlayDrawToastAnimation(true, {*this, [this] { _drawButton->SetInteractable(true); }});
}

void BattleHeaderScreen::AskForDraw() {
  namespace Texts = Define::Battle::TextContent;
  // A click counts only while the battle is running, and the window is checked before the query is
  // read.
  if (!BattleWindow() || Query()->BattleStateKind() != Define::Battle::BattleStateKind::InBattle) return;
  engine::Ref<BattleTimeScaleController> time = BattleController()->BattleTimeScaleController();
  time->Pause();
  // A trial has a text of its own. For the others a missing entry leaves the question empty, and
  // the popup still opens.
  std::string question = Query()->GetBattleData()->IsDemo
                             ? Texts::Replace(Texts::SabbathTestBattleDrawPopupInfo)
                             : TextManager::Get(Define::Name::Master::BattleText, "PopupDrawInfo").value_or("");
  // Either answer has to reset the time, or the battle would stay paused. The draw does it before
  // the state changes.
  auto draw = [=, this] {
    time->Reset();
    SetAvailableDrawButton(false);
    BattleStateController()->Go(::BattleStateController::StateName::Draw);
  };
  Common::PopUp().Select(question, {*this, draw}, {*this, [=] { time->Reset(); }}, true).Show();
}
