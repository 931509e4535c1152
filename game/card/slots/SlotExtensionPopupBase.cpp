/*
 * Leads the user from an offer of more slots to the purchase. Show starts GetInformation, which
 * requests the offer and opens the popup only if there is something to buy. Confirm asks once more
 * with the offer kept in _data, and its callback starts ExecuteRequest, which afterwards fetches
 * the next offer.
 */
#include "game/card/slots/SlotExtensionPopupBase.h"

#include "engine/text/TextGraphic.h"
#include "game/card/slots/SlotCountPanelBase.h"
#include "game/core/define/Text.h"
#include "game/data/DataManager.h"
#include "game/data/UserDataHolder.h"
#include "game/framework/Common.h"
#include "game/framework/component/Hold.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/net/records/Common.h"
#include "game/net/records/CommonResponse.h"
#include "game/shop/JewelPanel.h"
#include "game/shop/consume/ConsumeMoukoConfirmPopup.h"
#include "game/widgets/button/SimpleButton.h"

void SlotExtensionPopupBase::OnInitialization() {
  InitializationUis({_currentJewelPanel, _currentCountPanel, _okButton});
  _okButton->OnEnabledClickAsObservable().Subscribe(*this, [this] { Confirm(); });
  _okButton->OnDisabledClickAsObservable().Subscribe(
      *this, [] { Common::PopUp().ErrorWithKey(Define::Shop::TextKey::NotEnoughJewelError).Show(); });
}

void SlotExtensionPopupBase::Show() { engine::Start(*this, GetInformation()); }

engine::Routine SlotExtensionPopupBase::GetInformation() {
  // It is on the stack from the start, and must leave that when it is not shown after all.
  Hold leaveStack([self = engine::Ref<PopUp>(*this)] {
    // The reference is tested because the popup may be gone when the routine ends.
    if (self && !self->SceneObject()->IsActiveSelf()) self->CorvaneBehaviour::Hide();
  });
  // Read before the waits, this tells a first opening from a refresh after a purchase.
  bool isOpen = SceneObject()->IsActiveSelf();
  Offer offer = (co_await RequestOffer()).value_or(Offer());
  if (offer.ConsumeAmount == 0 || offer.AfterMaxAmount == 0) {
    co_await Common::PopUp().Info(_slotName + "が上限に達しているため、これ以上拡張できません。").ShowAndWait();
    if (isOpen) Hide();
    co_return;
  }
  SetData(offer);
  // Qualified, because this class's own Show would start the request again.
  if (!isOpen) PopUp::Show();
}

void SlotExtensionPopupBase::SetData(const Offer& offer) {
  _data = offer;
  _infoText->SetText("ジュエルを" + std::to_string(offer.ConsumeAmount) + "個消費して、\n" + _slotName + "を+" +
                     std::to_string(offer.AddMaxAmount) + "できます。\n" + _shortSlotName + "を追加しますか?");
  // The exact price is enough: 100 jewels buy an offer of 100, while with 99 a click brings up the
  // error set in OnInitialization.
  _okButton->SetInteractable(Common::Data().User().Jewel.Value()->TotalJewel >= offer.ConsumeAmount);
}

void SlotExtensionPopupBase::Confirm() {
  engine::Callback buy{*this, [this] { engine::Start(*this, ExecuteRequest()); }};
  Common::PopUp()
      .ConsumeMoukoConfirm(_shortSlotName + "追加確認")
      .SetConsumeItemName(_slotName + "[+" + std::to_string(_data.AddMaxAmount) + "]")
      .SetMainString("追加しますか?")
      .SetPopupData(_data.UserItem->MoukoKind, _data.UserItem->MoukoId, _data.ConsumeAmount, buy)
      .Show();
}

engine::Routine SlotExtensionPopupBase::ExecuteRequest() {
  // Held until the routine ends, thus through the request, the message and the refresh.
  Hold lock = Hold::Button(_okButton);
  co_await RequestExtension();
  co_await Common::PopUp().Info(_slotName + "を拡張しました。").ShowAndWait();
  // If the popup was hidden meanwhile, GetInformation would take this for a first opening and show
  // it again.
  if (SceneObject()->IsActiveSelf()) co_await GetInformation();
}
