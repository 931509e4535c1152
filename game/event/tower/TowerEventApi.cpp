/*
 * Sends the tower event's requests, each as one post to its own action; the three reads carry no
 * request record, and answers come through the returned ApiCall.
 */
#include "game/event/tower/TowerEventApi.h"

#include "game/core/define/Api.h"
#include "game/net/records/Events.h"

ApiCall<CorvaneServer::TowerTopResponse> TowerEventApi::GetTowerEventTop() const {
  return Server().Post(Define::Api::TowerEventAction::Root);
}

ApiCall<CorvaneServer::TowerGetCaptureInfoResponse> TowerEventApi::GetCaptureInfo() const {
  return Server().Post(Define::Api::TowerEventAction::GetCaptureInfo);
}

ApiCall<CorvaneServer::TowerGetFirstRewardResponse> TowerEventApi::GetFirstRewardList() const {
  return Server().Post(Define::Api::TowerEventAction::GetFirstRewardList);
}

// The request names the quest and the wanted difficulty; the answer brings no data.
ApiCall<> TowerEventApi::ChangeDifficultyKind(const CorvaneServer::TowerChangeDifficultyKindRequest& request) const {
  return Server().Post(Define::Api::TowerEventAction::ChangeDifficultyKind, request);
}
