/*
 * Shows a rarity by one index that serves the icon and all its layers, and dims the icon by its
 * colour.
 */
#include "game/widgets/item/RarityIcon.h"

#include "engine/ui/Image.h"
#include "game/core/define/Ui.h"
#include "game/widgets/button/SimpleButtonImage.h"

void RarityIcon::OnInitialization() { _simpleButtonImage = SceneObject()->Get<SimpleButtonImage>(); }

void RarityIcon::SetRarity(CorvaneServer::RarityKind rarityKind) {
  // The enum value 1 takes the first sprite; 0 becomes -1 and counts as having no picture.
  int index = static_cast<int>(rarityKind) - 1;
  for (const Layer& layer : _layers) {
    // A layer with no sprite for this rarity keeps the one it has.
    if (index >= 0 && index < std::ssize(layer.Sprites)) layer.Image->SetSprite(layer.Sprites[index]);
  }
  if (index < 0 || index >= static_cast<int>(_sprites.size())) {
    if (_undefinedSprite) _image->SetSprite(_undefinedSprite);
  } else if (_simpleButtonImage) {
    // Both states get the same sprite, so a disabled button still shows the right rarity.
    _simpleButtonImage->SetDefaultPalletSprite(_sprites[index]);
    _simpleButtonImage->SetDisabledPalletSprite(_sprites[index]);
  } else {
    _image->SetSprite(_sprites[index]);
  }
}

void RarityIcon::ShowLayers(bool isShown) {
  for (const Layer& layer : _layers) layer.Image->SceneObject()->SetActive(isShown);
}

void RarityIcon::SetDisableState(bool isDisable) {
  // _color is set exactly while the icon is dimmed. Without this check a second dimming would
  // darken it again and lose the original colour.
  if (isDisable == _color.has_value()) return;
  if (isDisable) {
    _color = _image->Color();
    _image->SetColor(*_color * Define::Ui::DisabledColor);
  } else {
    _image->SetColor(*_color);
    _color.reset();
  }
}

REGISTER(RarityIcon);
