/*
 * Passes the event's requests on to the api and puts each answer into the NymphEventData of the
 * root window. The call is returned as well, so the caller still has it to work with.
 */
#include "game/event/nymph/NymphEventController.h"

#include "game/event/nymph/NymphEventData.h"
#include "game/framework/window/WindowBase.h"

REGISTER(NymphEventController);
REGISTER(NymphEventData);

ApiCall<CorvaneServer::NymphEventTopResponse> NymphEventController::GetNymphEventTop() {
  // The data is looked up when the answer arrives, not when the request is sent, so the root
  // window must hold it by then.
  return _nymphEventApi.GetNymphEventTop().OnAnswer(
      *this, [this](const auto& top) { RootWindow->GetData<NymphEventData>()->TopResponse.SetForced(top); });
}

ApiCall<CorvaneServer::NymphEventGetRankingListResponse> NymphEventController::GetRankingList() {
  return _nymphEventApi.GetRankingList().OnAnswer(
      *this, [this](const auto& list) { RootWindow->GetData<NymphEventData>()->RankingList.SetForced(list); });
}

ApiCall<CorvaneServer::NymphEventGetRankRewardListResponse> NymphEventController::GetRankingRewardList() {
  return _nymphEventApi.GetRankingRewardList().OnAnswer(
      *this, [this](const auto& list) { RootWindow->GetData<NymphEventData>()->RankingRewardList.SetForced(list); });
}
