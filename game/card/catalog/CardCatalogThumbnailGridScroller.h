#pragma once
#include "game/card/filter/IFilterableScroller.h"
#include "game/card/grid/CardCellGridScrollerBase.h"

class CardCatalogData;

// Every card of the game; those that the player lacks are grey. One is selected as long as any is shown.
class CardCatalogThumbnailGridScroller : public CardCellGridScrollerBase, public IFilterableScroller<CardCellData> {
public:
  void OnInitialization() override;
  void ApplyAllFilter() override;
  void CellViewSelected(const engine::Ref<CardThumbnailColumnCellBase>& cell) override;

private:
  CardCellDataList LoadData() const;
  void AfterFilter();
  void Select(const CardCellData& entry);

  engine::Ref<CardCatalogData> _cardCatalogData;
  FIELDS_ON(CardCellGridScrollerBase)
};
