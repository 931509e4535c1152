#pragma once
#include "game/framework/window/WindowBase.h"

class TitleScreen;

// The first window of every run, and where the game returns to after an error of the server.
class TitleWindow : public WindowBase {
public:
  using WindowBase::Show;
  void OnInitialization() override;
  void OnShow() override;

  // Ready when the movie plays, or when it can't.
  void SetMovie();
  engine::Ref<::TitleScreen> TitleScreen();
  FIELDS_ON(WindowBase)
};
