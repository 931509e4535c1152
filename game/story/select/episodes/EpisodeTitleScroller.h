#pragma once
#include "game/story/select/EpisodeSelectPart.h"
#include "game/widgets/list/RowScroller.h"

// The episodes of one group. A tap starts an open one and explains a locked one; keys open some.
class EpisodeTitleScroller : public EpisodeSelectPart<RowScroller> {
public:
  void SetTitleData(const CorvaneServer::EpisodeGetEpisodeListResponse& list);
  // What opens an episode of this list.
  std::string GetPopupText(const std::string& level) const;

  int GetNumberOfCells(engine::ListView&) override { return static_cast<int>(_list.EpisodeList.size()); }

private:
  void FillCell(engine::ListCell& cell, int dataIndex) override;
  void Read(const CorvaneServer::EpisodeEpisodeResponse& episode) const;
  void ExplainLock(const CorvaneServer::EpisodeEpisodeResponse& episode) const;
  void OfferRelease(const CorvaneServer::EpisodeEpisodeResponse& episode);

  CorvaneServer::EpisodeGetEpisodeListResponse _list;
  FIELDS_ON(RowScroller)
};
