/*
 * Gives the picture of a toggle button one pallet per state and lets code exchange their sprites.
 * The setters return the image, so calls can be chained.
 */
#pragma once
#include "game/widgets/button/ButtonElementGraphic.h"
#include "game/widgets/button/ToggleButtonElement.h"

// A picture of a toggle button.
class ToggleButtonImage : public ButtonElementImage<ToggleButtonElement> {
public:
  ToggleButtonImage& SetDefaultSprite(const engine::Ref<engine::Sprite>& sprite);
  ToggleButtonImage& SetSelectedSprite(const engine::Ref<engine::Sprite>& sprite);
  // For both disabled states.
  ToggleButtonImage& SetDisableSprite(const engine::Ref<engine::Sprite>& sprite);

private:
  ToggleButtonImage& SetSprite(ButtonState state, const engine::Ref<engine::Sprite>& sprite);
  // The indices follow ToggleButtonState, from Default at 0 to SelectedDisabled at 3.
  FIELDS_ON(ButtonElementImage, AS(_image, _graphic), AS(_defaultPallet, _pallets[0]), AS(_selectedPallet, _pallets[1]),
            AS(_defaultDisabledPallet, _pallets[2]), AS(_selectedDisabledPallet, _pallets[3]))
};
