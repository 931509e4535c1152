#pragma once
#include "game/card/growth/MaterialSlot.h"
#include "game/framework/popup/PopUp.h"

// The items that break a limit, one step each; together never more than the card still lacks.
class ArousalMaterialItemSelectPopup : public PopUp {
public:
  int BaseCardArousalCount = 0;

  void OnInitialization() override;
  void OnShow() override;

private:
  void SetItemData(std::vector<engine::Rec<CorvaneServer::CardArousalItemResponse>> items);
  int TotalCount() const;
  void RefreshSteppers();
  void Execute();

  engine::Ref<SimpleButton> _executeButton;
  std::vector<MaterialSlot> _itemHolders;
  std::vector<engine::Rec<CorvaneServer::CardArousalItemResponse>> _items;  // one for each slot
  float _smallPopupWidth = 460;                                             // for a single item
  float _defaultPopupWidth = 640;
  FIELDS_ON(PopUp, _executeButton, _itemHolders, _smallPopupWidth, _defaultPopupWidth)
};
