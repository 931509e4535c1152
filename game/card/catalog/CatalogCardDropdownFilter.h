#pragma once
#include "game/card/filter/IFilter.h"
#include "game/card/filter/SortFilterBase.h"
#include "game/card/fwd.h"

// The seven orders of the catalog. It stores its choice apart: the other lists mean other orders by these numbers.
class CatalogCardDropdownFilter : public SortFilterBase, public IFilter<CardCellDataList> {
public:
  enum class CatalogCardSortKind {
    Card,
    DescendingMhp,
    DescendingAtk,
    DescendingDef,
    DescendingAgi,
    DescendingAcc,
    DescendingRes
  };

  int SortValue() const override;
  void SetSortValue(int value) override;
  engine::Stream<> FilterChangedAsObservable() const override { return _filterChanged; }
  CardCellDataList Execute(const CardCellDataList& data) override {
    return Sort(data, static_cast<CatalogCardSortKind>(TakeChoice()));
  }
  // Of equal ones the rarer first, then by card id.
  static CardCellDataList Sort(CardCellDataList cells, CatalogCardSortKind kind);

protected:
  std::vector<std::string> OptionLabels() const override;
  FIELDS_ON(SortFilterBase)
};
