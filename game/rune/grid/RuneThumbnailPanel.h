#pragma once
#include "game/core/define/PlayerPrefs.h"
#include "game/framework/component/SimplePanel.h"
#include "game/rune/fwd.h"

// A grid of runes with sort and filter above it, which follows the list of its window. In the exchange window it also
// counts the picks and has the two buttons.
class RuneThumbnailPanel : public SimplePanel {
public:
  void OnInitialization() override;
  void OnShow() override;

private:
  void InitializeAllFilters();
  void InitializeExchange();
  void Follow(const engine::Rec<CorvaneServer::RuneGetUserRuneListResponse>& list);
  void CountPicks();
  void OpenConfirmation();

  engine::Ref<RuneGridScroller> _scroller;  // in the panel's own layout
  engine::Ref<RuneFilter> _runeFilter;
  engine::Ref<RuneSortFilter> _runeSortFilter;
  Define::PlayerPrefs::Sort::RuneSortKind _sortKind{};
  // Why the grid is empty: the player has no runes, or none that it lists.
  engine::Ref<engine::SceneObject> _emptyText, _noMatchText;
  engine::Ref<SimpleButton> _underAllRareSelectButton, _exchangeButton;
  engine::Ref<engine::TextGraphic> _exchangeButtonText;
  engine::Ref<RuneExchangeData> _exchangeData;
  FIELDS_ON(SimplePanel, _scroller, _runeFilter, _runeSortFilter, _sortKind, _emptyText, _noMatchText,
            _underAllRareSelectButton, _exchangeButton, _exchangeButtonText)
};
