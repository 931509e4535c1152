/*
 * Declares a popup with one rune panel; SetData fills that panel but does not open the popup.
 */
#pragma once
#include "game/framework/popup/PopUp.h"
#include "game/rune/fwd.h"

// Any player's rune: Common::PopUp().RuneInfo(userRuneId).
class RuneInfoPopup : public PopUp {
public:
  void OnInitialization() override;
  RuneInfoPopup& SetData(const RuneRecord& rune);

private:
  engine::Ref<RuneInfoPanel> _runeInfoPanel;
  FIELDS_ON(PopUp, _runeInfoPanel)
};
