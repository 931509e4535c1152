/*
 * Builds decks from the whole card catalogue by ranking every card against the enemies the
 * encounter has this week. For each rarity cap and role, BestCardFor picks one card with the help
 * of AdvantageOf, and OwnsCard then tells whether the caller has it. Ownership plays no part in
 * the choice.
 */
#include "server/quest/RecommendedDecks.h"

#include <algorithm>

#include "server/battle/Encounter.h"
#include "server/battle/combat/Damage.h"
#include "server/core/Call.h"
#include "server/core/player/Cards.h"
#include "server/core/tables/CardRow.h"
#include "server/core/tables/CharacterRow.h"

namespace server {

namespace {

// An enemy counts by its HP.
int64_t AdvantageOf(ElementKind element, const std::vector<std::vector<Enemy>>& waves) {
  int64_t advantage = 0;
  for (const std::vector<Enemy>& wave : waves) {
    for (const Enemy& enemy : wave) {
      // Adds the HP of enemies the element beats and takes off that of enemies it is weak against:
      // 1000 beaten and 400 feared give 600. Summed in 64 bits, since a sum of int values may not
      // fit in an int.
      advantage +=
          int64_t{enemy.Parameter.Mhp} * (Beats(element, enemy.Element) - IsWeakAgainst(element, enemy.Element));
    }
  }
  return advantage;
}

const CardRow& BestCardFor(const Catalogue& catalogue, CardRoleKind role, RarityKind rarest,
                           const std::vector<std::vector<Enemy>>& waves) {
  return *std::ranges::max_element(catalogue.All<CardRow>(), {}, [&](const CardRow& card) {
    const CharacterRow& character = catalogue.Get<CharacterRow>(card.Character);
    // Compared from left to right: a card of the right role within the cap outranks all others,
    // then advantage decides, then rarity. Of equal cards the first in the table wins.
    return std::tuple(character.Role == role && card.Rarity <= rarest, AdvantageOf(character.Element, waves),
                      card.Rarity);
  });
}

}  // namespace

std::vector<Rec<QuestSelectorRecommendDeckResponse>> RecommendDecks(Call& call, const Encounter& encounter) {
  const std::vector<std::vector<Enemy>> waves = encounter.Enemies(call.Catalogue, call.Calendar.Week);
  std::vector<Rec<QuestSelectorRecommendDeckResponse>> decks;
  for (RarityKind rarest : {RarityKind::UR, RarityKind::SR, RarityKind::R}) {
    auto& units = decks.emplace_back().Edit().RecommendUnit;
    for (CardRoleKind role : {CardRoleKind::Attack, CardRoleKind::Support, CardRoleKind::Defense, CardRoleKind::Hp}) {
      int cardId = BestCardFor(call.Catalogue, role, rarest, waves).Id;
      units.push_back(Rec<QuestSelectorRecommendDeckUnitResponse>::New(
          {static_cast<int>(units.size()) + 1, DescribeCard(call.Catalogue, NewCard(call.Catalogue, cardId)),
           OwnsCard(call, cardId)}));
    }
  }
  return decks;
}

bool OwnsCard(Call& call, int cardId) {
  return std::ranges::count(call.Mine<CardBox>().Cards, cardId, &OwnedCard::CardId) > 0;
}

}  // namespace server
