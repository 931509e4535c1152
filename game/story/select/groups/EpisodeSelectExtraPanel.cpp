/*
 * Feeds the banner scroller and turns the selected banner into a request for its titles. When the
 * episodes arrive, the heading is named after them.
 */
#include "game/story/select/groups/EpisodeSelectExtraPanel.h"

#include "game/story/select/episodes/EpisodeGroupHeading.h"
#include "game/story/select/groups/EpisodeBannerScroller.h"

REGISTER(EpisodeSelectExtraPanel);

ComponentUiBase::Parts EpisodeSelectExtraPanel::OwnParts() const { return {_bannerScroller}; }

void EpisodeSelectExtraPanel::LoadGroups() {
  Controller().GetBannerListResponse();
  // The story kind comes from the banner itself, as this panel has no fixed kind to send, unlike
  // the chapter and bond panels.
  EpisodeSelectData::Answers(Data().SelectedEvent).Subscribe(*this, [this](const auto& banner) {
    Controller().GetTitleListResponse(banner->EpisodeGroupId, banner->StoryKind);
  });
  EpisodeSelectData::Answers(Data().EventList).Subscribe(*this, [this](const auto& list) {
    _bannerScroller->SetEventData(*list);
  });
}

void EpisodeSelectExtraPanel::ShowEpisodes(const CorvaneServer::EpisodeGetEpisodeListResponse& list) {
  EpisodeSelectPanelBase::ShowEpisodes(list);
  _heading->NameAfterEpisode(list.EpisodeList);
}
