#pragma once
#include "game/framework/popup/PopUp.h"

// Tells what happens in the episode, and skips to its end.
class EpisodeSkipPopup : public PopUp {
public:
  void OnInitialization() override;
  void OnShow() override;

  engine::Ref<SimpleButton> SkipButton;

private:
  engine::Ref<engine::TextGraphic> _summaryText;
  engine::Ref<engine::SceneObject> _summaryObject;  // the text with its heading
  FIELDS_ON(PopUp, SkipButton, _summaryText, _summaryObject)
};
