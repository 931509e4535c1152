#pragma once
#include <optional>

#include "game/framework/component/ComponentUiBase.h"
#include "game/net/records/Kinds.h"
#include "game/widgets/fwd.h"

// The rarity of a card or rune as a picture, which can be dimmed.
class RarityIcon : public ComponentUiBase {
public:
  // Another picture that goes by the rarity and is shown with the icon: a card's frame, what lies behind the figure.
  struct Layer {
    engine::Ref<engine::Image> Image;
    std::vector<engine::Ref<engine::Sprite>> Sprites;
    FIELDS(Image, Sprites)
  };

  void OnInitialization() override;
  void OnShow() override { ShowLayers(true); }
  void OnHide() override { ShowLayers(false); }

  // One without a picture of its own shows the undefined one, if there is such.
  void SetRarity(CorvaneServer::RarityKind rarityKind);
  void SetDisableState(bool isDisable);

private:
  void ShowLayers(bool isShown);

  engine::Ref<engine::Image> _image;
  std::vector<engine::Ref<engine::Sprite>> _sprites;  // from N on
  engine::Ref<engine::Sprite> _undefinedSprite;
  std::vector<Layer> _layers;
  std::optional<engine::Color> _color;  // before it was dimmed
  engine::Ref<SimpleButtonImage> _simpleButtonImage;
  FIELDS_ON(ComponentUiBase, _image, _sprites, _undefinedSprite, _layers)
};
