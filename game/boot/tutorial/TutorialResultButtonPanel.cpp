/*
 * Fills the result panel with the stage's name and offers a single button, which advances the
 * tutorial.
 */
#include "game/battle/result/buttons/ResultButtonPanelBase.h"
#include "game/boot/TutorialManager.h"
#include "game/framework/Common.h"

// The one way out of a result in the tutorial.
class TutorialResultButtonPanel : public ResultButtonPanelBase {
  void SetData() override {
    _textStageName->SetText(Stage().StageName);
    Offer(*_nextButton, [this] {
      // Disabled before Next is called, so that another tap during the call doesn't ask for a
      // second step.
      _nextButton->SetInteractable(false);
      Common::Tutorial().Next();
    });
  }

  engine::Ref<engine::TextGraphic> _textStageName;
  engine::Ref<SimpleButton> _nextButton;
  FIELDS_ON(ResultButtonPanelBase, _textStageName, _nextButton)
};
REGISTER(TutorialResultButtonPanel);
