#pragma once
#include "engine/stream/Sources.h"

// What the animations of widgets run on: a value each frame, from 0 on, for as long as the timer stays below `time`.
// Only after each value it goes on by the frame's time multiplied by the speed of that moment. The first frame beyond
// the end just ends the stream, so set the end value there.
engine::Stream<float> FrameTimer(float time, std::function<float()> speed = {},
                                 const engine::Stream<>& frames = engine::EveryFrame());
