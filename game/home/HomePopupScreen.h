#pragma once
#include "game/data/fwd.h"
#include "game/framework/window/ScreenBase.h"
#include "game/home/fwd.h"

class HomePopupScreen : public ScreenBase {
public:
  // Templates in the layout, their copies from the initialisation on.
  engine::Ref<::HomeMenuPopup> HomeMenuPopup;
  engine::Ref<::HomeCharacterSelectionPopup> HomeCharacterSelectionPopup;

  void OnInitialization() override;
  FIELDS_ON(ScreenBase, HomeMenuPopup, HomeCharacterSelectionPopup)
};
