#pragma once
#include <string>
#include <string_view>

#include "engine/math/Vectors.h"
#include "engine/reflect/Enum.h"

namespace engine {

enum class TouchPhase { Begin, Moved, Stationary, Ended, Canceled };

struct Touch {
  TouchPhase Phase = TouchPhase::Begin;
  Vec2 Position;  // pixels from the bottom left
  int Finger = 0;
};

enum class Key { Escape, Enter, Backspace, Delete, Left, Right, Up, Down, Home, End, Tab, A, C, V, X };
ENUM_NAMES(Key, Escape, Enter, Backspace, Delete, Left, Right, Up, Down, Home, End, Tab, A, C, V, X)

struct KeyModifiers {
  bool Control = false;
  bool Shift = false;
};

// The left mouse button is touch 0 in all phases. Begin and Ended last one frame each.
namespace Input {

int TouchCount();
// Throws std::out_of_range for an index that is not below TouchCount.
Touch GetTouch(int index);
// Pixels from the bottom left; keeps the last touch.
Vec2 PointerPosition();
// Off: only the first finger counts.
void SetMultiTouch(bool takesSeveral);

// True in the one frame in which the key went down. Escape is the back key; a text field that is being edited takes it
// for itself.
bool KeyDown(Key key);
// The same for whoever answers the key: nobody else hears of it then.
bool TakeKey(Key key);
// "Mouse X" and "Mouse Y": movement in this frame, 1 for 1/64 of the screen's height; "Mouse ScrollWheel": notches,
// up is positive. 0 for other names.
float Axis(std::string_view name);

// What tests and scripted roads put in instead of a player. It takes effect with the next frame's input, the same way
// as real input.
namespace Test {

void Press(Vec2 position, int finger = 0);
// Without a press the mouse moves there and presses from then on. It leaves with a Cancel without a press.
void Move(Vec2 position, int finger = 0);
void Release(int finger = 0);
void Cancel(int finger = 0);
void Key(engine::Key key, KeyModifiers modifiers = {});
// Notches, up is positive.
void Wheel(float notches);
void Type(std::string text);

}  // namespace Test
}  // namespace Input
}  // namespace engine
