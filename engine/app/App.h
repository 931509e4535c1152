#pragma once
#include <string>

namespace engine {

class Component;

enum class GraphicsMode { None, Offscreen, Window };
enum class SoundMode { None, Device, Loopback };

struct AppOptions {
  GraphicsMode Graphics = GraphicsMode::None;
  SoundMode Sound = SoundMode::None;
  bool ManualClock = false;      // Step drives every clock
  int64_t StartTime = 0;         // of DateTime::Now with a manual clock: microseconds since 1970 UTC, 0 = the present
  uint64_t Seed = 0;             // 0 = from the system
  std::string ContentPath = {};  // what the content build step wrote
  std::string DataPath = {};     // writable
  int Width = 1138;
  int Height = 640;
  std::string Title = {};
};

namespace App {

void Start(const AppOptions& options);
const AppOptions& Options();
// Until Quit.
void Run();
// Exactly one frame.
void Step(float seconds = 1.0f / 60);
void Quit();
bool IsQuitting();
bool IsPlaying();
bool IsDevelopment();
void SetRunUnfocused(bool runs);
bool RunsUnfocused();
// Removes everything; Start may follow.
void Shutdown();
// A static one, beside what a source keeps in statics, sets that back in Shutdown: the next start finds it as new. All
// objects are gone by then.
struct OnShutdown {
  explicit OnShutdown(void (*reset)());
};
// Lives to the end: the owner for services that are no components.
Component& Owner();
// With a manual clock arrivals first wait in real time until all is there that earlier frames asked for; what does not
// come in a minute is an error. Off for tests of slow servers and time-outs.
void SetSettle(bool settles);

}  // namespace App
}  // namespace engine
