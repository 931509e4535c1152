#pragma once
#include "game/framework/component/SimplePanel.h"
#include "game/net/records/Items.h"

class GiftScroller;

// The latest gifts of one category that the player has received. It asks for them when it is first shown.
class GiftHistoryPanel : public SimplePanel {
public:
  engine::Ref<engine::SceneObject> NonGiftText;

  void OnInitialization() override;
  void OnShow() override;

private:
  engine::Ref<GiftScroller> _giftHistoryScroller;
  CorvaneServer::GiftCategoryKind _categoryKind{};
  FIELDS_ON(SimplePanel, NonGiftText, _giftHistoryScroller, _categoryKind)
};
