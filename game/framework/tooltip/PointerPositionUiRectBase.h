#pragma once
#include "engine/ui/PointerEvent.h"
#include "game/core/EasingUtility.h"
#include "game/framework/component/ComponentUiBase.h"

// The area of an element beside which something appears: it decides when, places it so that it stays on the screen and
// pops it in.
class PointerPositionUiRectBase : public ComponentUiBase, public engine::PointerTarget {
public:
  static constexpr float VerticalThreshold = 630;  // these three in units of the layouts
  static constexpr float HorizontalThreshold = 50;
  static constexpr float MobileOffsetX = 50;

  engine::Ref<PointerPositionUiBase> Template;
  engine::Vec2 OffsetPosition;
  float WaitTime = 0;           // seconds until it appears
  float WaitTimeRatio = 0.25f;  // factor of that time while it is there already
  float Duration = 0.2f;        // seconds of the pop-in
  EasingUtility::EasingKind EasingKind = EasingUtility::EasingKind::EaseOutBack;
  engine::Ref<PointerPositionUiBase> Component;
  std::string ComponentName;
  bool Visible = false;  // there or about to be

  void Initialization() override;
  void OnDeactivate() override;

  virtual void Rent();
  virtual void ShowComponent();
  virtual void HideComponent(bool forceHide = false);
  virtual void PlayShowAnimation();
  virtual void SetComponentPosition();

  engine::Ref<engine::RectTransform> MainCanvasRectTransform();
  engine::Ref<engine::Camera> UiCamera();

protected:
  engine::SubscriptionSlot PointerDisposer;    // follows the pointer
  engine::SubscriptionSlot ShowDisposer;       // the pop-in
  engine::SubscriptionSlot ComponentDisposer;  // the wait

private:
  void PreLoad();
  // Pixels.
  engine::Vec2 GetPosition();
  // It has the room to one side of the finger.
  float Growth() const;

  engine::Ref<engine::RectTransform> _mainCanvasRectTransform;
  FIELDS_ON(ComponentUiBase, Template, OffsetPosition, WaitTime, WaitTimeRatio, Duration, EasingKind)
};
