#pragma once
#include <optional>
#include <string>
#include <vector>

#include "game/core/define/Window.h"
#include "game/framework/fwd.h"

// Names a place in the game: a window and what it needs to know, "gacha/12".
class TransitionCode {
public:
  // An empty code means home.
  explicit TransitionCode(const std::string& code);

  Define::Window::WindowKind WindowKind() const { return _windowKind; }
  // The whole code.
  const std::string& Raw() const { return _raw; }

  std::string SceneName;            // that shows the window
  bool AddingWindow = false;        // opens over the present window
  std::vector<std::string> Params;  // behind the window's name, empty ones included
  bool HasError = false;            // names no window: home instead
  bool HasTutorial = false;         // belongs to the tutorial

private:
  Define::Window::WindowKind _windowKind{};
  std::string _raw;
};
