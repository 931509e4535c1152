#pragma once
#include "engine/stream/Routine.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/PointerEvent.h"

namespace ScriptEngine {

// Draws nothing and takes touches.
class TouchArea : public engine::Graphic {
  FIELDS_ON(Graphic)
};

// Tells of the press and the release of any pointer button on its object.
class TouchButton : public engine::Component, public engine::PointerTarget {
public:
  static constexpr bool IsRectangular = true;

  enum class TouchEventType { Start, End };
  struct TouchEntry {
    TouchEventType Type;
    engine::Callback Callback;
    bool IsOnce;
  };
  using Entry = std::shared_ptr<TouchEntry>;

  // One that is for once and comes while its event fires is dropped uncalled.
  Entry TouchStart(engine::Callback callback, bool isOnce = false);
  Entry TouchStartOnce(engine::Callback callback) { return TouchStart(std::move(callback), true); }
  Entry TouchEnd(engine::Callback callback, bool isOnce = false);
  Entry TouchEndOnce(engine::Callback callback) { return TouchEnd(std::move(callback), true); }
  // The callback runs with the routines of the touch's frame, not inside the pointer's event.
  engine::Run WaitForTouchStart(engine::Callback callback = {});
  engine::Run WaitForTouchEnd(engine::Callback callback = {});

  int TouchEventCount() const { return static_cast<int>(_touchEntries.size()); }
  bool RemoveEvent(const Entry& entry) { return std::erase(_touchEntries, entry) > 0; }
  // Also ends the subscriptions to both events. Gives the number of entries that there were.
  int RemoveAllEvents();
  // As a touch would.
  void DispatchEvent(TouchEventType type);
  engine::Stream<> GetTouchEvent(TouchEventType type) const { return _events[static_cast<int>(type)]; }

  void OnPointerDown(const engine::PointerEvent*) override { DispatchEvent(TouchEventType::Start); }
  void OnPointerUp(const engine::PointerEvent*) override { DispatchEvent(TouchEventType::End); }

private:
  Entry Listen(TouchEntry entry) { return _touchEntries.emplace_back(std::make_shared<TouchEntry>(std::move(entry))); }
  engine::Routine WaitForTouchAsync(TouchEventType type, engine::Callback callback);

  engine::Subject<> _events[2];
  std::vector<Entry> _touchEntries;
  FIELDS()
};

}  // namespace ScriptEngine
