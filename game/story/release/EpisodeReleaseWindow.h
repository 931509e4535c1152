#pragma once
#include "game/framework/window/WindowBase.h"

class EpisodeReleaseScreen;

// Shows one notice over whatever is on the screen. Only the EpisodeReleaseManager opens and closes it.
class EpisodeReleaseWindow : public WindowBase {
public:
  void OnInitialization() override;
  engine::Ref<::EpisodeReleaseScreen> EpisodeReleaseScreen();
  FIELDS_ON(WindowBase)
};
