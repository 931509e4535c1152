#include "game/data/UserEpisodeReleaseData.h"

#include "game/core/LogUtility.h"
#include "game/net/records/CommonResponse.h"

void UserEpisodeReleaseData::Update(const engine::Rec<CorvaneServer::CommonEpisodeResponse>& episode) {
  for (auto& release : episode->EpisodeReleaseList) {
    LogUtility::LogWarning("the notice of a released episode comes with the story: " + release->Title, "stand-in");
  }
}
