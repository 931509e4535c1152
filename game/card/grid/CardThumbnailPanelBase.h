#pragma once
#include "game/card/fwd.h"
#include "game/core/define/PlayerPrefs.h"
#include "game/framework/component/SimplePanel.h"

// A grid of cards with the filters above it. The grid is there by OnInitialization; each showing runs the chain.
class CardThumbnailPanelBase : public SimplePanel {
public:
  engine::Ref<CardThumbnailGridScrollerBase> CardGrid;  // in the panel's own layout

  using SimplePanel::Show;
  void Initialization() override;
  void Show() override;

protected:
  // Sort first, filter second.
  void InitializeAllFilters(Define::PlayerPrefs::Sort::CardSortKind sortKind);

  engine::Ref<CardFilter> _cardFilter;
  engine::Ref<SortFilter> _sortFilter;
  FIELDS_ON(SimplePanel, CardGrid, _cardFilter, _sortFilter)
};
