#pragma once
#include "game/framework/component/SimplePanel.h"
#include "game/net/records/Items.h"
#include "game/widgets/fwd.h"

class GiftScroller;
class GiftWindow;

// The gifts of one category that wait for the player.
class GiftReceivePanel : public SimplePanel {
public:
  CorvaneServer::GiftCategoryKind GiftCategoryKind{};
  engine::Ref<::GiftScroller> GiftScroller;
  engine::Ref<CorvaneComboBox> SortDropdown;  // its options in the order of GiftSortKind
  engine::Ref<SimpleButton> AllReceiveButton;
  engine::Ref<engine::SceneObject> NonGiftText;

  void OnInitialization() override;
  void OnShow() override;

private:
  GiftWindow& Window() const;
  CorvaneServer::GiftSortKind GiftSortKind() const;
  void UpdateGift(const engine::Rec<CorvaneServer::GiftGetListResponse>& gifts);
  void GetFirstPage();
  void GetNextPageItems();
  engine::Routine Receive(std::string userGiftId);
  engine::Routine ReceiveAll();
  // Tells the player when it is.
  bool RefuseFullBox();
  static void ShowNoGift();

  FIELDS_ON(SimplePanel, GiftCategoryKind, GiftScroller, SortDropdown, AllReceiveButton, NonGiftText)
};
