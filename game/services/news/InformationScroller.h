#pragma once
#include "game/net/records/fwd.h"
#include "game/services/topic/TopicScroller.h"

// The titles of the articles; it asks for the chosen one.
class InformationScroller : public TopicScroller {
public:
  void SetInformationData(const std::vector<engine::Rec<CorvaneServer::InformationResponse>>& list);

private:
  void FillTopic(TopicCellView& cell, int dataIndex) override;
  void OnChosen(int dataIndex) override;

  std::vector<engine::Rec<CorvaneServer::InformationResponse>> _data;
  FIELDS_ON(TopicScroller)
};
