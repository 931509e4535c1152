/*
 * Declares the row for one reward band. Its item panel is initialized and shown by SetData, so the
 * row needs no initialization override for it.
 */
#pragma once
#include "game/arena/fwd.h"
#include "game/widgets/list/CorvaneCellViewBase.h"

// A band of scores and places, and what it earns.
class SabbathRankRewardCellView : public CorvaneCellViewBase {
public:
  void SetData(const engine::Rec<CorvaneServer::SabbathRankRewardResponse>& data);

private:
  engine::Ref<ImageLoader> _rankImageLoader;
  engine::Ref<engine::TextGraphic> _nameText, _scoreText, _rankText;
  engine::Ref<ClientMoukoListPanel> _moukoListPanel;

  FIELDS_ON(CorvaneCellViewBase, _rankImageLoader, _nameText, _scoreText, _rankText, _moukoListPanel)
};
