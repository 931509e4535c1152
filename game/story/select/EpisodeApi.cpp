/*
 * Posts the request for a read episode to the server and returns the typed call.
 */
#include "game/story/select/EpisodeApi.h"

#include "game/core/define/Api.h"
#include "game/net/records/Episodes.h"

ApiCall<CorvaneServer::EpisodeReadEpisodeResponse> EpisodeApi::ReadEpisode(
    const CorvaneServer::EpisodeReadEpisodeRequest& request) const {
  return Server().Post(Define::Api::EpisodeAction::ReadEpisode, request);
}
