#pragma once
#include "game/story/select/groups/EpisodeBannerCellView.h"
#include "game/story/select/groups/EpisodeGroupScroller.h"

// The stories of events and other occasions. The selected story kind follows the banner.
class EpisodeBannerScroller : public EpisodeGroupScroller<EpisodeBannerCellView, CorvaneServer::EpisodeBannerResponse> {
public:
  // Selects the preselected one, else the first.
  void SetEventData(const CorvaneServer::EpisodeGetBannerListResponse& list);

private:
  void Select(const Record& banner) override;

  FIELDS_ON(RowScroller)
};
