#include "game/audio/MovieManager.h"

#include "engine/stream/Sources.h"
#include "engine/ui/Button.h"
#include "game/audio/SoundManager.h"
#include "game/core/LogUtility.h"
#include "game/framework/Common.h"

REGISTER(MovieManager);

void MovieManager::OnInitialization() {
  LogUtility::Log("stand-in: there are no movies yet");
  _nextButton->OnClick().Subscribe(*this, [this] {
    if (_isPlaying) _nextButtonClickSubject.Next();
  });
  SetActiveNextButton(false);
  SetIsReady(true);
}

void MovieManager::OnHide() { _isPlaying = false; }

void MovieManager::PreloadLocalMovie(const std::string& movieName) { _movieName = movieName; }

engine::Stream<> MovieManager::Play() {
  LogUtility::Log("movie " + _movieName);
  Show();
  Common::Sound().StopAll();
  _isPlaying = true;
  return engine::NextFrame();
}

MovieManager& MovieManager::SetActiveNextButton(bool value) {
  _nextButton->SceneObject()->SetActive(value);
  return *this;
}
