/*
 * Passes calls on to the button component on the element's own object, so that a script can work
 * with the element alone. The elements keep no state of their own: each call looks the component
 * up again through Target(). Touch listeners are handled as entries, while toggles and clicks give
 * subscriptions tied to an owner.
 */
#pragma once
#include "engine/ui/Button.h"
#include "game/script/ui/ToggleButton.h"
#include "game/script/ui/TouchButton.h"

// The elements that stand for a button on their own object. A listener is removed by disposing its subscription.
namespace ScriptEngine {

class UITouchButton : public UIElement {
public:
  using Entry = TouchButton::Entry;

  // The object must have a TouchButton, since Beside dereferences what it finds.
  TouchButton& Target() const { return Beside<TouchButton>(); }
  int TouchEventCount() const { return Target().TouchEventCount(); }
  // The entry given back is the handle that RemoveEvent takes.
  Entry TouchStart(engine::Callback callback, bool isOnce = false) { return Target().TouchStart(callback, isOnce); }
  Entry TouchStartOnce(engine::Callback callback) { return TouchStart(callback, true); }
  Entry TouchEnd(engine::Callback callback, bool isOnce = false) { return Target().TouchEnd(callback, isOnce); }
  Entry TouchEndOnce(engine::Callback callback) { return TouchEnd(callback, true); }
  engine::Run WaitForTouchStart(engine::Callback callback = {}) { return Target().WaitForTouchStart(callback); }
  engine::Run WaitForTouchEnd(engine::Callback callback = {}) { return Target().WaitForTouchEnd(callback); }
  bool RemoveEvent(const Entry& entry) { return Target().RemoveEvent(entry); }
  int RemoveAllEvents() { return Target().RemoveAllEvents(); }
  void DispatchEvent(TouchButton::TouchEventType type) { Target().DispatchEvent(type); }
  FIELDS_ON(UIElement)
};

class UIToggleButton : public UIElement {
public:
  ToggleButton& Target() const { return Beside<ToggleButton>(); }
  // Listeners hear of it only if the toggle was off.
  void ToggleOn() { Target().SetIsOn(true); }
  void ToggleOff() { Target().SetIsOn(false); }
  // The callback gets the new state, after the toggle's two elements have been switched.
  engine::Subscription AddListener(engine::Component& owner, engine::Handler<bool> callback) {
    return Target().OnToggleChanged().Subscribe(owner, std::move(callback));
  }
  FIELDS_ON(UIElement)
};

class UIButton : public UIElement {
public:
  engine::Button& Target() const { return Beside<engine::Button>(); }
  engine::Subscription AddListener(engine::Component& owner, engine::Handler<> callback) {
    return Target().OnClick().Subscribe(owner, std::move(callback));
  }
  FIELDS_ON(UIElement)
};

}  // namespace ScriptEngine
