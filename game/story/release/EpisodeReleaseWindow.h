#pragma once
#include "game/framework/window/WindowBase.h"

class EpisodeReleaseScreen;

// Shows one notice over whatever is on the screen. Only the EpisodeReleaseManager opens and closes it.
class EpisodeReleaseWindow : public WindowBase {
public:
  void OnInitialization() override;
  engine::Ref<::EpisodeReleaseScreen> EpisodeReleaseScreen();
  // Between two notices in a row it stays dark, since what lies behind would flash up.
  void StayDark(bool sinceTheLastOne, bool untilTheNextOne);

private:
  engine::Ref<engine::SceneObject> _ground;
  FIELDS_ON(WindowBase, _ground)
};
