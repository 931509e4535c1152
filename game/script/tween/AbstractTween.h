#pragma once
#include <list>
#include <map>

#include "engine/stream/Routine.h"
#include "game/script/tween/TweenExtensions.h"

namespace ScriptEngine {

enum class TweenEvent { Play, Stop, Start, Complete };

// Goes from position 0 to 1 within its duration, while its ticker drives it or, as a part of another tween, that one.
class AbstractTween : public TweenExtensions, public std::enable_shared_from_this<AbstractTween> {
public:
  bool IsLoop = false;  // starts again in place of stopping at its end

  explicit AbstractTween(std::shared_ptr<::Ticker> ticker);
  virtual ~AbstractTween() = default;

  const std::shared_ptr<::Ticker>& Ticker() const { return _ticker; }
  const EasingFunction& EaseFunc() const { return _easeFunc; }
  // None means "None".
  void SetEaseFunc(EasingFunction easeFunc);
  float Duration() const { return _duration; }        // seconds
  float ElapsedTime() const { return _elapsedTime; }  // seconds
  // As eased.
  float Position() const { return _position; }
  bool IsPlaying() const { return _isActive; }
  bool IsCompleted() const { return _isAtEnd; }

  // By the ticker's clock, and by its own, also while it does not play.
  void Tick(float currentTime);
  void ForceTick(float time);
  virtual void SetActive(bool isActive);
  // Back to the start, without events and without telling the value.
  virtual void Reset();
  void GotoAndPlay(float time);
  void GotoAndStop(float time);

  using EventLister = std::shared_ptr<engine::Callback>;
  // Listeners are called in order.
  EventLister AddEventLister(TweenEvent type, engine::Callback listener);
  void RemoveEventLister(TweenEvent type, const EventLister& listener);
  // To be awaited by a routine.
  auto WaitForStart() {
    auto isOver = [self = shared_from_this()] { return self->IsPlaying(); };
    return engine::Until(isOver);
  }
  auto WaitForCompletion() {
    auto isOver = [self = shared_from_this()] { return self->IsCompleted(); };
    return engine::Until(isOver);
  }

protected:
  // Shows the new position.
  virtual void Update(float /*prevPosition*/, float /*nextPosition*/) {}
  void SetDuration(float duration) { _duration = duration; }

private:
  friend class ScriptEngine::Ticker;

  void DispatchEvent(TweenEvent type);
  void Complete();

  std::shared_ptr<::Ticker> _ticker;
  std::list<TweenPtr> _node;                 // what it brings into the ticker's list; empty while it is there
  std::list<TweenPtr>::iterator _nodePlace;  // in either list
  EasingFunction _easeFunc;
  float _duration = 0;
  float _startTime = 0;  // by the ticker's clock
  float _elapsedTime = 0;
  float _position = 0;
  bool _isActive = false;
  // Beside the position, since some curves reach 0 and 1 on their way too.
  bool _hasStarted = false;
  bool _isAtEnd = false;
  std::map<TweenEvent, std::vector<EventLister>> _events;
};

}  // namespace ScriptEngine
