/*
 * Answers the AddLog action with nothing but a check: an asset name that does not start with
 * "episode--", such as "story--1", is refused.
 */
#include "game/core/define/Api.h"
#include "game/net/records/Episodes.h"
#include "server/core/Action.h"
#include "server/core/Refusal.h"

namespace server {
namespace {

// Nothing is kept of it.
void AddEpisodeLog(Call&, const CorvaneServer::EpisodeAddLogRequest& request) {
  Require(request.EpisodeAssetName.starts_with("episode--"), "that is no episode");
}

const ActionTable episodeLogActions{{Define::Api::EpisodeAction::AddLog, AddEpisodeLog}};

}  // namespace
}  // namespace server
