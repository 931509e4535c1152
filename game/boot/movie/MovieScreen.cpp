/*
 * Lets the player skip the opening after a question. The screen hides itself at first and
 * MovieWindow::OnShow brings it up. The video is paused while the question is open, and the answer
 * either finishes the window or resumes playback.
 */
#include "game/boot/movie/MovieScreen.h"

#include "engine/ui/Button.h"
#include "game/audio/VideoController.h"
#include "game/boot/movie/MovieWindow.h"
#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/popup/SelectPopUp.h"

REGISTER(MovieScreen);

void MovieScreen::OnInitialization() {
  Hide();
  HomeButton->OnClick().Subscribe(*this, [this] { engine::Start(*this, AskToSkip()); });
}

engine::Routine MovieScreen::AskToSkip() {
  engine::Ref<MovieWindow> window = engine::As<MovieWindow>(RootWindow);
  window->VideoController()->Pause();
  bool skips = co_await Common::PopUp().Select("オープニングをスキップする").Ask();
  skips ? window->Finish() : window->VideoController()->Resume();
}
