#pragma once
#include "game/arena/SabbathPart.h"
#include "game/framework/component/SimplePanel.h"
#include "game/quest/fwd.h"

// Edits the defence deck. A test saves it under another number, from where it comes back as an unsaved edit.
class SabbathDefenseDeckPanel : public SabbathPart<SimplePanel> {
public:
  void OnInitialization() override;
  void OnShow() override;

private:
  void TakeDeckList(const DeckListRecord& list);
  void RestoreTestedDeck(const DeckRecords& decks);
  engine::Routine StartTest();

  engine::Ref<QuestDeckViewPanel> _deckViewPanel;
  engine::Ref<SimpleButton> _testBattleButton;

  FIELDS_ON(SimplePanel, _deckViewPanel, _testBattleButton)
};
