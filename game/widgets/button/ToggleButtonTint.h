#pragma once
#include "game/widgets/button/ButtonElementGraphic.h"
#include "game/widgets/button/ToggleButtonElement.h"

// Colours a picture or text of a toggle button and leaves the rest of it to the layout, also whether it is there at
// all.
class ToggleButtonTint
    : public ButtonElementGraphic<ToggleButtonElement, engine::Graphic, ButtonElementBase::PointerPallet> {
  FIELDS_ON(ButtonElementGraphic, _graphic, AS(_defaultPallet, _pallets[0]), AS(_selectedPallet, _pallets[1]),
            AS(_defaultDisabledPallet, _pallets[2]), AS(_selectedDisabledPallet, _pallets[3]))
};
