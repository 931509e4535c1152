#pragma once
#include "game/card/grid/CardThumbnailGridScrollerBase.h"
#include "game/card/storage/CardContainerGroupData.h"

// The cards of one side of the storage. A tap ticks one; a filter that hides it, or leaving, takes the tick off.
class CardContainerThumbnailGridScroller : public CardThumbnailGridScrollerBase {
public:
  // Once, before it is shown.
  void SetSide(bool isInContainer);

  void OnHide() override;
  void LoadData() override;
  void AfterFilter() override;
  bool IsEnableCell(const CardRecord& card) override;
  void CellViewSelected(const engine::Ref<CardThumbnailColumnCellBase>& cell) override;

private:
  CardContainerGroupData::CardContainerData& Side() const { return _data->Side(_isInContainer); }

  engine::Ref<CardContainerGroupData> _data;
  bool _isInContainer = false;
  FIELDS_ON(CardThumbnailGridScrollerBase)
};
