/*
 * Adds an icon to the topic row, for help categories; the title stays with the base class.
 */
#pragma once
#include "game/net/records/fwd.h"
#include "game/services/topic/TopicCellView.h"

class HelpCategoryCellView : public TopicCellView {
public:
  void SetData(const CorvaneServer::HelpCategoryResponse& category);

private:
  engine::Ref<ImageLoader> _iconLoader;
  FIELDS_ON(TopicCellView, _iconLoader)
};
