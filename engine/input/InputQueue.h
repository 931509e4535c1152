#pragma once
#include <string>
#include <vector>

#include "engine/input/Input.h"

// The one way of all input, real or from tests: a queue that each frame takes its part of. Engine code only.
namespace engine::detail {

enum class InputKind { Press, Move, Release, Cancel, Wheel, Key, Text, Composition };

struct InputEvent {
  InputKind Kind = InputKind::Move;
  Vec2 Position = {};    // of presses and moves, pixels from the bottom left
  int Finger = 0;        // the mouse is finger 0
  int Button = 0;        // 0 primary
  bool IsMouse = false;  // stays on the screen after its release
  float Notches = 0;
  engine::Key Key = Key::Escape;
  KeyModifiers Modifiers = {};
  bool IsRepeat = false;  // of a key that is held
  std::string Text = {};  // typed, or what an input method has composed so far
  int Caret = 0;          // inside the composition, in characters
};

void QueueInput(InputEvent event);
// What this frame has taken, for the pointer events and the text fields.
const std::vector<InputEvent>& InputOfFrame();

}  // namespace engine::detail
