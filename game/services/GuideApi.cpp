#include "game/services/GuideApi.h"

#include "game/core/define/Api.h"
#include "game/net/records/Tutorial.h"

engine::Stream<ApiResult<>> GuideApi::GetGuideList() {
  return Server().SetForceInteraction(true).Post(Define::Api::GuideAction::GetGuideList, 15);
}

engine::Stream<ApiResult<CorvaneServer::GuideReadRequest>> GuideApi::ReadGuide(const std::string& transitionCode) {
  return Server().SetForceInteraction(true).Post(Define::Api::GuideAction::ReadGuide,
                                                 CorvaneServer::GuideReadRequest{transitionCode}, 15);
}
