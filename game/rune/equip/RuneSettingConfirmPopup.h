#pragma once
#include "game/framework/popup/PopUp.h"
#include "game/rune/fwd.h"

// Asks before a rune goes on the selected card: it may replace another, which is lost, and may come from another card,
// which costs bells. Its screen hides it when the lists are new.
class RuneSettingConfirmPopup : public PopUp {
public:
  void OnInitialization() override;

  // In this order.
  RuneSettingConfirmPopup& SetBaseRune(const RuneRecord& rune);
  RuneSettingConfirmPopup& SetAfterRune(const RuneRecord& rune);

private:
  engine::Routine AskAndExecute();

  engine::Ref<SimpleButton> _executeButton;
  engine::Ref<engine::SceneObject> _emptyRoot, _equipedRoot, _overwriteAlert;
  engine::Ref<RuneInfoPanel> _emptyAfterRunePanel, _equipedRunePanel, _equipedAfterRunePanel;
  engine::Ref<engine::TextGraphic> _confirmText;
  engine::Ref<ConsumeInfoPanel> _consumeInfo;
  float _defaultHeight = 390, _changeRuneHeight = 500;
  RuneRecord _baseRune, _afterRune;
  FIELDS_ON(PopUp, _executeButton, _emptyRoot, _equipedRoot, _overwriteAlert, _emptyAfterRunePanel, _equipedRunePanel,
            _equipedAfterRunePanel, _confirmText, _consumeInfo, _defaultHeight, _changeRuneHeight)
};
