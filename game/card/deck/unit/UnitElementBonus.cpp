/*
 * Switches a bonus mark between its empty look and an element picture with an up icon.
 */
#include "game/card/deck/unit/UnitElementBonus.h"

#include "engine/ui/Image.h"
#include "game/net/records/Kinds.h"

REGISTER(UnitElementBonus);

void UnitElementBonus::SetBonus(CorvaneServer::ElementKind element) {
  // Element value 1 takes sprite 0. Value 0 wraps round to the largest size_t, so the same bound
  // test turns it away.
  size_t index = static_cast<size_t>(element) - 1;
  if (index < _elementSprites.size()) _elementIcon->SetSprite(_elementSprites[index]);
  ShowBonus(index < _elementSprites.size());
}

void UnitElementBonus::ShowBonus(bool isEarned) {
  _empty->SetActive(!isEarned);
  _elementIcon->SceneObject()->SetActive(isEarned);
  _upIcon->SetActive(isEarned);
}
