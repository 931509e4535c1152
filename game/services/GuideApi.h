#pragma once
#include "game/net/ApiBase.h"

// What the player has been shown of the first-visit guides. The screen stays usable during these calls.
class GuideApi : public ApiBase {
public:
  ApiCall<CorvaneServer::GuideGetListResponse> GetGuideList();
  ApiCall<> ReadGuide(const std::string& transitionCode);
};
