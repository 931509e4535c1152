/*
 * Switches on the letter groups of the result's rarity and switches off the rest, hands the
 * matching mask material to the shared renderer, and writes the name.
 */
#include "game/gacha/performance/GachaRarityTextController.h"

#include "engine/render/Renderer.h"
#include "engine/text/TextGraphic.h"

REGISTER(GachaRarityTextController);

void GachaRarityTextController::SetDirection(const GachaDirection& direction) {
  for (RarityText& text : _rarityTextList) {
    text.TextGroup->SetActive(text.Rarity == direction.Rarity);
    if (text.Rarity == direction.Rarity) _maskMeshRenderer->SetSharedMaterials({text.MaskMaterial});
  }
  _nameText->SetText(direction.Name);
}
