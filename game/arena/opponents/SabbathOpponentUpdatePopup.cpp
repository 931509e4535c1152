/*
 * Offers a new opponent list for jewels. SetData picks the jewel price from the update kinds and
 * enables the button only if the player can afford it. A tap then goes through Confirm, which
 * shows the price again, to Pay, which sends the request and closes the popup. Both later steps
 * rely on the record that SetData leaves in _consumeData.
 */
#include "game/arena/opponents/SabbathOpponentUpdatePopup.h"

#include "engine/text/TextGraphic.h"
#include "game/core/StringExtensions.h"
#include "game/core/define/Payment.h"
#include "game/data/DataManager.h"
#include "game/data/UserDataHolder.h"
#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/shop/JewelPanel.h"
#include "game/shop/consume/ConsumeMoukoConfirmPopup.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(SabbathOpponentUpdatePopup);

void SabbathOpponentUpdatePopup::OnInitialization() {
  InitializationUis({_jewelButton, _jewelPanel});
  _jewelButton->OnEnabledClickAsObservable().Subscribe(*this, [this] { Confirm(); });
}

void SabbathOpponentUpdatePopup::OnShow() { ShowUis({_jewelButton, _jewelPanel}); }

SabbathOpponentUpdatePopup& SabbathOpponentUpdatePopup::SetData(const std::vector<UpdateKindRecord>& updateKindList,
                                                                const std::string& info,
                                                                const std::string& contentAlert) {
  auto paid = std::ranges::find_if(updateKindList, [](const UpdateKindRecord& way) {
    return way->UpdateKind == CorvaneServer::SabbathOpponentUpdateKind::JEWEL;
  });
  // With no jewel entry the record stays empty. If there are several, the first one counts.
  _consumeData = paid == updateKindList.end() ? UpdateKindRecord() : *paid;
  _alertText->SetText(contentAlert);
  // Disabled before the early return, so that without a price no enabled click can reach Confirm,
  // which dereferences _consumeData.
  _jewelButton->SetInteractable(false);
  if (!_consumeData.Has()) return *this;

  const CorvaneServer::SabbathConsumeMoukoResponse& price = *_consumeData->ConsumeMouko;
  int owned = Define::Payment::GetUserJewel(price.ConsumeMoukoId, Common::Data().User().Jewel.Value());
  // Owning exactly the price is enough: at a price of 50, 50 jewels enable the button, while 49
  // leave it disabled and put the cost in the colour tag.
  bool canPay = owned >= price.ConsumeAmount;
  std::string amount = std::to_string(price.ConsumeAmount);
  _jewelButton->SetInteractable(canPay);
  _infoText->SetText(StringExtensions::Replace(info, "{0}", amount));
  _costText->SetText(canPay ? amount : "<color=lack_light>" + amount + "</color>");
  return *this;
}

void SabbathOpponentUpdatePopup::Confirm() {
  const CorvaneServer::SabbathConsumeMoukoResponse& price = *_consumeData->ConsumeMouko;
  // Nothing is spent here. Pay runs only from the callback handed to the confirmation popup.
  Common::PopUp()
      .ConsumeMoukoConfirm("対戦リスト更新確認")
      .SetConsumeItemName("対戦リスト更新")
      .SetMainString(Define::Payment::ListUpdateQuestion)
      .SetPopupData(price.ConsumeMoukoKind, price.ConsumeMoukoId, price.ConsumeAmount, {*this, [this] { Pay(); }})
      .Show();
}

void SabbathOpponentUpdatePopup::Pay() {
  // The request is not awaited, so the popup hides right after the call, whatever the outcome.
  Controller().UpdateOpponentList(CorvaneServer::SabbathOpponentUpdateKind::JEWEL);
  Hide();
}
