/*
 * Drives one video controller and the canvas, mask and connecting indicator around it. A movie is
 * loaded first and played afterwards; Play hands out a stream that tells of start, failure and
 * end. The indicator stays until one of these comes or EndPlay breaks off the wait.
 */
#include "game/audio/MovieManager.h"

#include "engine/files/Files.h"
#include "engine/files/Paths.h"
#include "engine/object/SceneObject.h"
#include "engine/ui/Button.h"
#include "game/audio/SoundManager.h"
#include "game/audio/VideoController.h"
#include "game/data/DelvoConnectionManager.h"
#include "game/framework/Common.h"
#include "game/framework/loading/ConnectingUi.h"
#include "game/framework/window/UiManager.h"

REGISTER(MovieManager);

void MovieManager::OnInitialization() {
  // The template is replaced by the controller made from it, so later calls reach the one in the
  // scene.
  _videoController = AddCorvaneBehaviour(_videoController, _movieCanvasObject->Transform());
  // The sound service tells of changes from now on.
  SoundGroup& music = Common::Sound().Bgm();
  SetVolume(music.MasterVolume()).SetMute(music.IsMute());
  _nextButton->OnClick().Subscribe(*this, [this] {
    if (_isPlaying) _nextButtonClickSubject.Next();
  });
  SetActiveNextButton(false);
  SetActiveMovieCanvas(false);
  SetActiveCanvasMask(true);
  SetIsReady(true);
}

void MovieManager::OnHide() {
  Stop();
  SetActiveMovieCanvas(false);
}

// Cuts the link to the controller, so a stream from an earlier Play says nothing more, not even
// that it ended.
void MovieManager::EndPlay() {
  _isPlaying = false;
  _videoPlayDisposable.Clear();
  ShowStarted(false);
}

void MovieManager::PreloadMovie(const std::string& movieName) {
  Load(Common::Delvo().GetUrlByAssetBundleName(movieName));
}

void MovieManager::PreloadLocalMovie(const std::string& movieName) {
  // A name that SafePath refuses becomes an empty url, so the failure is told by Play and not
  // here.
  Load(engine::SafePath(engine::Paths::Streaming() + "/Movie", movieName).value_or(""));
}

void MovieManager::Load(const std::string& url) {
  EndPlay();
  _videoController->Load(url);
}

engine::Stream<> MovieManager::Play() {
  Show();
  Common::Sound().StopAll();
  Common::Ui().Connecting().SetVisible(true);
  _isWaiting = true;
  _isPlaying = true;
  SetActiveMovieCanvas(true);
  // The callbacks below capture it by copy, as this local one is gone when they run.
  engine::Subject<> result;
  _videoPlayDisposable.Subscribe(
      _videoController->Play(), *this,
      [this, result]() mutable {
        ShowStarted(true);
        result.Next();
      },
      [this, result](const std::exception_ptr& error) mutable {
        ShowStarted(false);
        result.Fail(error);
      },
      [this, result]() mutable {
        ShowStarted(true);  // a very short movie ends before it counts as started
        result.End();
      });
  return result;
}

void MovieManager::ShowStarted(bool isStarted) {
  // Hides the indicator only if this service still waits with it, so a Load or Stop without a
  // waiting movie leaves alone what others have shown.
  if (std::exchange(_isWaiting, false)) Common::Ui().Connecting().SetVisible(false);
  SetActiveCanvasMask(!isStarted);
}

void MovieManager::Pause() { _videoController->Pause(); }

void MovieManager::Stop() {
  // In this order the caller isn't told of anything the controller reports on being stopped.
  EndPlay();
  _videoController->Stop();
}

MovieManager& MovieManager::SetLoop(bool value) {
  _videoController->SetLoop(value);
  return *this;
}

MovieManager& MovieManager::SetVolume(float value) {
  _videoController->SetVolume(value);
  return *this;
}

MovieManager& MovieManager::SetDefaultVolume() {
  SoundManager& sound = Common::Sound();
  // Muted music counts as volume 0 here; the mute of the video itself is not touched.
  return SetVolume(sound.IsMuteBgm() ? 0 : sound.BgmVolume());
}

MovieManager& MovieManager::SetMute(bool mute) {
  _videoController->SetMute(mute);
  return *this;
}

MovieManager& MovieManager::SetScreenWidthAndCameraDistance(float width, float zoomRate) {
  _videoController->CalculateCameraDistance(width, zoomRate);
  return *this;
}

MovieManager& MovieManager::ResetCameraPosition() {
  _videoController->ResetCameraPosition();
  return *this;
}

MovieManager& MovieManager::SetActiveNextButton(bool value) {
  _nextButton->SceneObject()->SetActive(value);
  return *this;
}

void MovieManager::SetActiveMovieCanvas(bool value) { _movieCanvasObject->SetActive(value); }
void MovieManager::SetActiveCanvasMask(bool value) { _mask->SetActive(value); }
