/*
 * Derived popups fill the shared scroller with cells of their own type.
 */
#pragma once
#include "game/framework/popup/PopUp.h"
#include "game/raid/TeamRaidWindow.h"

// A popup around one list.
class TeamRaidListPopupBase : public TeamRaidPart<PopUp> {
public:
  // An override has to call this one or set up the scroller itself.
  void OnInitialization() override;

protected:
  engine::Ref<TeamRaidScroller> _scroller;
  FIELDS_ON(PopUp, _scroller)
};
