#pragma once
#include "game/card/core/ICardWindow.h"
#include "game/card/deck/fwd.h"

// The role of a window in which decks are edited. By default all is found among the window's own templates; README.md
// lists them.
class IDeckWindow : public ICardWindow {
public:
  virtual engine::Ref<::DeckData> DeckData();
  virtual engine::Ref<::DeckController> DeckController();
  virtual engine::Ref<::DeckPopupScreen> DeckPopupScreen();
  engine::Ref<RuneSettingPopupBase> RuneSettingPopup() override;

  // The cards that earn a bonus in the quest ahead.
  virtual std::vector<SpecialEffectRecord> SpecialEffectCardList() { return {}; }
  // Absent for a card without one.
  SpecialEffectRecord FindSpecialEffect(int cardId);
  // In a team raid, but for its demo battles: today's main cards cannot be main cards again.
  virtual bool LimitsMainCards() { return false; }
};
