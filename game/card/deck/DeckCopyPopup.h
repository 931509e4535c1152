/*
 * Declares the popup that lets the player pick a deck to copy from. The caller fills it through
 * the chained setters and then shows it, since the list, the kind and the base deck are read in
 * OnShow; the choice comes back through OnExecuteCopyDeck.
 */
#pragma once
#include "game/card/deck/fwd.h"
#include "game/framework/popup/PopUp.h"
#include "game/net/records/Decks.h"

// Asks which deck is to be copied into the one that is edited.
class DeckCopyPopup : public PopUp {
public:
  struct CopyDeckToggleHolder {
    engine::Ref<ToggleButton> Body;
    engine::Ref<engine::TextGraphic> DeckNameText;
    // Not among the fields below, as OnShow sets it for each showing.
    int MyDeckNumber = 0;
    FIELDS(Body, DeckNameText)
  };

  void OnInitialization() override;
  void OnShow() override;

  // Without one, that of the list's first deck.
  DeckCopyPopup& SetDeckKind(std::optional<CorvaneServer::DeckKind> kind);
  // The deck that receives the copy; it is never offered as an original.
  DeckCopyPopup& SetBaseDeckData(const DeckRecord& deck);
  DeckCopyPopup& SetHeader(const std::string& header);
  DeckCopyPopup& SetDeckList(const DeckRecords& deckList);
  // Carries a deck number, never 0.
  engine::Stream<int> OnExecuteCopyDeck() const { return _onExecuteCopyDeckSubject; }

private:
  DeckRecords Originals() const;
  void Execute();

  engine::Ref<engine::TextGraphic> _headerText, _currentDeckText;
  engine::Ref<SimpleButton> _executeButton;
  std::vector<CopyDeckToggleHolder> _toggleList;
  engine::Ref<engine::SceneObject> _attackDeckInfo, _defenseDeckInfo;

  engine::Subject<int> _onExecuteCopyDeckSubject;
  std::optional<CorvaneServer::DeckKind> _deckKind;
  DeckRecord _baseDeck;
  DeckRecords _deckList;
  int _selectedDeckNumber = 0;  // 0: none
  FIELDS_ON(PopUp, _headerText, _currentDeckText, _executeButton, _toggleList, _attackDeckInfo, _defenseDeckInfo)
};
