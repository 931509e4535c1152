/*
 * Picks the picture for a card's event effect.
 */
#include "game/card/parts/SpecialEffectCardIcon.h"

#include "engine/render/Texture.h"
#include "engine/ui/Image.h"
#include "game/net/records/Cards.h"

REGISTER(SpecialEffectCardIcon);

void SpecialEffectCardIcon::SetData(const engine::Rec<CorvaneServer::CardSpecialEffectCardResponse>& effect) {
  // Kind 1 gives entry 0; kind 0 wraps to a huge index and so counts as having no picture.
  size_t index = static_cast<size_t>(effect->SpecialEffectKind) - 1;
  bool hasPicture = index < _effectIconSprite.size();
  if (hasPicture) _icon->SetSprite(_effectIconSprite[index]);
  _icon->SceneObject()->SetActive(hasPicture);
  Initialization();
  SetVisible(hasPicture);
}
