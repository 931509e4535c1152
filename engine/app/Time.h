#pragma once
#include <cstdint>

// Fixed for the whole frame.
namespace engine::Time {

float Delta();          // frame time × Scale; inside the fixed steps their length
float UnscaledDelta();  // inside the fixed steps the real time of one step
float FixedDelta();     // 0.02 s
double Now();           // scaled
double UnscaledNow();   // real time since the start
double SinceSceneLoad();
int64_t FrameCount();
float Scale();
// Counts from the next frame. 0: no fixed steps, Delta 0; frames, unscaled clocks and input go on.
void SetScale(float scale);

}  // namespace engine::Time
