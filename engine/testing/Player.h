#pragma once
#include <cmath>
#include <limits>
#include <stdexcept>
#include <string>
#include <variant>
#include <vector>

#include "engine/object/SceneObject.h"
#include "engine/testing/ContactSheet.h"
#include "engine/testing/PaintedScreen.h"
#include "engine/testing/ScreenCheck.h"

namespace engine {

class DateTime;

// Says what could not be done and what was on the screen instead.
struct PlayerFault : std::runtime_error {
  using std::runtime_error::runtime_error;
};

// Plays as a person would, by what the screen shows, on a manual clock. What it cannot do throws a PlayerFault.
// README.md says what a name may be. Places are units of the 1138×640 layout from the top left, as on a picture of it.
class Player {
public:
  static constexpr Vec2 LayoutSize{1138, 640};

  // A place, which is touched at once, or a name. What has that name is waited for, 10 s of game time at most, and
  // touched when a series of quick taps would be over.
  struct Target {
    Target(std::string name) : Value(std::move(name)) {}
    Target(const char* name) : Value(std::string(name)) {}
    Target(Vec2 place) : Value(place) {}
    Target(float x, float y) : Value(Vec2{x, y}) {}
    std::variant<std::string, Vec2> Value;
  };

  // Pictures with a relative name go to the folder.
  explicit Player(std::string pictureFolder = ".") : _pictureFolder(std::move(pictureFolder)) {}

  // Until it stands and nothing covers it; until it can no longer be seen. 60 s of game time at most.
  void Wait(const std::string& name);
  void WaitGone(const std::string& name);
  // Game time, frame by frame.
  void Pass(float seconds);
  // Until nothing on the screen slides, grows or fades; 2 s of game time at most, since some things never rest.
  void Rest();
  // 60 at first. Fewer make long stretches cheap, and show what a slow machine would.
  void SetFrameRate(float framesPerSecond);
  float FrameRate() const { return std::round(1 / _frame); }
  // The date leaps there; no frame passes.
  void SetClock(const DateTime& time);

  void Tap(const Target& target);
  // The second follows at once, on whatever lies there by then.
  void TapTwice(const Target& target);
  void LongTap(const Target& target, float seconds = 1.5f);
  // A finger comes down, moves there in half a second, and lifts.
  void Press(const Target& target);
  void MoveTo(const Target& target);
  void Release();
  void Drag(const Target& from, const Target& to);
  // Two fingers around it end that many times as far apart as they began.
  void Pinch(const Target& target, float factor);
  // The mouse comes to rest there, and does all taps until it leaves.
  void Hover(const Target& target);
  void Leave();
  // Up is positive.
  void Wheel(const Target& target, float notches);
  // Turns the wheel over the lists in reach until it can be touched.
  void ScrollTo(const std::string& name);
  void Type(const std::string& text);
  // "back" or a name of Key, also behind "Ctrl+" or "Shift+".
  void PressKey(const std::string& name);
  void SetFocus(bool hasFocus);
  // Pixels.
  void ResizeWindow(int width, int height);

  // Just now, also behind a popup.
  void See(const std::string& name) const;
  void SeeNot(const std::string& name) const;
  void SeeEnabled(const std::string& name, bool isEnabled = true) const;
  // A cue, or one of that sheet, is playing aloud or has begun to since the last touch or key. Hear waits 10 s for it.
  void Hear(const std::string& sound);
  void HearNot(const std::string& sound) const;

  // Saves the picture of a screen that rests, unless it is said to move, and checks it.
  void Shot(const std::string& name, ScreenMotion motion = ScreenMotion::Rests);
  // Twelve moments of that time in one picture.
  void Film(const std::string& name, float seconds);
  // Checks nothing. Gives the path.
  std::string SavePicture(const std::string& name);
  // All pictures so far, as NAME.sheet.png, NAME.sheet2.png, …
  void SaveContactSheet(const std::string& name) const;
  std::string PathOf(const std::string& name) const;

  // The open windows, all that can be read and all that can be touched.
  static std::string DescribeScreen();
  static Vec2 PixelsOf(Vec2 place);
  static Vec2 PlaceOf(Vec2 pixels);

  // The steps that a road has played so far.
  std::vector<std::string> Trail;

private:
  // False when the time is up first.
  template <class F>
  bool PassUntil(float seconds, F isDone);
  void Frames(int count);
  Vec2 Aim(const Target& target);
  void PressPixels(Vec2 pixels);
  void MoveToPixels(Vec2 pixels);
  void Write(const std::string& name, const detail::Picture& picture) const;

  std::string _pictureFolder;
  float _frame = 1.0f / 60;                                   // seconds
  float _untouched = std::numeric_limits<float>::infinity();  // seconds since a finger was last lifted
  bool _isHovering = false;
  detail::ScreenPose _poseBefore;  // the latest frame
  detail::ContactSheet _sheet;
};

}  // namespace engine
