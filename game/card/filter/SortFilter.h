#pragma once
#include "game/card/filter/IFilter.h"
#include "game/card/filter/SortFilterBase.h"
#include "game/core/define/PlayerPrefs.h"

// The eleven orders of the player's cards.
class SortFilter : public SortFilterBase, public IFilter<CardRecords> {
public:
  enum class CardSortKind {
    Newer,
    Card,
    DescendingRarity,
    DescendingLevel,
    DescendingArousal,
    DescendingMhp,
    DescendingAtk,
    DescendingDef,
    DescendingAgi,
    DescendingAcc,
    DescendingRes
  };

  // Which list's choice it keeps; set it before the initialisation.
  Define::PlayerPrefs::Sort::CardSortKind SortKind{};

  int SortValue() const override;
  void SetSortValue(int value) override;
  engine::Stream<> FilterChangedAsObservable() const override { return _filterChanged; }
  CardRecords Execute(const CardRecords& data) override { return Sort(data, static_cast<CardSortKind>(TakeChoice())); }

  // Cards that are equal in all keys keep their order.
  static CardRecords Sort(const CardRecords& cards, CardSortKind kind);

protected:
  std::vector<std::string> OptionLabels() const override;

  FIELDS_ON(SortFilterBase, SortKind)
};
