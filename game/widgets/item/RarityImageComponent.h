#pragma once
#include "game/framework/component/ComponentUiBase.h"
#include "game/net/records/Kinds.h"
#include "game/widgets/fwd.h"

// The rarity as a picture with a field for each.
class RarityImageComponent : public ComponentUiBase {
public:
  // The picture stays for any other value.
  void SetRarity(CorvaneServer::RarityKind rarityKind);

private:
  engine::Ref<engine::Image> _rarityIcon;
  engine::Ref<engine::Sprite> _rarityN;
  engine::Ref<engine::Sprite> _rarityR;
  engine::Ref<engine::Sprite> _raritySr;
  engine::Ref<engine::Sprite> _rarityUr;
  FIELDS_ON(ComponentUiBase, _rarityIcon, _rarityN, _rarityR, _raritySr, _rarityUr)
};
