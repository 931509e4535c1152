#pragma once
#include "engine/object/SceneObject.h"
#include "engine/stream/Stream.h"

namespace engine {

struct PointerEvent {
  int Button = 0;  // 0 primary; all are reported
  int Finger = 0;
  Vec2 Position;         // pixels from the bottom left
  Vec2 Delta;            // since the last event; notches for a wheel
  Ref<SceneObject> Hit;  // what lies under the pointer now
};

// A component that also derives from this one is told what happens on its object. Enter and exit go to every live
// target from the object that was hit up to the root; down, up and click to all live targets of the nearest object that
// has one. A touch brings enter, down, up, click, exit; a mouse stays entered. Code may call the handlers with nullptr.
class PointerTarget {
public:
  virtual ~PointerTarget() = default;
  // Whether it is enabled. It is told of the pointer either way.
  virtual bool Interactable() const { return true; }
  // Whether a second tap takes back what the first has done. That of a double one is not told then.
  virtual bool IsSwitch() const { return false; }
  virtual void OnPointerEnter(const PointerEvent*) {}
  virtual void OnPointerExit(const PointerEvent*) {}
  virtual void OnPointerDown(const PointerEvent*) {}
  // To all that got the down, wherever the pointer is released.
  virtual void OnPointerUp(const PointerEvent*) {}
  // Follows the up when the pointer is still on the target and nothing else was dragged meanwhile.
  virtual void OnPointerClick(const PointerEvent*) {}
};

// Drags and the wheel go to the nearest live one.
class DragTarget {
public:
  virtual ~DragTarget() = default;
  // Pixels between the press and the begin of a drag.
  virtual float DragDistance() const { return 10; }
  // The press that may become a drag. True keeps it from all other targets.
  virtual bool OnDragReady(const PointerEvent*) { return false; }
  virtual void OnDragBegin(const PointerEvent*) {}
  virtual void OnDrag(const PointerEvent*) {}
  virtual void OnDragEnd(const PointerEvent*) {}
  virtual void OnScroll(const PointerEvent*) {}
};

// The same as OnPointerEnter and OnPointerExit, for objects without a target of their own.
Stream<PointerEvent> PointerEnterOf(const Ref<SceneObject>& object);
Stream<PointerEvent> PointerExitOf(const Ref<SceneObject>& object);

// Where a place on the screen lies in a rectangle of the user interface, through the camera of its canvas.
std::optional<Vec2> PointerIn(const RectTransform& rectangle, Vec2 pixels);

}  // namespace engine
