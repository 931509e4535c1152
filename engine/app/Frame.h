#pragma once
#include <functional>
#include <vector>

#include "engine/app/App.h"
#include "engine/app/Time.h"

// How the parts of the engine take their place in the frame. Not for game code.
namespace engine::detail {

// In the order of the frame.
enum class Moment {
  Input,
  Pointer,
  Arrivals,
  Contacts,  // after each fixed step
  Restore,   // takes back what was added to the poses of the last frame
  Directors,
  Clips,
  Animators,
  Skeletons,
  LookAt,
  CameraBrains,  // after the late streams
  Layout,
  Draw,
  Present,  // after the end of the frame's streams
  Count
};

// A static FrameStep in a source file runs its function at that moment of every frame.
struct FrameStep {
  FrameStep(Moment moment, void (*step)());
};

// A static Module starts before the first frame and ends with App::Shutdown. What only resets something is an
// App::OnShutdown.
struct Module {
  // They start in this order and end in the opposite one.
  enum Order { Paths, Config, Prefs, Store, Look, Events, Sprites, Graphics, Sound };

  Module(Order order, void (*start)(const AppOptions&), void (*shutdown)());
};

// Queues work for the arrivals of a later frame than the one that asked, in order of the calls. Another thread has to
// say which frame that was.
void Arrive(std::function<void()> arrival, int64_t askedIn = Time::FrameCount());

// The window has gained or lost the focus, was hidden or shown: tells the components, and Run rests meanwhile.
void ReportFocus(bool hasFocus);
void ReportPause(bool isPaused);
// The least time between two frames of Run; 0 where drawing waits for the screen.
void SetFrameInterval(double seconds);
// With a manual clock: the date leaps by that much, while game time stands.
void MoveManualClock(int64_t microseconds);
// Restarts Time::SinceSceneLoad.
void SceneWasLoaded();

// While one lives, something asked of the outside is under way: with a manual clock the arrivals wait for it.
class Pending {
public:
  Pending();
  Pending(Pending&& other) noexcept;
  Pending& operator=(Pending&& other) noexcept;
  ~Pending();

private:
  bool _isCounted = true;
};

}  // namespace engine::detail
