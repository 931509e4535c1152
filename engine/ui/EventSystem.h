#pragma once
#include "engine/object/SceneObject.h"

namespace engine {

// Brings touches, the wheel and typed text to the controls. The oldest living one counts, others do nothing; without
// one, or while its component is disabled or its object inactive, nothing reaches them. Input still reports touches.
class EventSystem : public Component {
public:
  // The one that counts, none when there is no living one.
  static Ref<EventSystem> Current();
  bool IsPointerOver(int finger = 0) const;
  // What the mouse rests on or presses; none where a finger was the last to touch.
  static Ref<engine::SceneObject> UnderMouse();
  // There is one, and in this frame it has neither come nor moved nor pressed.
  static bool IsMouseAtRest();
  // A touch has ended in this frame that met no control and was no drag: it is meant for what stands behind them.
  bool HasTappedWorld(int finger = 0) const;

  void OnCreate() override;
  void OnRemove() override;
  FIELDS()
};

}  // namespace engine
