/*
 * Stores a sprite in the pallet of a state and paints it right away only if the element is in that
 * state.
 */
#include "game/widgets/button/ToggleButtonImage.h"

ToggleButtonImage& ToggleButtonImage::SetDefaultSprite(const engine::Ref<engine::Sprite>& sprite) {
  return SetSprite(ButtonState::Default, sprite);
}

ToggleButtonImage& ToggleButtonImage::SetSelectedSprite(const engine::Ref<engine::Sprite>& sprite) {
  return SetSprite(ButtonState::Selected, sprite);
}

ToggleButtonImage& ToggleButtonImage::SetDisableSprite(const engine::Ref<engine::Sprite>& sprite) {
  // Both pallets get it, so the picture is the same whether the toggle was on or off when it was
  // disabled.
  return SetSprite(ButtonState::DefaultDisabled, sprite).SetSprite(ButtonState::SelectedDisabled, sprite);
}

ToggleButtonImage& ToggleButtonImage::SetSprite(ButtonState state, const engine::Ref<engine::Sprite>& sprite) {
  PalletOf(state).PointerSprite = sprite;
  if (State() == state) Image()->SetSprite(sprite);
  return *this;
}

REGISTER(ToggleButtonImage);
