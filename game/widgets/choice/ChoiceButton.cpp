/*
 * Puts the chosen option's text and sprite on the button and passes over either graphic that is
 * not set.
 */
#include "game/widgets/choice/ChoiceButton.h"

#include "engine/text/TextGraphic.h"
#include "game/widgets/button/SimpleButtonImage.h"

void ChoiceButton::ChangeView(const std::string& text, const engine::Ref<engine::Sprite>& sprite) {
  if (_text) _text->SetText(text);
  if (!_image || !sprite) return;
  _image->SetDefaultPalletSprite(sprite);
  _image->SetDisabledPalletSprite(sprite);
}
