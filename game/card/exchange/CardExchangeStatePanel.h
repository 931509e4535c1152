#pragma once
#include "game/card/detail/CardStatePanelBase.h"

// Whether the shown card is picked, or why it cannot be.
class CardExchangeStatePanel : public CardStatePanelBase {
public:
  void OnInitialization() override;
  void SetData(const CardRecord& card) override;
  void SetViewMode(bool is3D) override;

private:
  void ShowState();

  engine::Ref<engine::SceneObject> _selectingIndication, _alertIndication;
  engine::Ref<engine::SceneObject> _protectionAlertText, _inUnitAlertText, _favoriteAlertText;
  float _defaultPosX = 0;        // in the 3D view
  float _view3dModePosX = -202;  // outside of it
  CardRecord _cardData;
  bool _isPicked = false;
  FIELDS_ON(CardStatePanelBase, _selectingIndication, _alertIndication, _protectionAlertText, _inUnitAlertText,
            _favoriteAlertText, _defaultPosX, _view3dModePosX)
};
