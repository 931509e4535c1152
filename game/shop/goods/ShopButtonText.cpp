/*
 * Sets a text together with its usual colour: the tone's colour is written into the pallet of the
 * default state, then painted.
 */
#include "game/shop/goods/ShopButtonText.h"

REGISTER(ShopButtonText);

void ShopButtonText::SetText(const std::string& text, Tone tone) {
  Graphic()->SetText(text);
  PalletOf(ButtonState::Default).DefaultColor = tone == Tone::Error    ? _errorColor
                                                : tone == Tone::Appeal ? _appealColor
                                                                       : _defaultColor;
  Paint();
}
