#pragma once
#include "game/framework/component/SimplePanel.h"
#include "game/shop/fwd.h"

// What a pack holds, a row for each thing.
class ShopGiftReceivePanel : public SimplePanel {
public:
  void OnShow() override;
  void SetData(const std::vector<engine::Rec<CorvaneServer::CommonItemResponse>>& itemList);

private:
  engine::Ref<ShopGiftReceiveCell> _cellTemplate;
  std::vector<engine::Ref<ShopGiftReceiveCell>> _cellList;
  FIELDS_ON(SimplePanel, _cellTemplate)
};
