#pragma once
#include "game/card/deck/fwd.h"
#include "game/card/grid/CardThumbnailColumnCellBase.h"

// A card in the grid of the unit's popup; one that cannot be set says why. A long tap opens its details.
class UnitCardThumbnailColumnCell : public CardThumbnailColumnCellBase {
public:
  void OnInitialization() override;
  void SetData(int dataIndex, const CardCellData& cellData) override;
  void RefreshCellView() override;

private:
  engine::Ref<SpecialEffectCardIcon> _specialEffectIcon;
  FIELDS_ON(CardThumbnailColumnCellBase, _specialEffectIcon)
};
