/*
 * Appends notices to lists in call.Common, in the order of the calls; the record takes the
 * transition code before the message.
 */
#include "server/core/player/Notices.h"

#include "server/core/Call.h"

namespace server {

void AnnounceUnlock(Call& call, const std::string& message, const std::string& transitionCode) {
  call.Common.UnlockedContentsList.emplace_back().Edit() = {transitionCode, message};
}

void AnnounceEpisode(Call& call, CommonEpisodeReleaseResponse release) {
  call.Common.Episode.Edit().EpisodeReleaseList.emplace_back().Edit() = std::move(release);
}

}  // namespace server
