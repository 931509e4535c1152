/*
 * Moves a value there and back on a stream of ticks. PingPong creates one Run, shared by the tick,
 * which advances it, and the condition, which ends the stream once it is done. The Run keeps its
 * own copy of the parameters.
 */
#include "game/core/PingPongUtility.h"

#include <cmath>
#include <memory>

#include "engine/app/Time.h"
#include "engine/math/Numbers.h"
#include "engine/stream/Sources.h"
#include "game/battle/flow/BattleUtility.h"

namespace PingPongUtility {

namespace {

class Run {
public:
  // The game speed is read once, here.
  explicit Run(const PingPongParam& param)
      : _param(param), _left(param.Duration), _speed(param.EnableGameSpeed ? BattleUtility::GameSpeed() : 1) {}

  bool IsDone() const { return _isDone; }
  void Tick(float seconds) {
    // Moving comes first, so the first value is already one step along, and ReturnAction precedes
    // the value of its tick.
    Move(seconds * _speed);
    float value = BattleUtility::GetEasingValue(_param.EasingKind, _param.Duration, _left, _param.From, _param.To);
    _param.EveryAction(std::isnan(value) ? 0 : value);
  }

private:
  void Move(float seconds) {
    // The tick that uses up the rest does not move the value, even if time is left over.
    if (_rest > 0) {
      _rest -= seconds;
    } else {
      // The way back fills _left up again. Clamping lets both ends be reached exactly.
      _left = engine::Clamp(_isGoing ? _left - seconds : _left + seconds, 0, _param.Duration);
    }
    // One tick cannot both turn round and finish, even with a Duration of 0.
    if (_isGoing && _left <= 0) {
      _isGoing = false;
      _param.ReturnAction();
      _rest = _param.RestDuration;
    } else if (!_isGoing && _left >= _param.Duration) {
      _isDone = true;
    }
  }

  PingPongParam _param;
  float _left;  // of the way there
  float _rest = 0;
  float _speed;
  bool _isGoing = true;
  bool _isDone = false;
};

}  // namespace

engine::Subscription PingPong(engine::Component& owner, const PingPongParam& param, bool unScaledTime) {
  auto run = std::make_shared<Run>(param);
  param.BeginAction();
  auto tick = [run, unScaledTime] { run->Tick(unScaledTime ? engine::Time::UnscaledDelta() : engine::Time::Delta()); };
  engine::Stream<> ticks = unScaledTime ? engine::EveryFrame() : engine::EveryFixedStep();
  // The condition is asked before each tick, so the last value still goes out.
  engine::Subscription subscription =
      ticks.TakeWhile([run] { return !run->IsDone(); }).Subscribe(owner, tick, {}, [param] { param.CompleteAction(); });
  if (param.Disposable) param.Disposable->Add(subscription);
  return subscription;
}

}  // namespace PingPongUtility
