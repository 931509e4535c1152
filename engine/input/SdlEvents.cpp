/*
 * Turns SDL's events into the engine's own input queue and into calls for focus, pause, full
 * screen and quitting. PollSdlEvents empties SDL's queue once it is called, and HandleSdlEvent
 * sorts each event by its type to a handler, which converts places, keys and buttons before
 * QueueInput. The numbers of the fingers and the note that text input was stopped outlive a single
 * event; the module's second function resets both. The functions for text input work on the same
 * window and do nothing without one.
 */
#include "engine/input/SdlEvents.h"

#include <SDL.h>

#include <map>

#include "engine/app/App.h"
#include "engine/app/Frame.h"
#include "engine/input/InputQueue.h"
#include "engine/render/Screen.h"
#include "engine/render/ScreenState.h"

namespace engine::detail {
namespace {

std::map<SDL_FingerID, int> fingers;  // the lowest free number for each
bool isTextInputStopped = false;

// SDL's functions below need its video part running, so without a window or before its start they
// are skipped.
bool HasWindow() { return App::Options().Graphics == GraphicsMode::Window && SDL_WasInit(SDL_INIT_VIDEO); }

// A finger keeps its number until it is lifted, and then the number is free again. With A as 0 and
// B as 1, lifting A and putting down C makes C 0 while B stays 1.
int NumberOf(SDL_FingerID id) {
  if (auto known = fingers.find(id); known != fingers.end()) return known->second;
  int number = 0;
  // Takes `number` by reference, so the loop below tests each new value.
  auto isTaken = [&](auto& entry) { return entry.second == number; };
  while (std::any_of(fingers.begin(), fingers.end(), isTaken)) number++;
  return fingers[id] = number;
}

// Shares of the window, from its top left.
Vec2 OnScreen(float x, float y) { return {x * Screen::Width(), (1 - y) * Screen::Height()}; }

// Mouse places are in window units, which may differ from the screen's pixels. The half aims at
// the middle of a unit: x = 0 in a window 800 wide on a screen 1600 wide gives 0.5 / 800 * 1600 =
// 1. An unknown window id falls back to the size in the options.
Vec2 OnScreen(Uint32 window, int x, int y) {
  int width = App::Options().Width, height = App::Options().Height;
  if (SDL_Window* found = SDL_GetWindowFromID(window)) SDL_GetWindowSize(found, &width, &height);
  return OnScreen((x + 0.5f) / std::max(1, width), (y + 0.5f) / std::max(1, height));
}

// The middle button and any further ones share number 2.
int ButtonNumber(Uint8 button) { return button == SDL_BUTTON_LEFT ? 0 : button == SDL_BUTTON_RIGHT ? 1 : 2; }

// Goes by key code, which follows the keyboard's layout, and not by the key's place. Keys without
// a match give nothing, and HandleKey drops them.
std::optional<Key> KeyOf(SDL_Keycode code) {
  switch (code) {
    case SDLK_ESCAPE:
    case SDLK_AC_BACK:
      return Key::Escape;
    case SDLK_RETURN:
    case SDLK_KP_ENTER:
      return Key::Enter;
    case SDLK_BACKSPACE:
      return Key::Backspace;
    case SDLK_DELETE:
      return Key::Delete;
    case SDLK_LEFT:
      return Key::Left;
    case SDLK_RIGHT:
      return Key::Right;
    case SDLK_UP:
      return Key::Up;
    case SDLK_DOWN:
      return Key::Down;
    case SDLK_HOME:
      return Key::Home;
    case SDLK_END:
      return Key::End;
    case SDLK_TAB:
      return Key::Tab;
    case SDLK_a:
      return Key::A;
    case SDLK_c:
      return Key::C;
    case SDLK_v:
      return Key::V;
    case SDLK_x:
      return Key::X;
    default:
      return {};
  }
}

// Mouse events that SDL makes up from touches are dropped, since HandleFinger already queues those
// fingers and they would count twice.
void HandleMouse(const SDL_Event& event) {
  if (event.type == SDL_MOUSEMOTION) {
    if (event.motion.which == SDL_TOUCH_MOUSEID) return;
    Vec2 place = OnScreen(event.motion.windowID, event.motion.x, event.motion.y);
    QueueInput({.Kind = InputKind::Move, .Position = place, .IsMouse = true});
  } else if (event.type == SDL_MOUSEWHEEL) {
    // With a flipped wheel SDL reports the opposite sign; turning it back keeps up positive.
    float turn = event.wheel.direction == SDL_MOUSEWHEEL_FLIPPED ? -1 : 1;
    QueueInput({.Kind = InputKind::Wheel, .Notches = event.wheel.preciseY * turn});
  } else if (event.button.which != SDL_TOUCH_MOUSEID) {
    Vec2 place = OnScreen(event.button.windowID, event.button.x, event.button.y);
    InputKind kind = event.type == SDL_MOUSEBUTTONDOWN ? InputKind::Press : InputKind::Release;
    // The move goes first, so that the pointer is at the place of the click even if no motion was
    // reported before it.
    QueueInput({.Kind = InputKind::Move, .Position = place, .IsMouse = true});
    QueueInput({.Kind = kind, .Position = place, .Button = ButtonNumber(event.button.button), .IsMouse = true});
  }
}

// A lifted finger queues a move to its last place and then the release, which carries no position
// of its own. Its number is given back at the very end, after both events have used it.
void HandleFinger(const SDL_TouchFingerEvent& event) {
  InputKind kind = event.type == SDL_FINGERDOWN ? InputKind::Press : InputKind::Move;
  int finger = NumberOf(event.fingerId);
  QueueInput({.Kind = kind, .Position = OnScreen(event.x, event.y), .Finger = finger});
  if (event.type != SDL_FINGERUP) return;
  QueueInput({.Kind = InputKind::Release, .Finger = finger});
  fingers.erase(event.fingerId);
}

// What a desktop's games answer to; the game itself never sees these keys.
bool IsForFullScreen(const SDL_Keysym& key) {
  bool isEnter = key.sym == SDLK_RETURN || key.sym == SDLK_KP_ENTER;
  return key.sym == SDLK_F11 || (isEnter && (key.mod & KMOD_ALT));
}

void HandleKey(const SDL_KeyboardEvent& event) {
  if (IsForFullScreen(event.keysym)) {
    // Repeats are swallowed as well: a held key would otherwise keep switching back and forth.
    if (event.repeat == 0) ScreenState::SwitchFullScreen();
    return;
  }
  std::optional<Key> key = KeyOf(event.keysym.sym);
  if (!key) return;
  // The Command or Windows key counts as Control, so shortcuts work the same on a Mac.
  KeyModifiers modifiers{(event.keysym.mod & (KMOD_CTRL | KMOD_GUI)) != 0, (event.keysym.mod & KMOD_SHIFT) != 0};
  QueueInput({.Kind = InputKind::Key, .Key = *key, .Modifiers = modifiers, .IsRepeat = event.repeat != 0});
}

void HandleWindow(const SDL_WindowEvent& event) {
  switch (event.event) {
    case SDL_WINDOWEVENT_LEAVE:  // a mouse that is held goes on outside
      // No pressed button means the pointer is really gone, so it is cancelled.
      if (SDL_GetMouseState(nullptr, nullptr) == 0) QueueInput({.Kind = InputKind::Cancel, .IsMouse = true});
      return;
    case SDL_WINDOWEVENT_FOCUS_GAINED:
    case SDL_WINDOWEVENT_FOCUS_LOST:
      return ReportFocus(event.event == SDL_WINDOWEVENT_FOCUS_GAINED);
    case SDL_WINDOWEVENT_MINIMIZED:
    case SDL_WINDOWEVENT_HIDDEN:
      return ReportPause(true);
    case SDL_WINDOWEVENT_RESTORED:
    case SDL_WINDOWEVENT_SHOWN:
      return ReportPause(false);
  }
}

// Before the window opens: long Japanese compositions arrive whole, and fingers are no mouse.
const Module sdlEventsModule(
    Module::Events,
    [](const AppOptions&) {
      SDL_SetHint(SDL_HINT_IME_SUPPORT_EXTENDED_TEXT, "1");
      SDL_SetHint(SDL_HINT_IME_SHOW_UI, "1");
      SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
    },
    [] {
      fingers.clear();
      isTextInputStopped = false;
    });

}  // namespace

void PollSdlEvents() {
  if (!HasWindow()) return;
  // Runs at the first poll only. Stopping again later would end the input of a field that is being
  // edited.
  if (!std::exchange(isTextInputStopped, true)) SDL_StopTextInput();  // the library begins with it
  SDL_Event event;
  while (SDL_PollEvent(&event)) {
    HandleSdlEvent(event);
    // SDL allocates this text and leaves freeing it to the receiver. The queued event holds its
    // own copy in a std::string by now.
    if (event.type == SDL_TEXTEDITING_EXT) SDL_free(event.editExt.text);
  }
}

// Types that are not listed are ignored, key releases among them.
void HandleSdlEvent(const SDL_Event& event) {
  switch (event.type) {
    case SDL_QUIT:
      return App::Quit();
    case SDL_WINDOWEVENT:
      return HandleWindow(event.window);
    case SDL_MOUSEMOTION:
    case SDL_MOUSEBUTTONDOWN:
    case SDL_MOUSEBUTTONUP:
    case SDL_MOUSEWHEEL:
      return HandleMouse(event);
    case SDL_FINGERDOWN:
    case SDL_FINGERMOTION:
    case SDL_FINGERUP:
      return HandleFinger(event.tfinger);
    case SDL_KEYDOWN:
      return HandleKey(event.key);
    case SDL_TEXTINPUT:
      return QueueInput({.Kind = InputKind::Text, .Text = event.text.text});
    case SDL_TEXTEDITING:
      return QueueInput({.Kind = InputKind::Composition, .Text = event.edit.text, .Caret = event.edit.start});
    case SDL_TEXTEDITING_EXT:
      return QueueInput({.Kind = InputKind::Composition, .Text = event.editExt.text, .Caret = event.editExt.start});
  }
}

void StartTextInput() {
  if (HasWindow()) SDL_StartTextInput();
}

// Turns the rectangle from screen pixels, counted from the bottom, into window units, counted from
// the top. In a window of 800 x 600 on a screen of 1600 x 1200, X 200 and Top 300 become 100 and
// 600 - 150 = 450.
void PlaceTextInput(Rect caret) {
  if (!HasWindow()) return;
  int width = 0, height = 0;
  SDL_Window* window = SDL_GetKeyboardFocus();
  if (!window) return;
  SDL_GetWindowSize(window, &width, &height);
  float x = static_cast<float>(width) / std::max(1, Screen::Width());
  float y = static_cast<float>(height) / std::max(1, Screen::Height());
  SDL_Rect place{static_cast<int>(caret.X * x), static_cast<int>(height - caret.Top() * y),
                 static_cast<int>(caret.Width * x), static_cast<int>(caret.Height * y)};
  SDL_SetTextInputRect(&place);
}

void StopTextInput() {
  if (HasWindow()) SDL_StopTextInput();
}

}  // namespace engine::detail
