#pragma once
#include "game/card/filter/IFilterableScroller.h"
#include "game/card/grid/CardCellGridScrollerBase.h"

class RoomController;
class RoomData;

// Every card that the player has ever had. A tap puts it on, or takes off the one that she wears.
class RoomCardSelectGridScroller : public CardCellGridScrollerBase, public IFilterableScroller<CardCellData> {
public:
  void OnInitialization() override;
  void OnShow() override { ApplyAllFilter(); }
  // She takes off a card that leaves the list.
  void ApplyAllFilter() override;
  void CellViewSelected(const engine::Ref<CardThumbnailColumnCellBase>& cell) override;

private:
  CardCellDataList LoadData() const;
  // False when she wears none of the list.
  bool MarkWornCard();

  engine::Ref<RoomData> _data;
  engine::Ref<RoomController> _controller;

  FIELDS_ON(CardCellGridScrollerBase)
};
