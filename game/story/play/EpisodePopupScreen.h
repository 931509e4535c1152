#pragma once
#include "game/framework/window/ScreenBase.h"

class EpisodeLogPopup;
class EpisodeMenuPopup;
class EpisodeSkipPopup;

// Its three fields hold templates until it is initialised, then the popups.
class EpisodePopupScreen : public ScreenBase {
public:
  void OnInitialization() override;

  engine::Ref<::EpisodeMenuPopup> EpisodeMenuPopup;
  engine::Ref<::EpisodeLogPopup> EpisodeLogPopup;
  engine::Ref<::EpisodeSkipPopup> EpisodeSkipPopup;
  FIELDS_ON(ScreenBase, EpisodeMenuPopup, EpisodeLogPopup, EpisodeSkipPopup)
};
