/*
 * Puts one of four sprites on a single image; the switch has no default, so a further rarity needs
 * a field and a case.
 */
#include "game/widgets/item/RarityImageComponent.h"

#include "engine/ui/Image.h"

void RarityImageComponent::SetRarity(CorvaneServer::RarityKind rarityKind) {
  using enum CorvaneServer::RarityKind;
  switch (rarityKind) {
    case N:
      return _rarityIcon->SetSprite(_rarityN);
    case R:
      return _rarityIcon->SetSprite(_rarityR);
    case SR:
      return _rarityIcon->SetSprite(_raritySr);
    case UR:
      return _rarityIcon->SetSprite(_rarityUr);
  }
}

REGISTER(RarityImageComponent);
