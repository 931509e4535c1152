#pragma once
#include "game/framework/popup/PopUp.h"
#include "game/rune/fwd.h"

// Asks before a rune comes off its card for bells. Its screen hides it when the lists are new.
class RuneRemoveConfirmPopup : public PopUp {
public:
  void OnInitialization() override;
  RuneRemoveConfirmPopup& SetTargetRune(const RuneRecord& rune);

private:
  engine::Routine Execute();

  engine::Ref<RuneInfoPanel> _removeRunePanel;
  engine::Ref<ConsumeInfoPanel> _bellInfoPanel;
  engine::Ref<SimpleButton> _executeButton;
  RuneRecord _targetRune;
  FIELDS_ON(PopUp, _removeRunePanel, _bellInfoPanel, _executeButton)
};
