#pragma once
#include "engine/stream/Stream.h"
#include "game/core/EasingUtility.h"

// A value that goes from one end to the other, rests there and comes back.
namespace PingPongUtility {

struct PingPongParam {
  EasingUtility::EasingKind EasingKind{};
  float Duration = 0;      // seconds of one way
  float RestDuration = 0;  // seconds at the far end
  float From = 0;
  float To = 0;
  engine::Callback BeginAction;
  engine::CallbackOf<float> EveryAction;        // with the value, at each tick
  engine::Callback ReturnAction;                // at the far end
  engine::Callback CompleteAction;              // one tick after the last value; not when the run is disposed
  bool EnableGameSpeed = false;                 // as fast as the battle was at the start
  engine::Subscriptions* Disposable = nullptr;  // gets the run too
};

// Ticks with the fixed steps, or with the frames in unscaled time.
engine::Subscription PingPong(engine::Component& owner, const PingPongParam& param, bool unScaledTime = false);

}  // namespace PingPongUtility
