#pragma once
#include "game/framework/component/Hold.h"
#include "game/framework/popup/PopUp.h"

class TitlePopupScreen;
class TitleScreen;

// Removes the downloads.
class TitleClearCachePopup : public PopUp {
public:
  void OnInitialization() override;
  void CleanCache();

private:
  void Finish();

  engine::Ref<SimpleButton> _okButton;
  engine::Ref<TitleScreen> titleScreen;
  engine::Ref<TitlePopupScreen> popupScreen;
  Hold _dark;  // until it has an end to tell
  FIELDS_ON(PopUp, _okButton)
};
