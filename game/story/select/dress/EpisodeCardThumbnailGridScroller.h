#pragma once
#include "game/card/grid/CardThumbnailGridScrollerBase.h"
#include "game/story/select/EpisodeSelectPart.h"

// The cards of the dress stories, one of each kind, of which one is selected. Its layout makes it lazy: so the default
// choice after a reload comes before AfterFilter, which would take the first card.
class EpisodeCardThumbnailGridScroller : public EpisodeSelectPart<CardThumbnailGridScrollerBase> {
public:
  using CellFilter = engine::Ref<IFilter<CardCellDataList>>;

  std::vector<CellFilter> EpisodeFilterList;  // they run before those of the cards

  void Reload() { ApplyAllFilter(); }
  // The preselected card, which comes into view, else the first.
  void SelectDefaultCell();
  void AddEpisodeFilter(const CellFilter& filter);

  void ApplyAllFilter() override;
  void LoadData() override;
  void AfterFilter() override;
  void CellViewSelected(const engine::Ref<CardThumbnailColumnCellBase>& cell) override;

private:
  void Select(const CardCellData& entry);

  FIELDS_ON(CardThumbnailGridScrollerBase)
};
