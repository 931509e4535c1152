#include "game/story/EpisodeReleaseManager.h"

#include "game/core/StandIn.h"
#include "game/net/records/CommonResponse.h"

REGISTER(EpisodeReleaseManager);

void EpisodeReleaseManager::OnCreate() {
  CorvaneSingletonBehaviour::OnCreate();
  SetIsReady(true);
}

void EpisodeReleaseManager::AddContents(
    const std::vector<engine::Rec<CorvaneServer::CommonEpisodeReleaseResponse>>& responses) {
  for (auto& release : responses) {
    StandIn("the notice of the released episode " + release->Title);
  }
}
