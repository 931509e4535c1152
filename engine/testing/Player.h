#pragma once
#include <optional>
#include <stdexcept>
#include <string>

#include "engine/object/SceneObject.h"

namespace engine {

// Says what could not be done and what was on the screen instead.
struct PlayerFault : std::runtime_error {
  using std::runtime_error::runtime_error;
};

// Plays as a person would, by what the screen shows, on a manual clock. What it cannot do throws a PlayerFault.
class Player {
public:
  // Pictures with a relative name go to the folder.
  explicit Player(std::string pictureFolder = ".") : _pictureFolder(std::move(pictureFolder)) {}

  // Until an active object of that name, or from the layout file of that name, stands and nothing covers it; 60 s of
  // game time at most.
  void Wait(const std::string& name);
  // An object or a field by its name, or what shows that text.
  void Tap(const std::string& name);
  // Units of the 1138×640 layout from the top left, as on a picture of it.
  void Tap(Vec2 place);
  // In the same units, over half a second.
  void Drag(Vec2 from, Vec2 to);
  void Type(const std::string& text);
  // "back" or a name of Key.
  void PressKey(const std::string& name);
  // A visible text holds it.
  void See(const std::string& text) const;
  // Game time in frames of 1/60 s.
  void Pass(float seconds);
  void Shot(const std::string& name) const;

  // The open windows and all that can be read.
  static std::string DescribeScreen();

private:
  void TapPixels(Vec2 place);

  std::string _pictureFolder;
};

}  // namespace engine
