/*
 * Offers the other decks of one kind as toggles and reports the number of the chosen one. OnShow
 * deals the decks out to the toggles, a toggle's handler notes its number, and Execute sends that
 * number and closes. The copying itself is left to the listener.
 */
#include "game/card/deck/DeckCopyPopup.h"

#include "engine/text/Label.h"
#include "game/card/deck/DeckData.h"
#include "game/card/deck/DeckQuery.h"
#include "game/card/deck/IDeckWindow.h"
#include "game/framework/window/WindowBase.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/button/ToggleButton.h"

REGISTER(DeckCopyPopup);

void DeckCopyPopup::OnInitialization() {
  _executeButton->Initialization();
  _executeButton->OnEnabledClickAsObservable().Subscribe(*this, [this] { Execute(); });
  // The handlers keep references into _toggleList, so it must not be resized afterwards. They read
  // MyDeckNumber when a toggle changes, which lets each OnShow assign new decks without
  // subscribing again.
  for (CopyDeckToggleHolder& holder : _toggleList) {
    holder.Body->Initialization();
    holder.Body->OnChangedSelectedAsObservable().Subscribe(
        *this, [this, &holder] { _selectedDeckNumber = holder.MyDeckNumber; });
  }
}

DeckCopyPopup& DeckCopyPopup::SetDeckKind(std::optional<CorvaneServer::DeckKind> kind) {
  _deckKind = kind;
  return *this;
}

DeckCopyPopup& DeckCopyPopup::SetBaseDeckData(const DeckRecord& deck) {
  _baseDeck = deck;
  return *this;
}

DeckCopyPopup& DeckCopyPopup::SetHeader(const std::string& header) {
  _headerText->SetText(header);
  return *this;
}

DeckCopyPopup& DeckCopyPopup::SetDeckList(const DeckRecords& deckList) {
  _deckList = deckList;
  return *this;
}

// Keeps the order of the list and leaves out the deck being edited. With decks 1, 2 and 3 of one
// kind and base deck 2, it gives 1 and 3. The front deck is read only inside the loop, so an empty
// list does no harm.
DeckRecords DeckCopyPopup::Originals() const {
  DeckRecords originals;
  for (const DeckRecord& deck : _deckList) {
    bool isOfKind = deck->DeckKind == _deckKind.value_or(_deckList.front()->DeckKind);
    if (isOfKind && deck->DeckNumber != _baseDeck->DeckNumber) originals.push_back(deck);
  }
  return originals;
}

void DeckCopyPopup::OnShow() {
  DeckRecords originals = Originals();
  for (size_t i = 0; CopyDeckToggleHolder & holder : _toggleList) {
    // Toggles left over get an absent deck and are hidden: with five toggles and three originals,
    // the last two disappear.
    DeckRecord deck = i < originals.size() ? originals[i++] : DeckRecord();
    holder.MyDeckNumber = deck->DeckNumber;
    holder.DeckNameText->SetText(DeckQuery::NumberedName(deck));
    holder.Body->SetState(ToggleButtonState::Default);
    holder.Body->SetVisible(deck.Has());
  }
  // Cleared after the toggles are reset, so that no number noted during the resets or an earlier
  // showing remains.
  _selectedDeckNumber = 0;
  _executeButton->Show();
  _currentDeckText->SetText(_baseDeck->DeckName.empty() ? DeckQuery::NumberedName(_baseDeck) : _baseDeck->DeckName);

  bool isDefense = engine::As<IDeckWindow>(RootWindow)->DeckData()->IsSabbathDefenseDeck;
  _attackDeckInfo->SetActive(!isDefense);
  _defenseDeckInfo->SetActive(isDefense);
}

// Without a choice the popup just closes and listeners hear nothing.
void DeckCopyPopup::Execute() {
  if (_selectedDeckNumber != 0) _onExecuteCopyDeckSubject.Next(_selectedDeckNumber);
  Hide();
}
