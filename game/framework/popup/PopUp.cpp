/*
 * Opens and closes popups with a short change of scale and opacity. Show, Hide and Close start an
 * animation through Play, and their final work waits one frame after it. A single subscription
 * slot holds whichever animation or wait is running, so a newer request replaces an older one
 * together with its callback. The flag _isLeaving marks a popup on its way out, which makes
 * further cancels and plain hides do nothing. In tall windows the size and a growth factor are
 * worked out as well, and they follow changes of the screen.
 */
#include "game/framework/popup/PopUp.h"

#include "engine/stream/Sources.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/QuickTaps.h"
#include "game/audio/SoundManager.h"
#include "game/core/CorvaneTransformUtility.h"
#include "game/core/ObservableUtility.h"
#include "game/core/define/Sound.h"
#include "game/framework/Common.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/fit/FollowScreen.h"

REGISTER(PopUp);

namespace {

void PlaySound(const char* name) { Common::Sound().PlaySe(name); }

// What popups may fill of a tall window, in units.
engine::Vec2 RoomInTallWindow() {
  using namespace CorvaneTransformUtility;
  constexpr float margin = 12;
  // The margin is taken off at both sides: a width of 400 and a ratio of 2 leave 376 by 776.
  return engine::Vec2{CorvaneWidth, CorvaneWidth * ScreenAspectRatioHeight()} - engine::Vec2{2 * margin, 2 * margin};
}

}  // namespace

void PopUp::Initialization() {
  if (Initialized) return;
  ComponentUiBase::Initialization();
  PopUpCanvas = SceneObject()->Get<engine::Canvas>();
  _canvasGroup = SceneObject()->Get<engine::CanvasGroup>();
  if (!_canvasGroup) _canvasGroup = SceneObject()->Add<engine::CanvasGroup>();
  // Kept before TakeShape can change the size, so that the popup can return to it when the window
  // is no longer tall.
  _usualSize = RectTransform()->Size();
  SetSize(_reductionScale, _reductionAlpha);
  FollowScreen(*this, [this] {
    TakeShape();
    // A new shape can change the growth, so the scale is applied again at the stage the animation
    // has reached.
    SetSize(_scale, _canvasGroup->Alpha());
  });
  SceneObject()->SetActive(false);
  for (auto& button : {_defaultCloseButton, _defaultCancelButton}) {
    // Either button may be missing from a popup.
    if (!button) continue;
    button->ButtonType = ButtonType::CancelButton;
    button->Initialization();
    button->Show();
    button->OnClickAsObservable().Subscribe(*this, [this] { Cancel(); });
  }
}

bool PopUp::EnableCloseButton() const { return _defaultCloseButton && _defaultCloseButton->SceneObject()->IsActive(); }

engine::Stream<> PopUp::GoneAsObservable() const {
  // Whichever of the three comes first ends the wait; First drops the rest.
  return engine::Merge(HideObservable(), CloseObservable(), engine::WhenRemoved(SceneObject())).First();
}

engine::Stream<> PopUp::ShowAndWait() {
  // The popup opens at this call, whether or not the caller awaits the stream.
  Show();
  return GoneAsObservable();
}

void PopUp::Show() { Show({}); }

void PopUp::Show(engine::Callback callback) {
  CorvaneBehaviour::Show();
  engine::QuickTaps::HasCome(SceneObject());
  PlayOpening([=, this] {
    callback();
    PlaySound(Define::Se::UI::PopupOpen);
    _subjectFinishedShowAnimation.Next();
  });
}

// What has been asked for already may still have something to do at its end.
void PopUp::Hide() {
  // HideAll relies on this: a popup already closing with an answer keeps its callback.
  if (!_isLeaving) Hide({});
}

void PopUp::Hide(engine::Callback callback) {
  // Unlike the plain Hide, this doesn't check _isLeaving, so it replaces a closing that is under
  // way. The callback runs before the object is hidden, and thus before GoneAsObservable speaks.
  PlayClosing([=, this] {
    callback();
    PlaySound(Define::Se::UI::PopupClose);
    CorvaneBehaviour::Hide();
  });
}

void PopUp::Close() { Close({}); }

void PopUp::Close(engine::Callback callback) {
  PlayClosing([=, this] {
    callback();
    PlaySound(Define::Se::UI::PopupClose);
    CorvaneBehaviour::Close();
  });
}

void PopUp::ForceHide() { ForceHide({}); }

void PopUp::ForceHide(engine::Callback callback) {
  // Drops the running animation with its end, so a callback still waiting there doesn't run. That
  // end would also have reset _isLeaving, hence the next line.
  _disposable.Clear();
  _isLeaving = false;
  callback();
  PlaySound(Define::Se::UI::PopupClose);
  CorvaneBehaviour::Hide();
}

void PopUp::Cancel() {
  if (_isLeaving) return;  // the player has answered it
  if (_cancelKind == CancelKind::Hide) Hide();
  if (_cancelKind == CancelKind::Close) Close();
  // Comes after the hide has begun, so that a subscriber can replace it with a Hide that carries a
  // callback. With None the subscribers alone decide what happens.
  _onCancelSubject.Next();
}

void PopUp::PlayOpening(engine::Action end) {
  // A popup shown again while it closes is open once more and can be cancelled; the old closing is
  // dropped by Play.
  _isLeaving = false;
  Play(_reductionScale, _defaultScale, _reductionAlpha, _defaultAlpha, _showEasingKind, std::move(end));
}

void PopUp::PlayClosing(engine::Action end) {
  _isLeaving = true;
  Play(_defaultScale, _reductionScale, _defaultAlpha, _reductionAlpha, _hideEasingKind, [this, end] {
    // Reset before end, so that the callback finds a popup that is no longer leaving.
    _isLeaving = false;
    end();
  });
}

// The slot also holds the wait for the frame after the animation, so that a new one drops both.
void PopUp::Play(float beginScale, float finalScale, float beginAlpha, float finalAlpha,
                 EasingUtility::EasingKind easingKind, engine::Action end) {
  EasingUtility::EasingFunction ease = EasingUtility::GetEasingFunc(easingKind);
  auto step = [=, this](float elapsed) {
    // With a Speed of 1, 0.05 of 0.1 seconds gives a progress of 0.5.
    float progress = Speed * elapsed / _popUpTime;
    SetSize(ease(beginScale, finalScale, progress), ease(beginAlpha, finalAlpha, progress));
  };
  _disposable.Subscribe(ObservableUtility::StopWatch(_popUpTime, IsUnscaledTime), *this, step, {}, [=, this] {
    // Sets the exact final values, wherever the last step came to rest.
    SetSize(finalScale, finalAlpha);
    _disposable.Subscribe(engine::NextFrame(), *this, end);
  });
}

void PopUp::TakeShape() {
  if (_tallSize == engine::Vec2()) return;  // some fit themselves to what they show
  // Starts from the usual size each time, so a dimension of 0 in _tallSize keeps its usual value.
  engine::Vec2 size = _usualSize;
  if (IsTallWindow() && _tallSize.x > 0) size.x = _tallSize.x;
  // Leaves space for the overhang at both ends: with 776 units of room and an overhang of 15, a
  // height of 900 becomes 746.
  if (IsTallWindow() && _tallSize.y > 0) size.y = std::min(_tallSize.y, RoomInTallWindow().y - 2 * _overhang);
  RectTransform()->SetSize(size);
}

void PopUp::SetSize(float scale, float alpha) {
  if (!_canvasGroup) return;
  float growth = Growth();
  // Kept without the growth, so that applying it again doesn't multiply the growth twice. A scale
  // of 0.5 with a growth of 1.2 is shown at 0.6.
  _scale = scale;
  Transform()->SetLocalScale({scale * growth, scale * growth, 1});
  _canvasGroup->SetMagnification(growth);
  _canvasGroup->SetAlpha(alpha);
}

float PopUp::Growth() const {
  // Counts the buttons that stand out at the sides: a popup 400 wide with an overhang of 15 is
  // measured as 430.
  return GrowthInTallWindow(RectTransform()->Rect().Size() + engine::Vec2{2 * _overhang, 2 * _overhang},
                            RoomInTallWindow());
}
