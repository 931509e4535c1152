#pragma once
#include "game/story/select/EpisodeSelectPanelBase.h"

class EpisodeBannerScroller;

// All stories that have no panel of their own, by banners.
class EpisodeSelectExtraPanel : public EpisodeSelectPanelBase {
private:
  Parts OwnParts() const override;
  void LoadGroups() override;
  void ShowEpisodes(const CorvaneServer::EpisodeGetEpisodeListResponse& list) override;

  engine::Ref<EpisodeBannerScroller> _bannerScroller;
  FIELDS_ON(EpisodeSelectPanelBase, _bannerScroller)
};
