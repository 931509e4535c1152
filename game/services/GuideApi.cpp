/*
 * Sends the two guide requests, one for the list and one that reports a guide as read. Both set
 * forced interaction before posting, since the setting belongs to the call being built.
 */
#include "game/services/GuideApi.h"

#include "game/core/define/Api.h"
#include "game/net/records/Tutorial.h"

ApiCall<CorvaneServer::GuideGetListResponse> GuideApi::GetGuideList() {
  return Server().SetForceInteraction(true).Post(Define::Api::GuideAction::GetGuideList);
}

ApiCall<> GuideApi::ReadGuide(const std::string& transitionCode) {
  return Server().SetForceInteraction(true).Post(Define::Api::GuideAction::ReadGuide,
                                                 CorvaneServer::GuideReadRequest{transitionCode});
}
