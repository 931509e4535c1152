#pragma once
#include "game/card/grid/CardThumbnailColumnCell.h"

// A card that says when it is the profile's favourite.
class FavoriteCardThumbnailColumnCell : public CardThumbnailColumnCell {
public:
  void SetData(int dataIndex, const CardCellData& cellData) override;

private:
  engine::Ref<engine::SceneObject> _settingIcon;
  FIELDS_ON(CardThumbnailColumnCell, _settingIcon)
};
