/*
 * Fills the panel with a card's name, figure and rarity, or returns it to its default look when
 * there is no card.
 */
#include "game/story/select/dress/EpisodeCardDetailPanel.h"

#include "engine/text/TextGraphic.h"
#include "engine/ui/Image.h"
#include "game/net/records/Cards.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(EpisodeCardDetailPanel);

void EpisodeCardDetailPanel::SetData(const CardRecord& card) {
  if (!card.Has()) return SetDefaultUi();
  Show();
  _nameText->SetText(card->Name);
  _figure->Replace("ui--card--cutout--" + std::to_string(card->CardId));
  // Rarity 1 takes sprite 0. A rarity of 0 wraps round to a huge index, fails the check below and
  // leaves the sprite as it was.
  size_t rarity = static_cast<size_t>(card->Rarity) - 1;
  if (rarity < _raritySprites.size()) _rarityImage->SetSprite(_raritySprites[rarity]);
}
