#pragma once
#include "game/framework/component/SimplePanel.h"
#include "game/rune/fwd.h"

// The rune that was tapped last: whether it is picked, or which card wears it and the way to take it off.
class RuneExchangeDetailPanel : public SimplePanel {
public:
  void OnInitialization() override;

private:
  void ShowRune(const RuneRecord& rune);
  void SetSelectedIcon();
  void OpenRemoval();

  engine::Ref<RuneInfoPanel> _currentRunePanel;
  engine::Ref<engine::SceneObject> _equippedAlert, _selectingIcon;
  engine::Ref<SimpleButton> _removeButton;
  engine::Ref<engine::SceneObject> _limitNote;  // gives way to that button
  engine::Ref<RuneCardThumbnail> _runeCardThumbnail;
  engine::Ref<RuneExchangeData> _exchangeData;
  FIELDS_ON(SimplePanel, _currentRunePanel, _equippedAlert, _selectingIcon, _removeButton, _limitNote,
            _runeCardThumbnail)
};
