/*
 * Ties each button to one kind of contact; a tap builds the address for that kind and opens it as
 * an external page.
 */
#include "game/boot/TitleContactPopup.h"

#include "game/boot/ContactUrl.h"
#include "game/services/ExternalPage.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(TitleContactPopup);

void TitleContactPopup::OnInitialization() {
  using enum ContactTypeKind;
  for (auto& [button, kind] : {std::pair(_helpButton, FAQ), std::pair(_failureOrContactButton, Failure),
                               std::pair(_jemPurchaseButton, JemPurchase), std::pair(_dataLinkageButton, DataLinkage),
                               std::pair(_opinionOrRequestButton, Opinion)}) {
    button->Initialization();
    button->Show();
    // The kind is copied into the handler, since the list of pairs is gone by the time of a tap.
    button->OnEnabledClickAsObservable().Subscribe(*this, [this, kind = kind] { OpenUrl(kind); });
  }
}

void TitleContactPopup::OpenUrl(ContactTypeKind contactType) const {
  ExternalPage::Open(ContactUrl(contactType).GetUrlWithParameters());
}
