/*
 * Streams one of two opening movies and then moves the tutorial on. OnInitialization sets the
 * video up and Play starts it on the next frame. The movie's end and the skip question in
 * MovieScreen both lead to Finish.
 */
#include "game/boot/movie/MovieWindow.h"

#include "engine/stream/Sources.h"
#include "game/audio/SoundManager.h"
#include "game/audio/VideoController.h"
#include "game/boot/TutorialManager.h"
#include "game/boot/movie/MovieScreen.h"
#include "game/core/LogUtility.h"
#include "game/data/DataManager.h"
#include "game/data/DelvoConnectionManager.h"
#include "game/framework/Common.h"
#include "game/framework/edge/EdgeWindow.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/window/MainCanvas.h"

REGISTER(MovieWindow);

void MovieWindow::OnInitialization() {
  VideoController()->Transform()->SetParent({},
                                            false);  // camera and picture count in metres, not in the canvas's units
  SetMovie();
}

void MovieWindow::OnShow() {
  Common::MainCanvas().Edge()->Hide();
  MovieScreen()->Show();
}

engine::Ref<::MovieScreen> MovieWindow::MovieScreen() { return GetScreen<::MovieScreen>(); }
engine::Ref<::VideoController> MovieWindow::VideoController() { return GetController<::VideoController>(); }

void MovieWindow::SetMovie() {
  const SoundManager& sound = Common::Sound();
  ::VideoController& video = *VideoController();
  video.SetLoop(false);
  // Muting everything and muting only the BGM both give volume 0.
  video.SetVolume(sound.IsMute() || sound.IsMuteBgm() ? 0 : sound.BgmVolume());
  video.Show();
  engine::NextFrame().Subscribe(*this, [this] { Play(); });
}

void MovieWindow::Play() {
  auto failed = [this](std::exception_ptr) {
    LogUtility::LogError("load a video error", "timeout");
    // A failure also makes the window ready, so the player can still reach the skip button. It
    // does not call Finish, so the tutorial then waits for the skip.
    SetIsReady(true);
  };
  auto ended = [this] {
    Finish();
    Common::PopUp().HideAll();
  };
  const char* name = Common::Data().IsAdult ? AdultOpeningAssetName : OpeningAssetName;
  VideoController()->Load(Common::Delvo().GetUrlByAssetBundleName(name));
  VideoController()->Play().Subscribe(
      *this, [this] { SetIsReady(true); }, failed, ended);
}

void MovieWindow::Finish() {
  // std::exchange sets the flag and returns its old value: the first call sees false and advances,
  // a later one sees true and does nothing. That matters when the movie ends after a skip.
  if (!std::exchange(_isFinished, true)) Common::Tutorial().Next();
}
