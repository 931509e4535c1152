/*
 * Sends the nymph event's requests, each a Post to its own path with no further arguments. The
 * return type of a method fixes the response its call is for, and nothing is stored here.
 */
#include "game/event/nymph/NymphEventApi.h"

#include "game/core/define/Api.h"
#include "game/net/records/Events.h"

ApiCall<CorvaneServer::NymphEventTopResponse> NymphEventApi::GetNymphEventTop() const {
  return Server().Post(Define::Api::NymphEventAction::Root);
}

ApiCall<CorvaneServer::NymphEventGetRankingListResponse> NymphEventApi::GetRankingList() const {
  return Server().Post(Define::Api::NymphEventAction::GetRankingList);
}

ApiCall<CorvaneServer::NymphEventGetRankRewardListResponse> NymphEventApi::GetRankingRewardList() const {
  return Server().Post(Define::Api::NymphEventAction::GetRankingRewardList);
}
