/*
 * Declares the tower event's four requests; three answer with a typed record, the change of
 * difficulty with none.
 */
#pragma once
#include "game/net/ApiBase.h"

class TowerEventApi : public ApiBase {
public:
  ApiCall<CorvaneServer::TowerTopResponse> GetTowerEventTop() const;
  ApiCall<CorvaneServer::TowerGetCaptureInfoResponse> GetCaptureInfo() const;
  ApiCall<CorvaneServer::TowerGetFirstRewardResponse> GetFirstRewardList() const;
  ApiCall<> ChangeDifficultyKind(const CorvaneServer::TowerChangeDifficultyKindRequest& request) const;
};
