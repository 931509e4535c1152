/*
 * Posts the storage's requests to the server, each method naming its action and handing back a
 * typed call. Push and Pull send the caller's request along; the others post the action alone.
 */
#include "game/card/storage/CardContainerApi.h"

#include "game/core/define/Api.h"
#include "game/net/Server.h"
#include "game/net/records/Cards.h"

ApiCall<CorvaneServer::CardContainerGetListResponse> CardContainerApi::GetList() const {
  return Server().Post(Define::Api::CardContainerAction::GetUserContainerCardList);
}

ApiCall<CorvaneServer::CardContainerPushResponse> CardContainerApi::Push(
    const CorvaneServer::CardContainerPushRequest& request) const {
  return Server().Post(Define::Api::CardContainerAction::ContainerPush, request);
}

ApiCall<CorvaneServer::CardContainerPullResponse> CardContainerApi::Pull(
    const CorvaneServer::CardContainerPullRequest& request) const {
  return Server().Post(Define::Api::CardContainerAction::ContainerPull, request);
}

ApiCall<CorvaneServer::CardContainerGetMaxAmountExtendInfoResponse> CardContainerApi::GetMaxAmountExtendInfo() const {
  return Server().Post(Define::Api::CardContainerAction::GetMaxAmountExtendInfo);
}

// ApiCall<> names no response record, so a caller doesn't learn the new maximum from this call's
// type.
ApiCall<> CardContainerApi::MaxAmountExtend() const {
  return Server().Post(Define::Api::CardContainerAction::MaxAmountExtend);
}
