/*
 * Turns a queue of input events into the state of one frame. QueueInput adds events, also those
 * made by Input::Test. In each frame TakeInput polls SDL, ages the touches of the frame before and
 * applies events until one has to wait. All of it lies in the shared `state`, which the Input
 * functions and InputOfFrame read and which is reset at shutdown.
 */
#include "engine/input/Input.h"

#include <algorithm>
#include <deque>
#include <set>
#include <stdexcept>

#include "engine/app/Frame.h"
#include "engine/input/InputQueue.h"
#include "engine/input/SdlEvents.h"
#include "engine/render/Screen.h"

namespace engine {

namespace detail {
namespace {

struct InputState {
  std::deque<InputEvent> Queue;
  // Only the events that Apply let count, in their order.
  std::vector<InputEvent> Frame;
  std::vector<Touch> Touches;
  std::set<engine::Key> KeysDown;
  // Position outlasts the frame, while Movement is summed anew in each.
  Vec2 Position, Movement;
  float Notches = 0;
  bool TakesSeveral = true;
  // What Input::Test has down, and whether it acts as a mouse.
  std::set<int> TestFingers;
  bool IsTestMouse = false;
};
InputState state;

// The pointer holds only until Touches grows or shrinks.
Touch* FindTouch(int finger) {
  auto found = std::find_if(state.Touches.begin(), state.Touches.end(), [=](auto& t) { return t.Finger == finger; });
  return found == state.Touches.end() ? nullptr : &*found;
}

// Such a touch stays listed for the rest of its frame, so that readers can see how it ended.
bool HasEnded(const Touch& touch) { return touch.Phase == TouchPhase::Ended || touch.Phase == TouchPhase::Canceled; }

// A finger's next step would hide the phase that this frame has to show.
bool MustWait(const InputEvent& event) {
  // Only button 0 makes touches, so other buttons have no phase to hide.
  if (event.Button != 0) return false;
  const Touch* touch = FindTouch(event.Finger);
  if (!touch) return false;
  // Otherwise the list would have two touches of the same finger.
  if (event.Kind == InputKind::Press) return HasEnded(*touch);
  // A tap whose press and release arrive together shows Begin in one frame and Ended in the next.
  // A Cancel does not wait.
  return event.Kind == InputKind::Release && touch->Phase == TouchPhase::Begin;
}

// Whether the event counts: a second finger may be unwanted, a release without a press means nothing.
bool Apply(const InputEvent& event) {
  Touch* touch = FindTouch(event.Finger);
  // The oldest touch still down leads the pointer; with none down, the finger of this event does.
  auto first = std::find_if_not(state.Touches.begin(), state.Touches.end(), HasEnded);
  bool isFirst = first == state.Touches.end() || first->Finger == event.Finger;
  switch (event.Kind) {
    case InputKind::Press:
      // No touch is stored, so the release of this finger is later dropped as well.
      if (!isFirst && !state.TakesSeveral) return false;
      if (isFirst) {
        state.Position = event.Position;
        state.Movement = {};  // the way there was no drag
      }
      if (event.Button == 0) state.Touches.push_back({TouchPhase::Begin, event.Position, event.Finger});
      return true;
    case InputKind::Move:
      if (isFirst) {
        // From its own place: it may have been the second one until now.
        state.Movement += event.Position - (touch ? touch->Position : state.Position);
        state.Position = event.Position;
      }
      // A mouse may move with nothing pressed, a finger may not.
      if (!touch) return event.IsMouse;
      // A new touch keeps Begin for its whole first frame, though its position already follows.
      if (touch->Phase == TouchPhase::Stationary && touch->Position != event.Position) touch->Phase = TouchPhase::Moved;
      touch->Position = event.Position;
      return true;
    case InputKind::Release:
      if (event.Button != 0) return true;
      if (touch) touch->Phase = TouchPhase::Ended;
      return touch;
    case InputKind::Cancel:
      if (touch) touch->Phase = TouchPhase::Canceled;
      return touch || event.IsMouse;
    case InputKind::Wheel:
      state.Notches += event.Notches;
      return true;
    case InputKind::Key:
      // A held key's repeats reach the frame's list but do not count as pressed again.
      if (!event.IsRepeat) state.KeysDown.insert(event.Key);
      return true;
    default:
      return true;
  }
}

void TakeInput() {
  PollSdlEvents();
  // Has to come before the phases are reset, which would hide which touches have ended.
  std::erase_if(state.Touches, HasEnded);
  for (Touch& touch : state.Touches) touch.Phase = TouchPhase::Stationary;
  state.KeysDown.clear();
  state.Frame.clear();
  state.Movement = {};
  state.Notches = 0;
  // An event that waits holds back all behind it, so the order is kept across frames.
  while (!state.Queue.empty() && !MustWait(state.Queue.front())) {
    if (Apply(state.Queue.front())) state.Frame.push_back(std::move(state.Queue.front()));
    state.Queue.pop_front();
  }
}

const FrameStep input(Moment::Input, TakeInput);
// Lets a later App::Start in the same process begin with no touches or queued events.
const App::OnShutdown resetInput([] { state = {}; });

}  // namespace

void QueueInput(InputEvent event) {
  // Only the newest place of a row of moves matters.
  bool isMove = event.Kind == InputKind::Move && !state.Queue.empty();
  // Only the last event is compared, so moves never pass a press or another finger's event.
  // Movement loses nothing: 10 to 14 to 20 sums to the same 10 as one step from 10 to 20.
  if (isMove && state.Queue.back().Kind == InputKind::Move && state.Queue.back().Finger == event.Finger) {
    state.Queue.pop_back();
  }
  state.Queue.push_back(std::move(event));
}

// The list is refilled by the next TakeInput.
const std::vector<InputEvent>& InputOfFrame() { return state.Frame; }

}  // namespace detail

namespace Input {

using detail::InputEvent;
using detail::InputKind;
using detail::QueueInput;
using detail::state;

// Includes touches that ended or were canceled in this frame.
int TouchCount() { return static_cast<int>(state.Touches.size()); }

Touch GetTouch(int index) {
  if (index < 0 || index >= TouchCount()) throw std::out_of_range("there is no touch " + std::to_string(index));
  return state.Touches[index];
}

Vec2 PointerPosition() { return state.Position; }
void SetMultiTouch(bool takesSeveral) { state.TakesSeveral = takesSeveral; }
bool KeyDown(Key key) { return state.KeysDown.contains(key); }
// The first caller gets the key; later ones in the same frame, KeyDown too, find it gone.
bool TakeKey(Key key) { return state.KeysDown.erase(key) > 0; }

float Axis(std::string_view name) {
  // A drag over the full height counts 64 whatever the screen: at 1280 pixels, 20 pixels give 1.
  // The max avoids a division by zero.
  float perPixel = 64.0f / static_cast<float>(std::max(1, Screen::Height()));
  if (name == "Mouse X") return state.Movement.x * perPixel;
  if (name == "Mouse Y") return state.Movement.y * perPixel;
  return name == "Mouse ScrollWheel" ? state.Notches : 0;
}

namespace Test {

void Press(Vec2 position, int finger) {
  state.TestFingers.insert(finger);
  QueueInput({.Kind = InputKind::Press, .Position = position, .Finger = finger, .IsMouse = state.IsTestMouse});
}

void Move(Vec2 position, int finger) {
  // Only a mouse moves without a press, so such a move makes the test a mouse from here on.
  if (!state.TestFingers.contains(finger)) state.IsTestMouse = true;
  QueueInput({.Kind = InputKind::Move, .Position = position, .Finger = finger, .IsMouse = state.IsTestMouse});
}

void Release(int finger) {
  state.TestFingers.erase(finger);
  // Carries no position; Apply leaves the touch where it last was.
  QueueInput({.Kind = InputKind::Release, .Finger = finger, .IsMouse = state.IsTestMouse});
}

void Cancel(int finger) {
  QueueInput({.Kind = InputKind::Cancel, .Finger = finger, .IsMouse = state.IsTestMouse});
  // Comes after the event is queued, which still needs IsMouse to count without a touch. Canceling
  // a finger that is not down ends the mouse.
  if (state.TestFingers.erase(finger) == 0) state.IsTestMouse = false;
}

void Key(engine::Key key, KeyModifiers modifiers) {
  QueueInput({.Kind = InputKind::Key, .Key = key, .Modifiers = modifiers});
}

void Wheel(float notches) { QueueInput({.Kind = InputKind::Wheel, .Notches = notches}); }
void Type(std::string text) { QueueInput({.Kind = InputKind::Text, .Text = std::move(text)}); }

}  // namespace Test
}  // namespace Input
}  // namespace engine
