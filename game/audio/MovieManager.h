#pragma once
#include "game/framework/CorvaneSingletonBehaviour.h"

// Plays movies behind the user interface. Stands in until there are movies: a play starts in the next frame and shows
// no picture, so that what lies behind it stays in sight. The button over the movie is real.
class MovieManager : public CorvaneSingletonBehaviour<MovieManager> {
public:
  using CorvaneSingletonBehaviour::Hide;
  void OnInitialization() override;
  void OnHide() override;

  // A file below Streaming/Movie.
  void PreloadLocalMovie(const std::string& movieName);
  // Speaks once it has started, fails when it can't, ends with a movie that does not loop.
  engine::Stream<> Play();
  void Pause() {}
  MovieManager& SetLoop(bool) { return *this; }
  MovieManager& SetVolume(float) { return *this; }
  // Fits a picture of that width into the view.
  MovieManager& SetScreenWidthAndCameraDistance(float, float) { return *this; }
  MovieManager& ResetCameraPosition() { return *this; }
  MovieManager& SetActiveNextButton(bool value);
  // Each click while a movie plays.
  engine::Stream<> NextButtonClickAsObservable() const { return _nextButtonClickSubject; }

private:
  engine::Ref<engine::Button> _nextButton;
  engine::Subject<> _nextButtonClickSubject;
  bool _isPlaying = false;
  std::string _movieName;
  FIELDS_ON(SingletonBehaviour, _nextButton)
};
