/*
 * A row of the article list, which adds to the topic row an icon chosen by kind.
 */
#pragma once
#include "game/net/records/fwd.h"
#include "game/services/topic/TopicCellView.h"

class InformationCellView : public TopicCellView {
public:
  void SetData(const CorvaneServer::InformationResponse& information);

private:
  std::vector<engine::Ref<engine::SceneObject>> _iconObjects;  // by InformationIconKind, which begins at 1
  FIELDS_ON(TopicCellView, _iconObjects)
};
