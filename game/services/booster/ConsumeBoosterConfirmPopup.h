#pragma once
#include "game/framework/popup/PopUp.h"
#include "game/net/records/fwd.h"

// Asks before a booster is used, and shows the time that its kind runs before and after.
class ConsumeBoosterConfirmPopup : public PopUp {
public:
  void OnInitialization() override;
  ConsumeBoosterConfirmPopup& SetPopupData(const engine::Rec<CorvaneServer::CommonItemResponse>& item,
                                           engine::Callback okCallBack, engine::Callback cancelCallBack = {});

private:
  void Answer(const engine::Callback& callBack);

  engine::Ref<SimpleButton> _executeButton;
  engine::Ref<ImageLoader> _itemImage;
  engine::Ref<engine::TextGraphic> _mainText;
  engine::Ref<engine::TextGraphic> _beforeTimeText;
  engine::Ref<engine::TextGraphic> _afterTimeText;
  engine::Subscriptions _answers;  // end with the first one
  FIELDS_ON(PopUp, _executeButton, _itemImage, _mainText, _beforeTimeText, _afterTimeText)
};
