/*
 * Keeps one list of callbacks for both touch events and goes through it when either fires.
 * Listeners add entries to it, and a waiting routine adds a one-shot entry that clears its flag.
 * Subscribers to the event's stream are told after the entries.
 */
#include "game/script/ui/TouchButton.h"

namespace ScriptEngine {

REGISTER(TouchArea);
REGISTER(TouchButton);

TouchButton::Entry TouchButton::TouchStart(engine::Callback callback, bool isOnce) {
  return Listen({TouchEventType::Start, std::move(callback), isOnce});
}

TouchButton::Entry TouchButton::TouchEnd(engine::Callback callback, bool isOnce) {
  return Listen({TouchEventType::End, std::move(callback), isOnce});
}

engine::Run TouchButton::WaitForTouchStart(engine::Callback callback) {
  return engine::Start(*this, WaitForTouchAsync(TouchEventType::Start, std::move(callback)));
}

engine::Run TouchButton::WaitForTouchEnd(engine::Callback callback) {
  return engine::Start(*this, WaitForTouchAsync(TouchEventType::End, std::move(callback)));
}

engine::Routine TouchButton::WaitForTouchAsync(TouchEventType type, engine::Callback callback) {
  auto isWaiting = std::make_shared<bool>(true);  // the entry outlives a routine that is stopped
  Listen({type, {*this, [isWaiting] { *isWaiting = false; }}, true});
  co_await engine::While([isWaiting] { return *isWaiting; });
  callback();
}

int TouchButton::RemoveAllEvents() {
  // A fresh subject takes the place of the old one before that is disposed, so later subscriptions
  // start anew.
  for (engine::Subject<>& event : _events) std::exchange(event, {}).Dispose();
  return static_cast<int>(std::exchange(_touchEntries, {}).size());
}

void TouchButton::DispatchEvent(TouchEventType type) {
  // Goes over a copy, as a callback may add or remove entries; one removed meanwhile is still
  // called in this round.
  for (const Entry& entry : std::vector(_touchEntries)) {
    if (entry->Type == type) entry->Callback();
  }
  _events[static_cast<int>(type)].Next();
  std::erase_if(_touchEntries, [type](const Entry& entry) { return entry->Type == type && entry->IsOnce; });
}

}  // namespace ScriptEngine
