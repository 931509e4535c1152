/*
 * Ties a card grid to one side of the storage, with its count and filters, and remembers a scroll
 * position across a reload. SavePosition has to run before the lists change and JumpLastPosition
 * after.
 */
#include "game/card/storage/CardContainerThumbnailPanel.h"

#include "game/card/filter/CardFilter.h"
#include "game/card/storage/CardContainerThumbnailGridScroller.h"
#include "game/widgets/list/CorvaneEnhancedScroller.h"

REGISTER(CardContainerThumbnailPanel);

void CardContainerThumbnailPanel::OnInitialization() {
  InitializeAllFilters(Define::PlayerPrefs::Sort::CardSortKind::CardList);
  SetParentAndRootAndInitializationUis(*this, {_countPanel});
}

void CardContainerThumbnailPanel::OnShow() { _countPanel->Show(); }

// Hiding the grid also clears the ticks of its side, through the scroller's OnHide.
void CardContainerThumbnailPanel::OnHide() { CardGrid->Hide(); }

void CardContainerThumbnailPanel::SetSide(bool isInContainer) {
  using enum CardFilterPopup::OtherComponentKind;
  if (isInContainer) _cardFilter->SetOtherFilters({Protected, WithRune});
  engine::As<CardContainerThumbnailGridScroller>(CardGrid)->SetSide(isInContainer);
}

void CardContainerThumbnailPanel::SavePosition() { _lastPosition = CardGrid->Scroller->ScrollPosition(); }

void CardContainerThumbnailPanel::JumpLastPosition() {
  // The new list may be shorter: a saved 900 in a grid that now scrolls to 600 becomes 600.
  CardGrid->Scroller->SetScrollPosition(std::min(_lastPosition, CardGrid->Scroller->ScrollSize()));
}
