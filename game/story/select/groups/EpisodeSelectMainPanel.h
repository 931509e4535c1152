/*
 * Adds a chapter scroller to the common episode panel and overrides its steps for loading the
 * groups and showing the episodes.
 */
#pragma once
#include "game/story/select/EpisodeSelectPanelBase.h"

class EpisodeChapterScroller;

// The main story, by chapters.
class EpisodeSelectMainPanel : public EpisodeSelectPanelBase {
private:
  Parts OwnParts() const override;
  void LoadGroups() override;
  void ShowEpisodes(const CorvaneServer::EpisodeGetEpisodeListResponse& list) override;

  engine::Ref<EpisodeChapterScroller> _chapterScroller;
  FIELDS_ON(EpisodeSelectPanelBase, _chapterScroller)
};
