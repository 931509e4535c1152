/*
 * Declares an API with a single request, for reading an episode.
 */
#pragma once
#include "game/net/ApiBase.h"

class EpisodeApi : public ApiBase {
public:
  ApiCall<CorvaneServer::EpisodeReadEpisodeResponse> ReadEpisode(
      const CorvaneServer::EpisodeReadEpisodeRequest& request) const;
};
