/*
 * Gives the label of a toggle button one pallet for each state.
 */
#pragma once
#include "engine/text/Label.h"
#include "game/widgets/button/ButtonElementGraphic.h"
#include "game/widgets/button/ToggleButtonElement.h"

// A label of a toggle button.
class ToggleButtonText
    : public ButtonElementGraphic<ToggleButtonElement, engine::Label, ButtonElementBase::PointerPallet> {
public:
  const engine::Ref<engine::Label>& Text() { return Graphic(); }
  // The indices match the order of ToggleButtonState, so a new state there needs a pallet here.
  FIELDS_ON(ButtonElementGraphic, AS(_text, _graphic), AS(_defaultPallet, _pallets[0]),
            AS(_selectedPallet, _pallets[1]), AS(_defaultDisabledPallet, _pallets[2]),
            AS(_selectedDisabledPallet, _pallets[3]))
};
