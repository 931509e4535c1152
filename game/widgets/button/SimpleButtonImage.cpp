/*
 * Swaps the sprites of a button image by state and paces its reaction to the pointer.
 */
#include "game/widgets/button/SimpleButtonImage.h"

void SimpleButtonImage::SetDefaultPalletSprite(const engine::Ref<engine::Sprite>& sprite) {
  SetSprite(ButtonState::Default, sprite);
}

void SimpleButtonImage::SetDisabledPalletSprite(const engine::Ref<engine::Sprite>& sprite) {
  SetSprite(ButtonState::Disabled, sprite);
}

void SimpleButtonImage::SetSprite(ButtonState state, const engine::Ref<engine::Sprite>& sprite) {
  PalletOf(state).PointerSprite = sprite;
  // The pallet is switched after the sprite is stored and before painting, so the new sprite shows
  // at once.
  SwitchPallet();
  Paint();
}

engine::Stream<ButtonElementBase::PointerState> SimpleButtonImage::PointerChanges() {
  // A pointer change counts only once no other follows within the delay.
  return PointerProperty.AsStream().Debounce(_changePalletThrottleMilliSeconds);
}

REGISTER(SimpleButtonImage);
