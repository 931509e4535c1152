/*
 * Passes the released episodes of an answer on to the EpisodeReleaseManager, which hears nothing
 * when the list is empty.
 */
#include "game/data/UserEpisodeReleaseData.h"

#include "game/framework/Common.h"
#include "game/net/records/CommonResponse.h"
#include "game/story/release/EpisodeReleaseManager.h"

void UserEpisodeReleaseData::Update(const engine::Rec<CorvaneServer::CommonEpisodeResponse>& episode) {
  if (!episode->EpisodeReleaseList.empty()) Common::EpisodeRelease().AddContents(episode->EpisodeReleaseList);
}
