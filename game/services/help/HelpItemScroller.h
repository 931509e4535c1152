/*
 * Adapts the topic scroller to help items; each answer replaces _data as a whole, and a row's
 * index is its place there.
 */
#pragma once
#include "game/net/records/fwd.h"
#include "game/services/topic/TopicScroller.h"

class HelpItemScroller : public TopicScroller {
public:
  void SetHelpData(const CorvaneServer::HelpGetItemListResponse& list);

private:
  void FillTopic(TopicCellView& cell, int dataIndex) override;
  void OnChosen(int dataIndex) override;

  std::vector<engine::Rec<CorvaneServer::HelpItemResponse>> _data;
  FIELDS_ON(TopicScroller)
};
