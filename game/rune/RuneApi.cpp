/*
 * Turns each rune action into one post to its route and hands the pending call back to the caller.
 * Nothing is checked or kept here, so reacting to an answer and storing it is up to whoever holds
 * the call.
 */
#include "game/rune/RuneApi.h"

#include "game/core/define/Api.h"
#include "game/net/Server.h"
#include "game/net/records/Runes.h"

ApiCall<CorvaneServer::RuneGetUserRuneListResponse> RuneApi::GetUserRuneList() const {
  return Server().Post(Define::Api::RuneAction::GetUserRuneList);
}

ApiCall<CorvaneServer::RuneGetRuneByMoukoResponse> RuneApi::GetRuneByMouko(
    const CorvaneServer::RuneGetRuneByMoukoRequest& request) const {
  return Server().Post(Define::Api::RuneAction::GetRuneByMouko, request);
}

ApiCall<CorvaneServer::RuneGetRuneByUserRuneIdResponse> RuneApi::GetRuneByUserRuneId(
    const CorvaneServer::RuneGetRuneByUserRuneIdRequest& request) const {
  return Server().Post(Define::Api::RuneAction::GetRuneByUserRuneId, request);
}

ApiCall<CorvaneServer::RuneGetExchangeInfoResponse> RuneApi::GetExchangeInfo() const {
  return Server().Post(Define::Api::RuneAction::GetExchangeInfo);
}

// The answer carries no record, so a caller that wants the runes left over has to fetch the list
// again.
ApiCall<> RuneApi::Exchange(const CorvaneServer::RuneExchangeRequest& request) const {
  return Server().Post(Define::Api::RuneAction::Exchange, request);
}
