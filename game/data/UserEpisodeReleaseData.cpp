#include "game/data/UserEpisodeReleaseData.h"

#include "game/core/LogUtility.h"
#include "game/net/records/CommonResponse.h"

void UserEpisodeReleaseData::Update(const engine::Rec<CorvaneServer::CommonEpisodeResponse>& episode) {
  // Stand-in until the story's notices are there.
  for (auto& release : episode->EpisodeReleaseList) {
    LogUtility::Log("the notice of a released episode is still to come: " + release->Title);
  }
}
