#pragma once
#include "game/story/select/groups/EpisodeChapterCellView.h"
#include "game/story/select/groups/EpisodeGroupScroller.h"

// The chapters of the main story.
class EpisodeChapterScroller
    : public EpisodeGroupScroller<EpisodeChapterCellView, CorvaneServer::EpisodeChapterResponse> {
public:
  // Selects the preselected one, else the first that is open.
  void SetChapterData(const CorvaneServer::EpisodeGetChapterListResponse& list);

private:
  bool Admit(const Record& chapter) override;
  void Select(const Record& chapter) override;

  FIELDS_ON(RowScroller)
};
