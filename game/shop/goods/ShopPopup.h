#pragma once
#include "game/shop/goods/GoodsListPopup.h"

// The popup of every shop but the bell shop and the floating ones.
class ShopPopup : public GoodsListPopup {
public:
  struct MobileGuidelineButton {
    engine::Ref<SimpleButton> Body;
    engine::Ref<engine::TextGraphic> ButtonText;
    FIELDS(Body, ButtonText)
  };

  void OnInitialization() override;
  void OnHide() override;
  ShopPopup& SetShopKind(Define::Shop::ShopKind kind) override;

private:
  void SetData(const ShopGoodsList& list) override;
  void ShowGoods();
  // The header counts paid and free jewels together, but some goods take paid ones only.
  void ShowPaidJewels(const ShopGoodsList& list);
  void SetDeadline(const std::string& deadlineTime);
  void SetGuideLineButton(const ShopGoodsList& list);
  void OpenGuideline(size_t index);
  // Something is being paid, or a message stands there.
  bool IsBusy() const;
  engine::Routine RegisterProducts(std::vector<std::string> itemIdList);
  bool IsMedalShop() const { return ShopKind() == Define::Shop::ShopKind::CharacterMedal; }

  engine::Ref<CommonHeaderScreen> _commonHeaderScreen;
  engine::Ref<CharacterMedalListPanel> _characterMedalListPanel;
  engine::Ref<engine::TextGraphic> _headerText;
  std::vector<MobileGuidelineButton> _guidelineButtons;
  engine::Ref<engine::SceneObject> _deadlineTextObject;
  engine::Ref<engine::TextGraphic> _deadlineText;
  engine::Ref<engine::SceneObject> _paidJewelObject;
  engine::Ref<engine::TextGraphic> _paidJewelText;
  engine::Ref<engine::RectTransform> _scrollerTransform;
  float _defaultScrollerHeight = 0;
  float _medalShopScrollerHeight = 0;
  engine::SubscriptionSlot _updateCountDisposable, _paidJewelDisposable;
  engine::Run _registration;
  std::vector<std::string> _itemIdList;  // as last registered with the store
  bool _itemIdInitializesed = false;
  bool _isListRenewed = false;  // the next list comes after a credit and needs no registration
  FIELDS_ON(GoodsListPopup, _commonHeaderScreen, _characterMedalListPanel, _headerText, _guidelineButtons,
            _deadlineTextObject, _deadlineText, _paidJewelObject, _paidJewelText, _scrollerTransform,
            _defaultScrollerHeight, _medalShopScrollerHeight)
};
