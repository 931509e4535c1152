/*
 * Runs the storage's server calls and writes their answers into the window's
 * CardContainerGroupData, whose lists the grids watch. Callers get the call back and can await it.
 */
#include "game/card/storage/CardContainerController.h"

#include "game/card/storage/CardContainerGroupData.h"
#include "game/framework/window/WindowBase.h"
#include "game/net/records/Cards.h"

REGISTER(CardContainerController);

CardContainerGroupData& CardContainerController::Data() const { return *RootWindow->GetData<CardContainerGroupData>(); }

ApiCall<CorvaneServer::CardContainerGetListResponse> CardContainerController::GetUserContainerCardList() {
  return _cardContainerApi.GetList().OnAnswer(
      *this, [this](const auto& answer) { TakeLists(answer->UserCardList, answer->UserContainerCardList); });
}

ApiCall<CorvaneServer::CardContainerPushResponse> CardContainerController::ContainerPush(
    const std::vector<int>& userCardIds) {
  return _cardContainerApi.Push({userCardIds}).OnAnswer(*this, [this](const auto& answer) {
    // Pushed cards leave the player's side, so its ticks go before the new lists arrive; the grid
    // would otherwise look for the old ids when it filters again.
    Data().CardOutContainerData.MultiSelectingUserCardIdList.SetForced({});
    TakeLists(answer->UserCardList, answer->UserContainerCardList);
  });
}

ApiCall<CorvaneServer::CardContainerPullResponse> CardContainerController::ContainerPull(
    const std::vector<int>& userCardIds) {
  return _cardContainerApi.Pull({userCardIds}).OnAnswer(*this, [this](const auto& answer) {
    // A pull starts from the stored side, so the ticks are cleared there.
    Data().CardInContainerData.MultiSelectingUserCardIdList.SetForced({});
    TakeLists(answer->UserCardList, answer->UserContainerCardList);
  });
}

// Both sides are replaced, since a move changes the two of them.
void CardContainerController::TakeLists(const CardRecords& owned, const CardRecords& stored) {
  Data().CardOutContainerData.SetValueAndForceNotifyUserCardList(owned);
  Data().CardInContainerData.SetValueAndForceNotifyUserCardList(stored);
}
