/*
 * Adapts the topic scroller to help categories; row indices are places in _data, so the two must
 * be replaced together.
 */
#pragma once
#include "game/net/records/fwd.h"
#include "game/services/topic/TopicScroller.h"

class HelpCategoryScroller : public TopicScroller {
public:
  void SetCategoryData(const CorvaneServer::HelpGetCategoryListResponse& list);

private:
  void FillTopic(TopicCellView& cell, int dataIndex) override;
  void OnChosen(int dataIndex) override;

  std::vector<engine::Rec<CorvaneServer::HelpCategoryResponse>> _data;
  FIELDS_ON(TopicScroller)
};
