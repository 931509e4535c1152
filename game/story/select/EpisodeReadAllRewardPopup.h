#pragma once
#include "game/services/reward/SingleMoukoPopup.h"

// The summed reward of episodes that were marked as read at once.
class EpisodeReadAllRewardPopup : public SingleMoukoPopup {
public:
  EpisodeReadAllRewardPopup& SetReadEpisodeNum(int count);

private:
  engine::Ref<engine::TextGraphic> _readCountText;
  FIELDS_ON(SingleMoukoPopup, _readCountText)
};
