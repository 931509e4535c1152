#pragma once
#include "game/framework/component/FadePanelBase.h"

namespace Corvane::Framework {

// A panel that slides and fades. Each routine lasts as long as its animation.
class TransitionFadePanelBase : public FadePanelBase {
public:
  TransitionFadePanelBase() : FadePanelBase(0.3f) {}

  // Only starts the first animation and ends one frame later.
  virtual engine::Routine PlaySequence();
  engine::Routine FirstAnimation();
  // Closes the panel at its end.
  engine::Routine FinishAnimation();
  // The panel stays, with the values of the last frame. This is not the animation of a clip.
  engine::Routine HideAnimation();
  void ForceHide();

  // Puts it at the start at once.
  TransitionFadePanelBase& SetPosition(engine::Vec2 startPosition, engine::Vec2 directionPosition,
                                       engine::Vec2 endPosition);
  // A flash before the target; its sound follows after `delaySound` seconds.
  static void PlayFlashAnimation(const engine::Ref<engine::Transform>& target, float scale, float delaySound);

private:
  void Slide(engine::Vec2 target, float fromAlpha, float toAlpha, engine::Action end = {});

  engine::Vec2 _directionPosition;     // where it comes to
  engine::Vec2 _endPosition{-500, 0};  // where it leaves to
  FIELDS_ON(FadePanelBase, _directionPosition, _endPosition)
};

}  // namespace Corvane::Framework
