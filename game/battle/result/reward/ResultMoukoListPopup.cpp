/*
 * Fills and shows the popup that lists received items, and gives PopUpManager the calls that open
 * it. Mouko is the general entry: it picks the popup by the number of items and passes the header
 * on, leaving the caller to show the result.
 */
#include "game/battle/result/reward/ResultMoukoListPopup.h"

#include "engine/text/TextGraphic.h"
#include "game/framework/popup/CommonPopUpScreen.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/services/reward/SingleMoukoPopup.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/item/ClientMoukoListPanel.h"
#include "game/widgets/item/CommonFlash.h"

REGISTER(ResultMoukoListPopup);

void ResultMoukoListPopup::OnInitialization() {
  InitializationUis({_resultMoukoListPanel, _okButton});
  _okButton->OnClickAsObservable().Subscribe(*this, [this] { Hide(); });
}

void ResultMoukoListPopup::OnShow() {
  _resultMoukoListPanel->Show();
  // Puts the list back to its top on each showing, whatever position it was left in.
  _resultMoukoListPanel->MoveTop();
  CommonFlash::PlayLarge(*this, Transform());
}

ResultMoukoListPopup& ResultMoukoListPopup::SetData(const std::vector<ClientMouko>& itemList) {
  _resultMoukoListPanel->SetMoukoList(itemList);
  return *this;
}

ResultMoukoListPopup& ResultMoukoListPopup::SetHeader(const std::string& text) {
  _headerText->SetText(text);
  return *this;
}

ResultMoukoListPopup& PopUpManager::MulitiMouko(
    const std::vector<engine::Rec<CorvaneServer::CommonItemResponse>>& data) {
  // Converts the server's records into the items that the list panel takes.
  return SetLayer(CommonPopUp()->MultiMoukoPopup).SetData(ToMoukoList(data));
}

PopUp& PopUpManager::Mouko(const std::vector<engine::Rec<CorvaneServer::CommonItemResponse>>& data,
                           const std::string& headerText) {
  // Exactly one item gets the single popup. Several go to the list, and so does an empty
  // collection, which keeps front() from being called on nothing.
  if (data.size() == 1) return SingleMouko(data.front()).SetHeader(headerText);
  return MulitiMouko(data).SetHeader(headerText);
}
