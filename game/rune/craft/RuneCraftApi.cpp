/*
 * Turns the workshop's requests into posts to the server and hands back the call, for the caller
 * to await or subscribe to.
 */
#include "game/rune/craft/RuneCraftApi.h"

#include "game/core/define/Api.h"
#include "game/net/Server.h"
#include "game/net/records/Runes.h"

ApiCall<CorvaneServer::RuneCraftGetUserItemListResponse> RuneCraftApi::GetUserItemList() const {
  // Of the calls here only this one leaves the screen open to touches, so the caller has to hold
  // its own button.
  return Server().SetForceInteraction(true).Post(Define::Api::RuneCraftAction::GetUserItemList);
}

ApiCall<CorvaneServer::RuneCraftGetEnhanceMainInfoResponse> RuneCraftApi::GetEnhanceMainInfo(
    const CorvaneServer::RuneCraftGetEnhanceMainInfoRequest& request) const {
  return Server().Post(Define::Api::RuneCraftAction::GetEnhanceMainInfo, request);
}

ApiCall<CorvaneServer::RuneCraftEnhanceMainResponse> RuneCraftApi::EnhanceMain(
    const CorvaneServer::RuneCraftEnhanceMainRequest& request) const {
  return Server().Post(Define::Api::RuneCraftAction::EnhanceMain, request);
}
