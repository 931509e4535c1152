#pragma once
#include "game/card/deck/fwd.h"
#include "game/framework/popup/PopUp.h"

class DeckThumbnailPanel;
class UnitEditPanel;

// Fills the slots of one unit. It works on a copy, which accepting or moving on writes into the current deck.
class DeckUnitEditPopup : public PopUp {
public:
  void OnInitialization() override;
  void OnShow() override;
  // After the cards have changed.
  void UpdateUi();

private:
  void SubscribeButtons();
  void OpenUnit(int unitNumber);
  // Round the four units: -1 to the left, 1 to the right.
  void OpenNeighbour(int step);
  void ApplyCurrentUnit();
  void CheckEdited();

  engine::Ref<engine::TextGraphic> _headerText;
  engine::Ref<DeckThumbnailPanel> _thumbnailPanel;
  engine::Ref<UnitEditPanel> _unitEditPanel;
  engine::Ref<UnitEditParameterPanel> _unitParameterPanel;
  engine::Ref<SimpleButton> _executeButton, _removeAllButton, _moveLeftButton, _moveRightButton;

  engine::Ref<DeckData> _deckData;
  bool _hasGotCardList = false;
  UnitRecord _beforeEditUnitData;
  FIELDS_ON(PopUp, _headerText, _thumbnailPanel, _unitEditPanel, _unitParameterPanel, _executeButton, _removeAllButton,
            _moveLeftButton, _moveRightButton)
};
