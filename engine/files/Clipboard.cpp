/*
 * Writes and reads the clipboard through SDL while its video subsystem is running, and otherwise
 * falls back on the last text written here.
 */
#include "engine/files/Clipboard.h"

#include <SDL.h>

#include "engine/files/Log.h"
#include "engine/services/Recorder.h"

namespace engine {

namespace {
std::string writtenText;
}

void WriteClipboard(const std::string& text) {
  detail::Record("clipboard", "Write", {detail::Secret(text)});
  writtenText = text;
  if (!SDL_WasInit(SDL_INIT_VIDEO)) return;
  if (SDL_SetClipboardText(text.c_str()) != 0) Log::Error(std::string("cannot write the clipboard: ") + SDL_GetError());
}

std::string ReadClipboard() {
  if (!SDL_WasInit(SDL_INIT_VIDEO)) return writtenText;
  char* text = SDL_GetClipboardText();
  std::string copy = text ? text : "";
  // SDL leaves the buffer to the caller, hence the copy before it is freed.
  SDL_free(text);
  return copy;
}

}  // namespace engine
