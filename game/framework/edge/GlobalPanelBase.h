/*
 * Gives the drawers their close button and their slide. A subclass that overrides OnInitialization
 * or OnShow has to call the one here, or the button and the slide are missing.
 */
#pragma once
#include "game/framework/component/AnimationUiBase.h"
#include "game/widgets/fwd.h"

// A drawer of the global menu.
class GlobalPanelBase : public AnimationUiBase {
public:
  using AnimationUiBase::Hide;
  void OnInitialization() override;
  void OnShow() override;
  // Slides out first.
  void Hide() override;

protected:
  GlobalMenu& Menu() const { return *_globalMenu; }
  // Before it is switched off.
  virtual void OnSlidOut() = 0;

private:
  // The end action runs after the drawer has reached the target.
  void Slide(float target, engine::Action end);

  engine::Ref<SimpleButton> _closeButton;
  float _animationTime = 0.2f;  // seconds
  float _openPositionX = 0;
  float _closePositionX = 0;
  engine::Ref<GlobalMenu> _globalMenu;
  engine::SubscriptionSlot _disposable;
  engine::Vec2 _defaultPosition;
  FIELDS_ON(AnimationUiBase, _closeButton, _animationTime, _openPositionX, _closePositionX, _globalMenu)
};
