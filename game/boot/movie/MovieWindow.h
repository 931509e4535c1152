#pragma once
#include "game/framework/window/WindowBase.h"

class MovieScreen;
class VideoController;

// Streams the opening once, as a step of the tutorial.
class MovieWindow : public WindowBase {
public:
  static constexpr const char* OpeningAssetName = "opening_long.mp4";
  static constexpr const char* AdultOpeningAssetName = "opening_long_r.mp4";

  using WindowBase::Show;
  void OnInitialization() override;
  void OnShow() override;

  engine::Ref<::MovieScreen> MovieScreen();
  engine::Ref<::VideoController> VideoController();
  // Ready when the movie plays, or when it can't.
  void SetMovie();
  // Advances the tutorial, the first time only.
  void Finish();

private:
  void Play();

  bool _isFinished = false;
  FIELDS_ON(WindowBase)
};
