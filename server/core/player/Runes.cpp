/*
 * Rolls, stores, removes and describes the runes of a player. A rune id holds both the main effect
 * and the rarity, so table rows are found by arithmetic on it. RollRune makes a rune that is
 * nobody's yet, AddRune gives it an id and a missing sub element, and the two DescribeRune
 * overloads turn it into the client's record. Who wears a rune is stored on the card, so removal
 * and the description for an owner also go through CardBox.
 */
#include "server/core/player/Runes.h"

#include <algorithm>

#include "game/net/records/Runes.h"
#include "server/core/Call.h"
#include "server/core/player/Cards.h"
#include "server/core/tables/CardRow.h"

namespace server {

namespace {

constexpr int UnequipBellsByRarity = 1000;

// The last digit of a rune id is its rarity and the rest is the effect: rune 53 has row 5 as its
// main effect.
const RuneEffectRow& MainEffectOf(const Catalogue& catalogue, const OwnedRune& rune) {
  return catalogue.Get<RuneEffectRow>(EffectOfRune(rune.RuneId));
}

// None for a rune without such an effect.
ElementKind RollSubElement(Call& call, const OwnedRune& rune) {
  auto givesElement = [&](int effect) { return call.Catalogue.Get<RuneEffectRow>(effect).GivesElement(); };
  bool isMain = givesElement(EffectOfRune(rune.RuneId));
  // A UR main effect works for all elements, so nothing is left to the dice.
  if (isMain && RarityOfRune(rune.RuneId) == RarityKind::UR) return ElementKind::All;
  if (!isMain && std::ranges::none_of(rune.SubEffects, givesElement)) return {};
  // The cast relies on the kinds from Neutral to Dark having consecutive numbers.
  return static_cast<ElementKind>(
      call.Dice().Between(static_cast<int>(ElementKind::Neutral), static_cast<int>(ElementKind::Dark)));
}

Rec<RuneEffectResponse> DescribeEffect(const Catalogue& catalogue, const OwnedRune& rune, int effect, bool isMain) {
  const RuneEffectRow& row = catalogue.Get<RuneEffectRow>(effect);
  // A sub effect counts as N whatever the rarity of its rune, so its strength and its effect id
  // are those of an N rune.
  RarityKind rarity = isMain ? RarityOfRune(rune.RuneId) : RarityKind::N;
  // For a main effect, a row value of 4 at rarity number 3 gives 12, and Polish 2 adds 12 * 2 / 5
  // = 4, in all 16. Multiplying comes first, since 2 / 5 alone would be 0.
  int first = row.Value * static_cast<int>(rarity);
  RuneEffectResponse record{.RuneEffectId = std::to_string(RuneIdOf(effect, rarity)),
                            .Rarity = rarity,
                            .ParameterKind = row.Parameter,
                            .ValueKind = row.ValueKind,
                            .Value = first + (isMain ? first * rune.Polish / OwnedRune::TopPolish : 0),
                            .EffectKind = row.EffectKind()};
  record.ValueText = Define::Card::GetParameterString(row.Parameter) + std::string(" ");
  // An effect that gives an element shows words instead of its number. Only a main effect can be
  // UR here and names all elements; others name the element rolled for the rune, or "any element"
  // while none has been rolled.
  if (!row.GivesElement()) {
    record.ValueText += catalogue.Text("rune." + row.ValueKind, {record.Value});
  } else if (ElementKind element = rarity == RarityKind::UR ? ElementKind::All : rune.SubElement;
             element != ElementKind{}) {
    record.ValueText += catalogue.Text("element." + engine::NameOf(element));
    record.SubElementList = {element};
  } else {
    record.ValueText += catalogue.Text("rune.any_element");
  }
  return Rec<RuneEffectResponse>::New(std::move(record));
}

}  // namespace

bool OwnedRune::CanBePolished(const Catalogue& catalogue) const {
  // The text of an element effect does not show its value, so polishing would change nothing that
  // the player reads there.
  return Polish < TopPolish && !MainEffectOf(catalogue, *this).GivesElement();
}

const OwnedRune* RuneBox::Find(int userRuneId) const {
  auto found = std::ranges::find(Runes, userRuneId, &OwnedRune::Id);
  return found == Runes.end() ? nullptr : &*found;
}

const OwnedRune& RuneBox::Get(int userRuneId) const {
  const OwnedRune* rune = Find(userRuneId);
  Require(rune != nullptr, "the player has no such rune");
  return *rune;
}

// Shares the search and the refusal with the const overload. This box is not const, so neither are
// its runes, and the const may be cast off.
OwnedRune& RuneBox::Get(int userRuneId) { return const_cast<OwnedRune&>(std::as_const(*this).Get(userRuneId)); }

// Takes every effect but the main one, shuffles them and keeps the first few, so no sub effect
// repeats. Id and SubElement stay empty until AddRune.
OwnedRune RollRune(Call& call, int runeId) {
  OwnedRune rune{.RuneId = runeId};
  for (const RuneEffectRow& row : call.Catalogue.All<RuneEffectRow>()) {
    if (row.Id != EffectOfRune(runeId)) rune.SubEffects.push_back(row.Id);
  }
  call.Dice().Shuffle(rune.SubEffects);
  // The rarity's count must not exceed the number of other effects, or resize would fill up with
  // zeros, which are no rows.
  rune.SubEffects.resize(call.Catalogue.Get<RarityRow>(RarityOfRune(runeId)).RuneSubEffects);
  return rune;
}

OwnedRune AddRune(Call& call, OwnedRune rune) {
  RequireKnown(call.Catalogue, Things::Rune(rune.RuneId));
  RuneBox& box = call.Edit<RuneBox>();
  // Checked before an id is taken and before the dice are rolled.
  Require(box.FreePlaces() > 0, "no place for a rune");
  rune.Id = call.Store.NextId("rune");
  // An element that the rune brings along is kept. One without such an effect comes back from the
  // roll still empty.
  if (rune.SubElement == ElementKind{}) rune.SubElement = RollSubElement(call, rune);
  // Returned by value: a change to the result does not reach the rune in the box.
  return box.Runes.emplace_back(std::move(rune));
}

void RemoveRune(Call& call, int userRuneId) {
  RuneBox& box = call.Edit<RuneBox>();
  // Called only to refuse an id that is not in the box; erase_if would pass over it silently.
  box.Get(userRuneId);
  std::erase_if(box.Runes, [&](const OwnedRune& rune) { return rune.Id == userRuneId; });
  // Otherwise the card would go on naming a rune that is gone.
  if (const OwnedCard* wearer = WearerOf(call, userRuneId)) call.Edit<CardBox>().Get(wearer->Id).UserRuneId = 0;
}

const OwnedCard* WearerOf(Call& call, int userRuneId) {
  const std::vector<OwnedCard>& cards = call.Mine<CardBox>().Cards;
  auto found = std::ranges::find(cards, userRuneId, &OwnedCard::UserRuneId);
  // A card without a rune holds 0, so a search for 0 would find the first bare card and call it
  // the wearer.
  return userRuneId == 0 || found == cards.end() ? nullptr : &*found;
}

// Rarity number 3 costs 3000.
int UnequipCost(const OwnedRune& rune) { return UnequipBellsByRarity * static_cast<int>(RarityOfRune(rune.RuneId)); }

Rec<RuneUserRuneResponse> DescribeRune(Call& call, const OwnedRune& rune) {
  Rec<RuneUserRuneResponse> record = DescribeRune(call.Catalogue, rune);
  if (const OwnedCard* wearer = WearerOf(call, rune.Id)) {
    record.Edit().EquippedCard = CardDescriber(call).WithoutDetail(*wearer);
  }
  return record;
}

Rec<RuneUserRuneResponse> DescribeRune(const Catalogue& catalogue, const OwnedRune& rune) {
  const RuneEffectRow& main = MainEffectOf(catalogue, rune);
  RuneUserRuneResponse record{.UserRuneId = rune.Id,
                              .RuneId = std::to_string(rune.RuneId),
                              .Name = catalogue.Text("rune.name", {Define::Card::GetRuneNameString(main.EffectKind())}),
                              .Description = main.Description,
                              .Rarity = RarityOfRune(rune.RuneId),
                              .IconAssetName = IconOf(catalogue, Things::Rune(rune.RuneId)),
                              .MainEffect = DescribeEffect(catalogue, rune, main.Id, true),
                              .UnequipBellCost = UnequipCost(rune)};
  for (int effect : rune.SubEffects) record.SubEffectList.push_back(DescribeEffect(catalogue, rune, effect, false));
  return Rec<RuneUserRuneResponse>::New(std::move(record));
}

}  // namespace server
