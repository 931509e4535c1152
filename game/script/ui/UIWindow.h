#pragma once
#include "engine/stream/Routine.h"
#include "game/script/ui/UIElement.h"

namespace ScriptEngine {

// An element that opens and closes. Subclasses do that with an animation, and give the routines that wait for it.
class UIWindow : public UIElement {
public:
  virtual void Open() { SetActive(true); }
  virtual void Close() { SetActive(false); }
  virtual void Clear() { Close(); }
  virtual engine::Routine WaitForOpen() { return {}; }
  virtual engine::Routine WaitForComplete() { return {}; }
  virtual engine::Routine WaitForClose() { return {}; }
  FIELDS_ON(UIElement)
};

}  // namespace ScriptEngine
