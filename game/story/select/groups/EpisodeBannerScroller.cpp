#include "game/story/select/groups/EpisodeBannerScroller.h"

REGISTER(EpisodeBannerScroller);

void EpisodeBannerScroller::SetEventData(const CorvaneServer::EpisodeGetBannerListResponse& list) {
  const std::vector<Record>& banners = list.BannerList;
  if (banners.empty()) return;
  // Each kind of story numbers its own groups: of several with the wanted id, that of the wanted kind is meant.
  auto hasKind = [this](const Record& banner) { return banner->StoryKind == Data().SelectedStoryKind; };
  bool kindDecides = std::ranges::any_of(banners, [&](const Record& banner) {
    return hasKind(banner) && banner->EpisodeGroupId == Data().SelectedGroupId;
  });
  auto groupIdOf = [&](const Record& banner) { return kindDecides && !hasKind(banner) ? "" : banner->EpisodeGroupId; };
  SetRows(banners, Data().Preselect(banners, groupIdOf, [](const Record&) { return true; }));
}

void EpisodeBannerScroller::Select(const Record& banner) {
  Data().SelectedStoryKind = banner->StoryKind;
  Data().SelectedEvent.Set(banner);
}
