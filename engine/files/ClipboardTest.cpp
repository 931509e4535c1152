/*
 * Checks that a write reaches the recorder with and without SDL's video subsystem, and SDL's own
 * clipboard once that is running.
 */
#include "engine/files/Clipboard.h"

#include <SDL.h>
#include <gtest/gtest.h>

#include "engine/app/App.h"
#include "engine/services/Recorder.h"

namespace engine {
namespace {

TEST(ClipboardTest, TakesTheText) {
  App::Start({});
  WriteClipboard("招待");  // without a window only the recorder hears it
  // The dummy driver needs no display; the hint counts only if it is set before the subsystem
  // starts.
  SDL_SetHint(SDL_HINT_VIDEODRIVER, "dummy");
  ASSERT_EQ(SDL_InitSubSystem(SDL_INIT_VIDEO), 0);
  WriteClipboard("コード");
  char* text = SDL_GetClipboardText();
  EXPECT_STREQ(text, "コード");
  SDL_free(text);
  SDL_QuitSubSystem(SDL_INIT_VIDEO);
  SDL_ResetHint(SDL_HINT_VIDEODRIVER);
  EXPECT_EQ(Recorder::Calls("clipboard"), (std::vector<std::string>{"Write(招待)", "Write(コード)"}));
  App::Shutdown();
}

}  // namespace
}  // namespace engine
