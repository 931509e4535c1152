#pragma once
#include "game/card/grid/CardThumbnailColumnCellBase.h"

// A card, marked while one of its episodes is unread.
class EpisodeCardThumbnailColumnCell : public CardThumbnailColumnCellBase {
public:
  void SetData(int dataIndex, const CardCellData& cellData) override;

private:
  engine::Ref<engine::SceneObject> _unreadMark;
  FIELDS_ON(CardThumbnailColumnCellBase, _unreadMark)
};
