/*
 * Declares the panel between the choice of an opponent and the battle. Its subscription fills the
 * opponent's part, and the button runs StartBattle, which relies on CanStart.
 */
#pragma once
#include "game/arena/SabbathPart.h"
#include "game/framework/component/SimplePanel.h"
#include "game/quest/fwd.h"

// The player's decks, the opponent, and the start of the battle or of the test.
class SabbathUnitSelectPanel : public SabbathPart<SimplePanel> {
public:
  void OnInitialization() override;
  void OnShow() override;

  void SetNpcUi(CorvaneServer::SabbathUserKind kind);

private:
  void ShowOpponent(const SabbathUserRecord& opponent);
  // Says why not.
  bool CanStart();
  // A routine, since it waits for the server twice: for the saved deck and for the setup of the
  // battle.
  engine::Routine StartBattle();

  engine::Ref<QuestDeckViewPanel> _deckViewPanel;
  engine::Ref<SimpleButton> _battleStartButton;
  std::vector<engine::Ref<SabbathThumbnailCell>> _opponentDressCell;
  engine::Ref<engine::TextGraphic> _opponentLvText, _opponentNameText, _battleStartButtonText, _buttonStaminaCountText;
  // Handed to SabbathUserCellView::NameColor together with the kind of opponent.
  engine::Color _npcNameTextColor{0, 0, 0, 0};

  FIELDS_ON(SimplePanel, _deckViewPanel, _battleStartButton, _opponentDressCell, _opponentLvText, _opponentNameText,
            _battleStartButtonText, _buttonStaminaCountText, _npcNameTextColor)
};
