#pragma once
#include "game/framework/component/ControllerBase.h"
#include "game/net/records/Items.h"
#include "game/services/gift/GiftApi.h"

class GiftData;

// Ready with the first list that arrives.
class GiftController : public ControllerBase {
public:
  using CategoryKind = CorvaneServer::GiftCategoryKind;
  using SortKind = CorvaneServer::GiftSortKind;

  void OnInitialization() override;

  // Page 1 replaces the category's list, any other is appended.
  ApiCall<CorvaneServer::GiftGetListResponse> GetList(CategoryKind category, SortKind sort, int page);
  // Nothing after the last page, or while a list of that category is asked for.
  void GetNextPage(CategoryKind category);
  // Its first page, which is all that is shown.
  void GetHistoryList(CategoryKind category);

  ApiCall<CorvaneServer::GiftReceiveResponse> Receive(const std::string& userGiftId);
  ApiCall<CorvaneServer::GiftReceiveBatchResponse> ReceiveBatch(CategoryKind category, SortKind sort);
  // After each answer to these two.
  engine::Stream<> OnReceivedAsObservable() const { return _onReceivedSubject; }

private:
  void TakeOut(const std::string& userGiftId);
  void AddGiftList(const CorvaneServer::GiftGetListRequest& request,
                   engine::Rec<CorvaneServer::GiftGetListResponse> page);

  GiftApi _giftApi;
  engine::Ref<GiftData> _giftData;
  engine::Subject<> _onReceivedSubject;
  FIELDS_ON(ControllerBase)
};
