#pragma once
#include "game/net/ApiBase.h"

// The screen stays usable during these calls.
class TutorialApi : public ApiBase {
public:
  ApiCall<CorvaneServer::TutorialNextResponse> Next() const;
  // The answer to a story step holds a TutorialEpisodeResponse.
  ApiCall<> Step(int step) const;
};
