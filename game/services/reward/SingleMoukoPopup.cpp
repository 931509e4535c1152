/*
 * Shows one received item under a header and closes on OK. PopUpManager::SingleMouko, defined here
 * beside the popup, takes it from the common popup screen and fills it, which leaves the header
 * and Show to the caller. The flash waits for OnShow and is placed at the item's cell.
 */
#include "game/services/reward/SingleMoukoPopup.h"

#include "engine/text/TextGraphic.h"
#include "game/core/define/Mouko.h"
#include "game/framework/popup/CommonPopUpScreen.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/net/records/Common.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/item/ClientMoukoCell.h"
#include "game/widgets/item/CommonFlash.h"

REGISTER(SingleMoukoPopup);

void SingleMoukoPopup::OnInitialization() {
  // Parent and root go first, so that they are known while the cell initializes.
  _clientMoukoCell->SetParentAndRoot(*this);
  _clientMoukoCell->Initialization();
  _okButton->Initialization();
  _okButton->OnClickAsObservable().Subscribe(*this, [this] { Hide(); });
}

void SingleMoukoPopup::OnShow() { CommonFlash::PlayLarge(*this, _clientMoukoCell->Transform()); }

SingleMoukoPopup& SingleMoukoPopup::SetData(const engine::Rec<CorvaneServer::CommonItemResponse>& item) {
  _clientMoukoCell->SetMouko(Define::ToMouko(item));
  _clientMoukoCell->Show();
  if (_nameText) _nameText->SetText(item->Name);
  return *this;
}

SingleMoukoPopup& SingleMoukoPopup::SetHeader(const std::string& text) {
  _headerText->SetText(text);
  return *this;
}

SingleMoukoPopup& PopUpManager::SingleMouko(const engine::Rec<CorvaneServer::CommonItemResponse>& data) {
  return SetLayer(CommonPopUp()->SingleMoukoPopup).SetData(data);
}
