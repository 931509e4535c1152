#pragma once
#include "game/framework/component/ControllerBase.h"
#include "game/gacha/performance/GachaDirection.h"

// The lettering of a result's rarity, and its name.
class GachaRarityTextController : public ControllerBase {
public:
  struct RarityText {
    CorvaneServer::RarityKind Rarity{};
    engine::Ref<engine::SceneObject> TextGroup;
    engine::Ref<engine::Material> MaskMaterial;  // keeps the sheen within its letters
    FIELDS(Rarity, TextGroup, MaskMaterial)
  };

  void SetDirection(const GachaDirection& direction);

private:
  std::vector<RarityText> _rarityTextList;
  engine::Ref<engine::Renderer> _maskMeshRenderer;
  engine::Ref<engine::TextGraphic> _nameText;
  FIELDS_ON(ControllerBase, _rarityTextList, _maskMeshRenderer, _nameText)
};
