/*
 * Declares the panel that brings the catalog grid and its two filters together.
 */
#pragma once
#include "game/card/fwd.h"
#include "game/framework/component/SimplePanel.h"

class CardCatalogThumbnailGridScroller;
class CatalogCardDropdownFilter;

// The catalog's grid, which filters first and sorts second.
class CardCatalogThumbnailPanel : public SimplePanel {
public:
  void OnInitialization() override;
  void OnShow() override;

private:
  engine::Ref<CardFilter> _cardFilter;
  // It reorders cards and leaves none out, so it is added after _cardFilter.
  engine::Ref<CatalogCardDropdownFilter> _catalogDropdownFilter;
  // Gets both filters in OnInitialization.
  engine::Ref<CardCatalogThumbnailGridScroller> _cardGrid;
  FIELDS_ON(SimplePanel, _cardFilter, _catalogDropdownFilter, _cardGrid)
};
