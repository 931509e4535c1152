/*
 * Presents one machine at a time. SetDetailData takes each new answer and hands its parts on to
 * the holdings, the exchange shop and the draw buttons, while showing and hiding only decide anew
 * whether the pickups are drawn. The members named in FIELDS_ON are the panel's declared fields;
 * the data reference, the amount subscription and the shop code are left out of it, because the
 * code fills them while it runs.
 */
#pragma once
#include "game/framework/component/SimplePanel.h"
#include "game/gacha/fwd.h"

// The selected machine: its picture, end and pickups, what the player holds, and all its buttons.
class GachaDetailPanel : public SimplePanel {
public:
  // An amount that the player holds, for any panel; Prefab/parts/currency has its parts.
  struct AmountHolder {
    engine::Ref<engine::SceneObject> Container;
    engine::Ref<ImageLoader> MoukoIcon;
    engine::Ref<engine::TextGraphic> AmountText;

    void Initialization() const;
    // Const, because it changes the scene objects that the holder refers to and not the holder
    // itself.
    void SetData(const std::string& assetName, int amount) const;
    void SetVisible(bool visible) const { Container->SetActive(visible); }
    FIELDS(Container, MoukoIcon, AmountText)
  };

  void OnInitialization() override;
  void OnShow() override { ShowPickups(); }
  void OnHide() override { ShowPickups(); }

  void SetDetailData(const CorvaneServer::GachaGetGachaDetailResponse& detailData);
  // An item with a blank MoukoId hides the amount and the button, and leaves the stored shop code
  // as it was.
  void SetExchangeShop(const CorvaneServer::GachaShopButtonResponse& shop, const GachaExchangeItemRecord& ownItemExt);

private:
  void ShowPickups();
  void ShowHoldings(const CorvaneServer::GachaOwnItemResponse& item);
  void FitDetailImage();
  void SetPageButtonsVisible(bool visible);

  engine::Ref<GachaPuppetPanel> _gachaPuppetPanel;
  engine::Ref<engine::SceneObject> _deadlineObject, _bottom;
  engine::Ref<engine::TextGraphic> _deadlineText;
  engine::Ref<SimpleButton> _detailButton, _oddsButton, _exchangeLineupButton;
  engine::Ref<ImageLoader> _detailImage;
  engine::Ref<GachaExecuteButtonPanel> _jewelExecuteButtonPanel;
  AmountHolder _defaultAmountHolder;  // of jewels the free ones
  AmountHolder _paymentJewelAmountHolder, _exchangeMoukoAmountHolder;
  engine::Ref<engine::TextGraphic> _defaultNameText, _exchangeMoukoNameText;
  std::string _freeJewelName, _otherItemName;  // for the first of these
  engine::Ref<CommonToolTip> _ownItemToolTip;
  engine::Ref<GachaData> _gachaData;
  // Follows the owned amount of the exchange item on view, and is cleared when a detail has no
  // such item.
  engine::SubscriptionSlot _exchangeAmount;
  // Meaningful only while the exchange button is visible, since a detail without an exchange item
  // does not reset it.
  std::string _shopTransitionCode;
  FIELDS_ON(SimplePanel, _gachaPuppetPanel, _deadlineObject, _bottom, _deadlineText, _detailButton, _oddsButton,
            _exchangeLineupButton, _detailImage, _jewelExecuteButtonPanel, _defaultAmountHolder,
            _paymentJewelAmountHolder, _exchangeMoukoAmountHolder, _defaultNameText, _exchangeMoukoNameText,
            _freeJewelName, _otherItemName, _ownItemToolTip)
};
