#pragma once
#include "game/net/records/fwd.h"

class UserEpisodeReleaseData {
public:
  // Hands released episodes to the notices.
  void Update(const engine::Rec<CorvaneServer::CommonEpisodeResponse>& episode);
};
