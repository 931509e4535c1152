/*
 * The gift requests to the server, each tied to its own type of answer. GiftController calls them
 * and puts the lists into GiftData.
 */
#pragma once
#include "game/net/ApiBase.h"

class GiftApi : public ApiBase {
public:
  ApiCall<CorvaneServer::GiftGetListResponse> GetList(const CorvaneServer::GiftGetListRequest& request) const;
  ApiCall<CorvaneServer::GiftReceiveResponse> Receive(const CorvaneServer::GiftReceiveRequest& request) const;
  ApiCall<CorvaneServer::GiftReceiveBatchResponse> ReceiveBatch(
      const CorvaneServer::GiftReceiveBatchRequest& request) const;
  ApiCall<CorvaneServer::GiftGetHistoryListResponse> GetHistoryList(
      const CorvaneServer::GiftGetHistoryListRequest& request) const;
};
