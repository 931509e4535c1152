#pragma once
#include "game/framework/component/ControllerBase.h"
#include "game/story/select/EpisodeApi.h"

// Talks to the server about episodes. Every window to which an episode returns has one.
class EpisodeSelectController : public ControllerBase {
public:
  // Reports an episode as read and shows its reward. Without a reward the callback is not called either.
  void ReadEpisode(const CorvaneServer::EpisodeReadEpisodeRequest& request, engine::Callback callback = {});

private:
  engine::Routine Report(CorvaneServer::EpisodeReadEpisodeRequest request, engine::Callback callback);

  EpisodeApi _episodeApi;
  FIELDS_ON(ControllerBase)
};
