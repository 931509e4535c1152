/*
 * Turns cards, decks and enemies into the combatants that a battle works with. Each PartyOf
 * gathers values and skills from its own source and hands them to CombatantWith, which copies
 * them. The two for cards then let the first combatant lead, which may strengthen the whole party;
 * enemies get no leader.
 */
#include "server/battle/Combatant.h"

#include "game/card/CardParameterUtility.h"
#include "server/core/Call.h"
#include "server/core/player/Cards.h"
#include "server/core/player/Decks.h"
#include "server/core/tables/CardRow.h"
#include "server/core/tables/CharacterRow.h"
#include "server/core/tables/Enemy.h"

namespace server {

namespace {

Combatant CombatantWith(const Define::Card::Parameter& values, const std::vector<Skill>& skills) {
  Combatant combatant{
      .Mhp = values.Mhp, .Atk = values.Atk, .Def = values.Def, .Agi = values.Agi, .Acc = values.Acc, .Res = values.Res};
  // Skills are kept by row id rather than by pointer; SkillOf looks the row up again when the
  // skill is needed.
  for (const Skill& skill : skills) combatant.Skills.push_back({skill.Row->Id, skill.Slot, skill.Level});
  return combatant;
}

Combatant CombatantOf(const Catalogue& catalogue, const OwnedCard& card, const Define::Card::Parameter& values) {
  Combatant combatant = CombatantWith(values, SkillsOf(catalogue, card));
  combatant.CardId = card.CardId;
  combatant.UserCardId = card.Id;
  combatant.LimitBreaks = card.LimitBreaks;
  combatant.Element = catalogue.Get<CharacterRow>(catalogue.Get<CardRow>(card.CardId).Character).Element;
  combatant.Level = card.Level();
  return combatant;
}

// Applies the Boost effects of the leader's limit-break skill to the whole party, herself
// included. The party must not be empty. Strengthen changes values but no skills, so the loop over
// her skills stays valid.
void FollowFirst(const Catalogue& catalogue, Party& party) {
  Combatant& leader = party.front();
  leader.IsLeader = true;
  for (const CombatantSkill& skill : leader.Skills) {
    if (skill.Slot != Skill::LimitBreakSlot) continue;
    for (const SkillEffect& effect : leader.SkillOf(catalogue, skill).Effects(catalogue)) {
      if (effect.Kind == SkillEffectKind::Boost) Strengthen(party, effect.Value);
    }
  }
}

}  // namespace

Skill Combatant::SkillOf(const Catalogue& catalogue, const CombatantSkill& skill) const {
  return {&catalogue.Get<SkillRow>(skill.RowId), skill.Slot, Element, skill.Level};
}

Party PartyOf(Call& owner, const Deck& deck) {
  Party party;
  const Rec<DeckResponse> record = DescribeDeck(owner, 1, deck);
  for (const Rec<DeckUnitResponse>& unit : record->UnitList) {
    int mainCard = deck.At(unit->UnitNumber, Deck::MainSlot);
    // Units without a main card leave no gap: with units 1 and 3 filled, unit 3 becomes the second
    // combatant.
    if (mainCard == 0) continue;
    party.push_back(CombatantOf(owner.Catalogue, owner.Mine<CardBox>().Get(mainCard),
                                CardParameterUtility::GetUnitParameter(unit)));
  }
  Require(!party.empty(), "the deck has no main card");
  // If unit 1 is empty, the front of the party is a later unit, which must not be taken for the
  // leader.
  if (deck.At(1, Deck::MainSlot) != 0) FollowFirst(owner.Catalogue, party);
  return party;
}

Party PartyOf(const Catalogue& catalogue, const std::vector<OwnedCard>& cards) {
  Party party;
  for (const OwnedCard& card : cards) {
    party.push_back(
        CombatantOf(catalogue, card, catalogue.Get<CardRow>(card.CardId).ParameterAt(catalogue, card.Level())));
  }
  // FollowFirst reads the front, which an empty party does not have.
  if (!party.empty()) FollowFirst(catalogue, party);
  return party;
}

Party PartyOf(const std::vector<Enemy>& enemies) {
  Party party;
  for (const Enemy& enemy : enemies) {
    Combatant& combatant = party.emplace_back(CombatantWith(enemy.Parameter, enemy.Skills));
    combatant.EnemyType = enemy.Row->Id;
    combatant.Element = enemy.Element;
    combatant.Level = enemy.Level;
    combatant.IsBoss = enemy.Row->IsBoss;
  }
  return party;
}

void Strengthen(Party& party, int percent) {
  for (Combatant& combatant : party) {
    // The product is formed in 64 bits, as HP times percent could overflow an int. The division
    // cuts towards zero: 150 at 15 percent gains 22, and 101 at -40 loses 40. Successive calls
    // compound, so 100 raised twice by 10 gives 121.
    for (int* value : {&combatant.Mhp, &combatant.Atk}) *value += static_cast<int>(int64_t{*value} * percent / 100);
  }
}

}  // namespace server
