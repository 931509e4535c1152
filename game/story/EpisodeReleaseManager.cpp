#include "game/story/EpisodeReleaseManager.h"

#include "game/core/LogUtility.h"
#include "game/net/records/CommonResponse.h"

REGISTER(EpisodeReleaseManager);

void EpisodeReleaseManager::OnCreate() {
  CorvaneSingletonBehaviour::OnCreate();
  SetIsReady(true);
}

void EpisodeReleaseManager::AddContents(
    const std::vector<engine::Rec<CorvaneServer::CommonEpisodeReleaseResponse>>& responses) {
  for (auto& release : responses) {
    LogUtility::LogWarning("the notice of a released episode comes with the story: " + release->Title, "stand-in");
  }
}
