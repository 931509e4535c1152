#pragma once
#include "game/card/filter/IFilterableScroller.h"
#include "game/card/grid/CardCellGridScrollerBase.h"

// A grid of the player's cards behind a chain of filters.
class CardThumbnailGridScrollerBase : public CardCellGridScrollerBase, public IFilterableScroller<CardRecord> {
public:
  bool UseGrayMaskOnDisabled = false;  // set it before the chain first runs

  // Runs the chain over the cards of LoadData. A card that was shown before keeps its entry as it was, old record and
  // all: after new data call LoadData first. The others get fresh entries, so set marks in AfterFilter.
  void ApplyAllFilter() override;
  // Makes CardThumbnailDataList anew from the grid's source.
  virtual void LoadData() {}
  virtual void AfterFilter() {}
  virtual bool IsEnableCell(const CardRecord&) { return true; }
  // Tells the screen again which card is selected.
  virtual void NotifySelecting() {}

  // Picks all that can be chosen.
  void SelectAll();

protected:
  // For LoadData: a fresh entry for each.
  void SetCards(const CardRecords& cards);

private:
  CardCellData NewEntry(const CardRecord& card);

  FIELDS_ON(CardCellGridScrollerBase)
};
