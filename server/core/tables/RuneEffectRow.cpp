#include "server/core/tables/RuneEffectRow.h"

#include "game/core/define/Card.h"
#include "server/core/Catalogue.h"
#include "server/core/Refusal.h"

namespace server {

namespace {

const Table<RuneEffectRow> runeEffectTable("core/rune_effects");

}  // namespace

bool RuneEffectRow::GivesElement() const { return ValueKind == Define::Card::RuneValueKindString::Element; }

void RuneEffectRow::Check(const Catalogue&) const {
  Require(Define::Card::GetParameterSortOrder(EffectKind()) == Id, "the client has no such effect at this place");
}

}  // namespace server
