/*
 * Declares the screen that holds the deck panel and shows it whenever it is shown itself.
 */
#pragma once
#include "game/framework/window/ScreenBase.h"
#include "game/quest/fwd.h"

class DeckScreen : public ScreenBase {
public:
  void OnInitialization() override;
  void OnShow() override;

private:
  engine::Ref<QuestDeckViewPanel> _questDeckViewPanel;
  FIELDS_ON(ScreenBase, _questDeckViewPanel)
};
