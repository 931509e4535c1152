/*
 * Loads gift lists and histories, receives gifts, and keeps the results by category in GiftData.
 * First and later pages both go through GetList(), whose answers AddGiftList() joins to what is
 * loaded. Receiving, single or batch, is told through _onReceivedSubject.
 */
#include "game/services/gift/GiftController.h"

#include "game/framework/window/WindowBase.h"
#include "game/services/gift/GiftData.h"

REGISTER(GiftController);

void GiftController::OnInitialization() { _giftData = RootWindow->GetData<GiftData>(); }

ApiCall<CorvaneServer::GiftGetListResponse> GiftController::GetList(CategoryKind category, SortKind sort, int page) {
  _giftData->Of(category).OpenRequests++;
  // Counts down when the call lets go of it, not in the answer, so that a failed request doesn't
  // block GetNextPage() for good. The data may be gone by then.
  Hold open([data = _giftData, category] {
    if (data) data->Of(category).OpenRequests--;
  });
  CorvaneServer::GiftGetListRequest request{category, sort, page};
  return _giftApi.GetList(request).Holding(std::move(open)).OnAnswer(*this, [this, request](const auto& answer) {
    AddGiftList(request, answer);
    SetIsReady(true);
  });
}

void GiftController::AddGiftList(const CorvaneServer::GiftGetListRequest& request,
                                 engine::Rec<CorvaneServer::GiftGetListResponse> page) {
  GiftData::Category& category = _giftData->Of(request.CategoryKind);
  if (request.Page > 1) {
    auto& loaded = category.Gifts.Value()->List;
    // The loaded gifts go in front: 20 of them and a page of 20 give 40 in order. The pager stays
    // that of the new page, from which GetNextPage() goes on.
    page.Edit().List.insert(page->List.begin(), loaded.begin(), loaded.end());
  }
  category.SortKind = request.SortKind;
  category.Gifts.Set(page);
}

void GiftController::GetNextPage(CategoryKind category) {
  const GiftData::Category& gifts = _giftData->Of(category);
  const CorvaneServer::PagerResponse& pager = *gifts.Gifts.Value()->Pager;
  // Without the count, two calls before the answer would ask for the same page and append it
  // twice. On page 3 of 3 nothing is sent.
  if (gifts.OpenRequests == 0 && pager.CurrentPage < pager.MaxPage)
    GetList(category, gifts.SortKind, pager.CurrentPage + 1);
}

void GiftController::GetHistoryList(CategoryKind category) {
  _giftApi.GetHistoryList({category, 1}).Subscribe(*this, [this, category](const auto& history) {
    _giftData->Of(category).History.Set(history);
  });
}

ApiCall<CorvaneServer::GiftReceiveResponse> GiftController::Receive(const std::string& userGiftId) {
  return _giftApi.Receive({userGiftId}).OnAnswer(*this, [this, userGiftId] {
    // Comes before the signal, so that its listeners find the lists without the gift.
    TakeOut(userGiftId);
    _onReceivedSubject.Next();
  });
}

// The new list comes later, if at all.
void GiftController::TakeOut(const std::string& userGiftId) {
  // Only the id is known here, so the lists of all categories are searched.
  for (CategoryKind kind : engine::EnumValues<CategoryKind>()) {
    auto& gifts = _giftData->Of(kind).Gifts;
    engine::Rec<CorvaneServer::GiftGetListResponse> list = gifts.Value();
    auto isTaken = [&](const auto& gift) { return gift->UserGiftId == userGiftId; };
    // Lists that didn't hold the gift are not sent out again.
    if (list.Has() && std::erase_if(list.Edit().List, isTaken) > 0) gifts.SetForced(list);
  }
}

ApiCall<CorvaneServer::GiftReceiveBatchResponse> GiftController::ReceiveBatch(CategoryKind category, SortKind sort) {
  // The loaded lists stay as they are; the signal is what tells listeners that they are out of
  // date.
  return _giftApi.ReceiveBatch({category, sort}).OnAnswer(*this, [this] { _onReceivedSubject.Next(); });
}
