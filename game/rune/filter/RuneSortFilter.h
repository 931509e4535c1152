#pragma once
#include "game/card/filter/IFilter.h"
#include "game/card/filter/SortFilterBase.h"
#include "game/core/define/PlayerPrefs.h"
#include "game/rune/fwd.h"

// The five orders of the player's runes.
class RuneSortFilter : public SortFilterBase, public IFilter<RuneRecords> {
public:
  enum class RuneSortKind { Newer, Older, DescendingRarity, AscendingRarity, MainEffectParameter };

  // Which list's choice it keeps; set it before the initialisation.
  Define::PlayerPrefs::Sort::RuneSortKind SortKind{};

  int SortValue() const override;
  void SetSortValue(int value) override;
  engine::Stream<> FilterChangedAsObservable() const override { return _filterChanged; }
  RuneRecords Execute(const RuneRecords& data) override { return Sort(data, static_cast<RuneSortKind>(TakeChoice())); }

  // The server lists the newest first. Runes that are equal in all keys keep their order.
  static RuneRecords Sort(const RuneRecords& runes, RuneSortKind kind);

protected:
  std::vector<std::string> OptionLabels() const override;

  FIELDS_ON(SortFilterBase, SortKind)
};
