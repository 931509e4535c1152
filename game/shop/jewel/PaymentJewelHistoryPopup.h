#pragma once
#include "game/framework/popup/PopUp.h"
#include "game/services/item/ItemApi.h"
#include "game/shop/fwd.h"

// The purchases that still hold jewels. Its template is Prefab/shop/jewel_history_popup.
class PaymentJewelHistoryPopup : public PopUp {
public:
  using PopUp::Show;
  void OnInitialization() override;
  // Asks the server first; without an answer it leaves the stack again.
  void Show() override;

  void SetData(const CorvaneServer::ItemGetJewelDetailResponse& detail);

private:
  engine::Ref<engine::TextGraphic> _totalAmountText;
  engine::Ref<engine::Transform> _cellContainer;
  engine::Ref<PaymentJewelHistoryCell> _historyCellPrefab;
  engine::Ref<engine::SceneObject> _emptyObject;
  engine::Ref<SimpleButton> _okButton;
  engine::Ref<engine::TextGraphic> _attensionText;
  engine::Ref<engine::TextGraphic> _totalFreeJewelText;
  ItemApi _api;
  std::vector<engine::Ref<PaymentJewelHistoryCell>> _cellList;
  FIELDS_ON(PopUp, _totalAmountText, _cellContainer, _historyCellPrefab, _emptyObject, _okButton, _attensionText,
            _totalFreeJewelText)
};
