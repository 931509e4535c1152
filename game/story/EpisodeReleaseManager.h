#pragma once
#include "game/framework/component/CorvaneSingletonBehaviour.h"
#include "game/net/records/fwd.h"

// Collects the notices of released episodes until a screen has a moment for them. Stands in until there are stories:
// it drops them.
class EpisodeReleaseManager : public CorvaneSingletonBehaviour<EpisodeReleaseManager> {
public:
  void OnCreate() override;
  void AddContents(const std::vector<engine::Rec<CorvaneServer::CommonEpisodeReleaseResponse>>& responses);
  FIELDS_ON(SingletonBehaviour)
};
