/*
 * Moves a position from 0 to 1 over a duration and tells listeners of its milestones. Tick turns
 * the ticker's clock into the tween's own time, and ForceTick does the work: it sets the state,
 * sends Start, calls Update and at the end runs Complete. SetActive, GotoAndPlay and Reset keep
 * _startTime and _elapsedTime in step, so playing resumes where it stood.
 */
#include "game/script/tween/AbstractTween.h"

#include "engine/math/Numbers.h"
#include "game/script/tween/Ticker.h"

namespace ScriptEngine {

AbstractTween::AbstractTween(std::shared_ptr<::Ticker> ticker)
    : _ticker(std::move(ticker)), _node(1), _nodePlace(_node.begin()), _easeFunc(Easing::None) {}

void AbstractTween::SetEaseFunc(EasingFunction easeFunc) { _easeFunc = easeFunc ? std::move(easeFunc) : Easing::None; }

void AbstractTween::Tick(float currentTime) {
  if (_isActive) ForceTick(currentTime - _startTime);
}

void AbstractTween::ForceTick(float time) {
  constexpr float completionThreshold = 1e-5f;  // seconds
  // A duration of 0 is at its end from time 0 on, so the division below is not reached with it.
  bool isAtEnd = time >= _duration || _duration - time <= completionThreshold;
  float next = isAtEnd ? 1 : time > 0 ? _easeFunc(time / _duration) : 0;
  // State is stored before listeners and Update run, so they read the new position.
  float prev = std::exchange(_position, next);
  bool wasAtEnd = std::exchange(_isAtEnd, isAtEnd);
  _elapsedTime = engine::Clamp(time, 0, _duration);
  if (next != prev) {
    if (!std::exchange(_hasStarted, true)) DispatchEvent(TweenEvent::Start);
    Update(prev, next);
  }
  // Back at the start, a later move sends Start again.
  if (!isAtEnd && time <= 0) _hasStarted = false;
  // Complete runs on arrival, not again on further ticks at the end.
  if (isAtEnd && !wasAtEnd) Complete();
}

void AbstractTween::Complete() {
  // Stops before the event, so a Complete listener finds the tween idle and can play it again.
  if (!IsLoop) SetActive(false);
  DispatchEvent(TweenEvent::Complete);
  if (IsLoop) Reset();
}

void AbstractTween::SetActive(bool isActive) {
  if (_isActive == isActive) return;
  _isActive = isActive;
  DispatchEvent(isActive ? TweenEvent::Play : TweenEvent::Stop);
  if (!isActive) return;
  // Dates the start back: at clock 10 with 3 seconds elapsed it is 7, so a tick at 11 gives 4.
  _startTime = _ticker->GetTime() - _elapsedTime;
  _ticker->Register(*this);
  if (_isActive) ForceTick(_elapsedTime);
}

void AbstractTween::Reset() {
  _elapsedTime = 0;
  _position = 0;
  _hasStarted = false;
  _isAtEnd = false;
  _startTime = _ticker->GetTime();
}

void AbstractTween::GotoAndPlay(float time) {
  time = engine::Clamp(time, 0, _duration);
  if (_isActive) {
    _startTime = _ticker->GetTime() - time;
    ForceTick(time);
  } else {
    // Set first, because SetActive derives the start time from it.
    _elapsedTime = time;
    SetActive(true);
  }
}

void AbstractTween::GotoAndStop(float time) {
  ForceTick(engine::Clamp(time, 0, _duration));
  SetActive(false);
}

AbstractTween::EventLister AbstractTween::AddEventLister(TweenEvent type, engine::Callback listener) {
  return _events[type].emplace_back(std::make_shared<engine::Callback>(std::move(listener)));
}

void AbstractTween::RemoveEventLister(TweenEvent type, const EventLister& listener) {
  std::erase(_events[type], listener);
}

void AbstractTween::DispatchEvent(TweenEvent type) {
  auto found = _events.find(type);
  if (found == _events.end()) return;
  // Runs over a copy, so listeners may add or remove others meanwhile; such changes count from the
  // next dispatch.
  for (const EventLister& listener : std::vector(found->second)) (*listener)();
}

}  // namespace ScriptEngine
