/*
 * Gives the rich text of a toggle button one pallet for each state.
 */
#pragma once
#include "engine/text/RichText.h"
#include "game/widgets/button/ButtonElementGraphic.h"
#include "game/widgets/button/ToggleButtonElement.h"

// A rich text of a toggle button.
class ToggleButtonStyledText
    : public ButtonElementGraphic<ToggleButtonElement, engine::RichText, ButtonElementBase::PointerPallet> {
public:
  const engine::Ref<engine::RichText>& Text() { return Graphic(); }
  // The order is that of ToggleButtonState: Default 0, Selected 1, DefaultDisabled 2,
  // SelectedDisabled 3.
  FIELDS_ON(ButtonElementGraphic, AS(_text, _graphic), AS(_defaultPallet, _pallets[0]),
            AS(_selectedPallet, _pallets[1]), AS(_defaultDisabledPallet, _pallets[2]),
            AS(_selectedDisabledPallet, _pallets[3]))
};
