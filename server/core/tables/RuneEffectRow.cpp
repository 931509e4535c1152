/*
 * Loads the effects that runes can have and checks them against the client's own order and the
 * fragments.
 */
#include "server/core/tables/RuneEffectRow.h"

#include "game/core/define/Card.h"
#include "server/core/Catalogue.h"
#include "server/core/Refusal.h"
#include "server/core/tables/Thing.h"

namespace server {

namespace {

const Table<RuneEffectRow> runeEffectTable("core/rune_effects");

}  // namespace

bool RuneEffectRow::GivesElement() const { return ValueKind == Define::Card::RuneValueKindString::Element; }

void RuneEffectRow::Check(const Catalogue& catalogue) const {
  // The id is no free choice: it must equal the place that the client gives to the joined name,
  // such as "atk_ratio".
  Require(Define::Card::GetParameterSortOrder(EffectKind()) == Id, "the client has no such effect at this place");
  // Runes of players may have any of them.
  Require(ThingsOfKind(catalogue, ThingKind::Fragment).size() == catalogue.All<RuneEffectRow>().size(),
          "each rune effect has its fragment, and each fragment its effect");
}

}  // namespace server
