#pragma once
#include <optional>

#include "game/framework/component/ComponentUiBase.h"
#include "game/net/records/Kinds.h"
#include "game/widgets/fwd.h"

// The rarity of a card or rune as a picture, which can be dimmed.
class RarityIcon : public ComponentUiBase {
public:
  void OnInitialization() override;

  // One without a picture of its own shows the undefined one, if there is such.
  void SetRarity(CorvaneServer::RarityKind rarityKind);
  void SetDisableState(bool isDisable);

private:
  engine::Ref<engine::Image> _image;
  std::vector<engine::Ref<engine::Sprite>> _sprites;  // from N on
  engine::Ref<engine::Sprite> _undefinedSprite;
  std::optional<engine::Color> _color;  // before it was dimmed
  engine::Ref<SimpleButtonImage> _simpleButtonImage;
  FIELDS_ON(ComponentUiBase, _image, _sprites, _undefinedSprite)
};
