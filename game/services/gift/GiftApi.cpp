/*
 * Posts each gift request to its own endpoint and returns the call, through which the caller gets
 * the answer. No state is kept here; GiftController stores the results.
 */
#include "game/services/gift/GiftApi.h"

#include "game/core/define/Api.h"
#include "game/net/records/Items.h"

ApiCall<CorvaneServer::GiftGetListResponse> GiftApi::GetList(const CorvaneServer::GiftGetListRequest& request) const {
  return Server().Post(Define::Api::Gift::GetList, request);
}

ApiCall<CorvaneServer::GiftReceiveResponse> GiftApi::Receive(const CorvaneServer::GiftReceiveRequest& request) const {
  return Server().Post(Define::Api::Gift::Receive, request);
}

ApiCall<CorvaneServer::GiftReceiveBatchResponse> GiftApi::ReceiveBatch(
    const CorvaneServer::GiftReceiveBatchRequest& request) const {
  // Given for the batch alone; the other calls leave the time-out to Post().
  constexpr int timeOut = 20;  // seconds
  return Server().Post(Define::Api::Gift::ReceiveBatch, request, timeOut);
}

ApiCall<CorvaneServer::GiftGetHistoryListResponse> GiftApi::GetHistoryList(
    const CorvaneServer::GiftGetHistoryListRequest& request) const {
  return Server().Post(Define::Api::Gift::GetHistoryList, request);
}
