#pragma once
#include "engine/stream/Stream.h"

// What hand-made animation runs on: the seconds since the subscription, each frame, for as long as they stay within
// `time`. The first frame beyond it only ends the stream, so set the end value there.
namespace ObservableUtility {

engine::Stream<float> StopWatch(float time, bool isUnscaledTime = false);
// On the fixed steps.
engine::Stream<float> FixedTimeStopWatch(float time, bool isUnscaledTime = false);

}  // namespace ObservableUtility
