#pragma once
#include "game/framework/component/CorvaneSingletonBehaviour.h"

class VideoController;

// Plays movies behind the user interface, with a button over them.
class MovieManager : public CorvaneSingletonBehaviour<MovieManager> {
public:
  using CorvaneSingletonBehaviour::Hide;
  void OnInitialization() override;
  void OnHide() override;

  // These two end the movie that plays. This one is a download.
  void PreloadMovie(const std::string& movieName);
  // A file below Streaming/Movie.
  void PreloadLocalMovie(const std::string& movieName);
  // The movie that was loaded last. Speaks once it has started, fails when it can't, ends with a movie that does not
  // loop.
  engine::Stream<> Play();
  void Pause();
  void Stop();

  MovieManager& SetLoop(bool value);
  MovieManager& SetVolume(float value);
  // That of the music.
  MovieManager& SetDefaultVolume();
  MovieManager& SetMute(bool mute);
  // Fits a picture of that width into the view.
  MovieManager& SetScreenWidthAndCameraDistance(float width, float zoomRate);
  MovieManager& ResetCameraPosition();
  MovieManager& SetActiveNextButton(bool value);
  void SetActiveMovieCanvas(bool value);
  void SetActiveCanvasMask(bool value);
  // Each click while a movie plays.
  engine::Stream<> NextButtonClickAsObservable() const { return _nextButtonClickSubject; }

private:
  void Load(const std::string& url);
  void EndPlay();
  void ShowStarted(bool isStarted);

  engine::Ref<VideoController> _videoController;  // a template until the service is initialised
  engine::Ref<engine::SceneObject> _movieCanvasObject;
  engine::Ref<engine::Button> _nextButton;
  engine::Ref<engine::SceneObject> _mask;  // covers the scene while there is no picture
  engine::Subject<> _nextButtonClickSubject;
  engine::SubscriptionSlot _videoPlayDisposable;
  bool _isPlaying = false;
  bool _isWaiting = false;  // with the connecting indicator
  FIELDS_ON(SingletonBehaviour, _videoController, _movieCanvasObject, _nextButton, _mask)
};
