/*
 * Shows a shared component beside the pointer. ShowComponent rents the body, places it, follows
 * the pointer if the body allows it, and starts a timer at whose end the body pops in.
 * HideComponent gives the body back and clears the three subscriptions; a lost focus or a
 * deactivation leads there too. GetPosition picks the side of the pointer, and Growth gives the
 * scale that both the placing and the pop-in use.
 */
#include "game/framework/tooltip/PointerPositionUiRectBase.h"

#include "engine/input/Input.h"
#include "engine/math/Numbers.h"
#include "game/core/CorvaneTransformUtility.h"
#include "game/core/ObservableUtility.h"
#include "game/core/ScreenUtility.h"
#include "game/data/DataManager.h"
#include "game/framework/Common.h"
#include "game/framework/tooltip/PointerPositionUiBase.h"
#include "game/framework/tooltip/PointerPositionUiManager.h"
#include "game/framework/tooltip/ToolTipScreen.h"
#include "game/framework/tooltip/ToolTipWindow.h"
#include "game/framework/window/MainCanvas.h"
#include "game/framework/window/UiManager.h"
#include "game/widgets/fit/FollowScreen.h"

void PointerPositionUiRectBase::Initialization() {
  if (Initialized) return;
  ComponentUiBase::Initialization();
  PreLoad();
  Common::Data().IsFocusOnApplication.Changes().Subscribe(*this, [this](bool hasFocus) {
    if (!hasFocus) HideComponent(true);
  });
}

void PointerPositionUiRectBase::OnDeactivate() { HideComponent(); }

void PointerPositionUiRectBase::PreLoad() {
  // Without a main canvas or a tooltip window no body is made and ComponentName keeps its value.
  auto window = Common::HasMainCanvas() ? Common::MainCanvas().ToolTipWindow() : engine::Ref<::ToolTipWindow>();
  if (window) ComponentName = Common::Ui().PointerPositionUi().PreLoad(Template, window->ToolTipScreen());
}

void PointerPositionUiRectBase::Rent() {
  PreLoad();  // the shared body goes with its scene, and a subclass may have chosen another template since
  Component = Common::Ui().PointerPositionUi().Rent(ComponentName);
}

void PointerPositionUiRectBase::ShowComponent() {
  Rent();
  if (!Component) return;
  // Has to come before the test below: placing the body sets its Visible, without which IsFollow
  // is false.
  SetComponentPosition();
  if (Component->IsFollow()) PointerDisposer.Subscribe(engine::EveryFrame(), *this, [this] { SetComponentPosition(); });
  // With a WaitTime of 0.4 and the ratio 0.25, a call while the component is there waits 0.1
  // seconds instead of 0.4.
  float wait = Visible ? WaitTime * WaitTimeRatio : WaitTime;
  ComponentDisposer.Subscribe(engine::Timer(wait), *this, [this] {
    PlayShowAnimation();
    Component->Show();
  });
  // Set when the wait begins and not when it ends, so that HideComponent in between gets past its
  // first check and cancels the timer.
  Visible = true;
}

void PointerPositionUiRectBase::HideComponent(bool) {
  if (!Visible) return;
  if (Component) Common::Ui().PointerPositionUi().Return(Component);
  ComponentDisposer.Clear();
  ShowDisposer.Clear();
  PointerDisposer.Clear();
  Visible = false;
}

void PointerPositionUiRectBase::PlayShowAnimation() {
  auto ease = EasingUtility::GetEasingFunc(EasingKind);
  engine::Ref<engine::Transform> body = Component->Transform();
  float growth = Growth();
  SetMagnification(*Component->SceneObject(), growth);
  // Runs before the body is shown, so that it does not appear at full size for a moment.
  body->SetLocalScale({0, 0, 0});
  ShowDisposer.Subscribe(
      ObservableUtility::StopWatch(Duration, true), *this,
      [=, this](float elapsed) {
        // The time is clamped and not the scale, because an ease such as EaseOutBack goes past 1
        // on its way.
        float scale = growth * ease(0, 1, engine::Clamp(elapsed / Duration, 0, 1));
        body->SetLocalScale({scale, scale, 1});
      },
      {},
      [=] {
        // Ends on the exact size, whatever time the last step was given.
        body->SetLocalScale({growth, growth, 1});
      });
}

void PointerPositionUiRectBase::SetComponentPosition() {
  // If the point has no place in the world, the component stays where it was.
  if (auto place = MainCanvasRectTransform()->ScreenToWorld(GetPosition(), UiCamera())) Component->SetPosition(*place);
}

// To the right of the finger on the left half of the screen and to the left on the other, above it where there is room.
engine::Vec2 PointerPositionUiRectBase::GetPosition() {
  using namespace CorvaneTransformUtility;
  engine::Vec2 pointer = engine::Input::PointerPosition();
  engine::RectTransform& body = *Component->RectTransform();
  // This and isBelow tell where the body goes, not where the pointer is: a pointer on the right
  // half puts the body to its left.
  bool isLeft = pointer.x + CorvaneWidthRatio() * HorizontalThreshold > ScreenUtility::Width() * 0.5f;
  // With no offset and with ratios and growth of 1, a body 100 high goes above a pointer at 100,
  // as 200 is within 630, and below one at 620, as 720 is not.
  bool isBelow =
      OffsetPosition.y + pointer.y * CorvaneHeightRatio() + body.Rect().Height * Growth() > VerticalThreshold;
  // The pivot is the corner that touches the returned point. A 1 puts the body to the left of it
  // or below it, a 0 to the right or above.
  body.SetPivot({isLeft ? 1.0f : 0.0f, isBelow ? 1.0f : 0.0f});
  float side = OffsetPosition.x + MobileOffsetX / CorvaneWidthRatio();  // clear of the finger
  return {isLeft ? pointer.x - side : pointer.x + side, pointer.y + OffsetPosition.y};
}

float PointerPositionUiRectBase::Growth() const {
  constexpr float room = CorvaneTransformUtility::CorvaneWidth / 2 - MobileOffsetX;
  return GrowthInTallWindow(Component->RectTransform()->Rect().Size(), {room, CorvaneTransformUtility::CorvaneHeight});
}

engine::Ref<engine::RectTransform> PointerPositionUiRectBase::MainCanvasRectTransform() {
  if (!_mainCanvasRectTransform) _mainCanvasRectTransform = Common::MainCanvas().RectTransform();
  return _mainCanvasRectTransform;
}

engine::Ref<engine::Camera> PointerPositionUiRectBase::UiCamera() { return Common::MainCanvas().UiCamera(); }
