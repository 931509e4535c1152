/*
 * Filters cards by up to four rarity toggles, read anew for each condition; with none on, all
 * rarities pass.
 */
#include "game/card/filter/RarityFilter.h"

#include "game/card/filter/FilterChoice.h"
#include "game/net/records/Cards.h"
#include "game/net/records/Kinds.h"
#include "game/widgets/button/ToggleButton.h"

REGISTER(RarityFilter);

void RarityFilter::OnInitialization() {
  for (auto& toggle : {NToggle, RToggle, SrToggle, UrToggle}) {
    // Watch uses the toggle at once, so a missing one is skipped here. CurrentCondition needs no
    // such test, as FilterChoice::Add makes it.
    if (toggle) Watch(toggle);
  }
}

void RarityFilter::OnShow() { ShowUis({NToggle, RToggle, SrToggle, UrToggle}); }

CardFilterBase::Condition RarityFilter::CurrentCondition() const {
  FilterChoice<CorvaneServer::RarityKind> rarities;
  rarities.Add(NToggle, CorvaneServer::RarityKind::N);
  rarities.Add(RToggle, CorvaneServer::RarityKind::R);
  rarities.Add(SrToggle, CorvaneServer::RarityKind::SR);
  rarities.Add(UrToggle, CorvaneServer::RarityKind::UR);
  return [rarities](const CorvaneServer::CardUserCardResponse& card) { return rarities.Allows(card.Rarity); };
}
