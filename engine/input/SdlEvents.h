#pragma once
#include "engine/math/Vectors.h"

union SDL_Event;

// The window library's events become input, focus, pause and size. Engine code only.
namespace engine::detail {

// Takes all waiting events of the window, if there is one.
void PollSdlEvents();
void HandleSdlEvent(const SDL_Event& event);

// Text input is on only while a field is being edited: otherwise an input method would swallow keys. `caret` in pixels
// of the screen, from the bottom left: the list of candidates opens beside it.
void StartTextInput();
void PlaceTextInput(Rect caret);
void StopTextInput();

}  // namespace engine::detail
