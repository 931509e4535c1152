#pragma once
#include "game/framework/popup/PopUp.h"
#include "game/net/records/fwd.h"

// Asks before anything is spent, and shows what the player holds before and after. All callers share one, from
// Common::PopUp().ConsumeMoukoConfirm(title): each sets both texts, fills it with one SetPopupData and shows it.
class ConsumeMoukoConfirmPopup : public PopUp {
public:
  struct BeforeAfterAmountHolder {
    engine::Ref<engine::SceneObject> Container;
    engine::Ref<ImageLoader> MoukoIcon;
    engine::Ref<engine::TextGraphic> BeforeAmountText;
    engine::Ref<engine::TextGraphic> AfterAmountText;
    engine::Color DefaultTextColor;
    engine::Color ConsumedTextColor;

    void Show(const std::string& iconAssetName, int before, int after) const;
    FIELDS(Container, MoukoIcon, BeforeAmountText, AfterAmountText, DefaultTextColor, ConsumedTextColor)
  };

  void OnInitialization() override;

  ConsumeMoukoConfirmPopup& SetHeader(const std::string& text);
  // What the spending is for.
  ConsumeMoukoConfirmPopup& SetConsumeItemName(const std::string& itemName);
  ConsumeMoukoConfirmPopup& SetMainString(const std::string& text);
  // For all but jewels, bells and arena points; before the fill.
  ConsumeMoukoConfirmPopup& SetConsumeIconAssetName(const std::string& assetName);

  ConsumeMoukoConfirmPopup& SetPopupData(const std::string& consumeKind, const std::string& consumeId, int amount,
                                         engine::Callback okCallBack, engine::Callback cancelCallBack = {},
                                         bool isUnscaledTime = false);
  // Leaves the rows of holdings as they are.
  void SetPopupData(int amount, const std::string& iconAssetName, engine::Callback okCallBack,
                    engine::Callback cancelCallBack = {}, bool isUnscaledTime = false);
  ConsumeMoukoConfirmPopup& SetPopupDataGacha(const engine::Rec<CorvaneServer::GachaButtonResponse>& button,
                                              engine::Callback okCallBack);

private:
  void ShowHolding(const std::string& iconAssetName, int before, int amount);
  void ShowJewels(const std::string& consumeId, int amount);

  engine::Ref<SimpleButton> _executeButton;
  engine::Ref<engine::TextGraphic> _mainText;
  engine::Ref<engine::TextGraphic> _consumeItemNameText;
  engine::Ref<engine::TextGraphic> _consumeAmountText;
  engine::Ref<engine::TextGraphic> _titleText;
  engine::Ref<ImageLoader> _consumeItemIcon;
  BeforeAfterAmountHolder _beforeAfter;  // the thing spent, or free jewels
  BeforeAfterAmountHolder _beforeAfterPaymentJewel;
  engine::Ref<engine::SceneObject> _freeJewelName;  // in the first row
  engine::SubscriptionSlot _okDisposable;
  engine::SubscriptionSlot _cancelDisposable;
  std::string _consumeMoukoIconAssetName;
  FIELDS_ON(PopUp, _executeButton, _mainText, _consumeItemNameText, _consumeAmountText, _titleText, _consumeItemIcon,
            _beforeAfter, _beforeAfterPaymentJewel, _freeJewelName)
};
