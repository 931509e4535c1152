/*
 * Declares the scroller for the event's episodes, whose rows are counted and filled from one
 * stored list.
 */
#pragma once
#include "game/net/records/fwd.h"
#include "game/quest/QuestPart.h"
#include "game/widgets/list/RowScroller.h"

class NymphEventWindow;

// Its cells are EpisodeTitleCellViews.
class NymphEventEpisodeTitleScroller : public QuestPart<RowScroller, NymphEventWindow> {
public:
  void SetTitleData(const std::vector<engine::Rec<CorvaneServer::EpisodeEpisodeResponse>>& episodes);
  int GetNumberOfCells(engine::ListView&) override { return static_cast<int>(_episodes.size()); }

private:
  void FillCell(engine::ListCell& cell, int dataIndex) override;
  void Play(const CorvaneServer::EpisodeEpisodeResponse& episode) const;

  // Both the row count and FillCell depend on this, so a change to it needs a Refresh, as
  // SetTitleData does.
  std::vector<engine::Rec<CorvaneServer::EpisodeEpisodeResponse>> _episodes;

  FIELDS_ON(RowScroller)
};
