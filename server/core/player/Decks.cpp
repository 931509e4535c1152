/*
 * Stores a player's decks by number and decides which cards may stand in them. DeckRule is that
 * decision: saving checks a whole deck with it, and filling asks it card by card, so both keep to
 * the same limits. Reading a deck drops the cards that the box no longer finds, and calls for a
 * filling when that leaves no main card. Hooks let other features name hidden decks and cards that
 * may not lead.
 */
#include "server/core/player/Decks.h"

#include <algorithm>
#include <numeric>

#include "game/core/define/Deck.h"
#include "server/core/Call.h"
#include "server/core/player/Cards.h"
#include "server/core/tables/CardRow.h"

namespace server {

namespace {

constexpr int DecksOfAKind = 10;

struct DeckBox {
  std::map<std::string, Deck> Decks;  // by number
  FIELDS(Decks)
};

// CardsInDecks passes over these decks and LeaveHiddenDecks clears a card out of them. Both must
// use the same set, or a card could go away and leave its id behind in a deck that neither looked
// at.
std::set<int> HiddenDecks(Call& call) {
  std::set<int> numbers{Define::Deck::DefenseTestDeckNumber};
  OnHiddenDecks::Run(call, numbers);
  return numbers;
}

size_t PlaceInDeck(int unit, int slot) {
  Require(unit >= 1 && unit <= Deck::Units && slot >= 1 && slot <= Deck::Slots, "a deck has no such slot");
  // Cards lie unit by unit: unit 2, slot 3 is at 1 * 5 + 2 = 7.
  return (unit - 1) * Deck::Slots + slot - 1;
}

// What a deck holds so far, and so which card may still join it.
class DeckRule {
public:
  explicit DeckRule(const Catalogue& catalogue) : _catalogue(catalogue) {}

  bool Admit(const OwnedCard& card, int slot) {
    if (card.IsStored || _cardIds.contains(card.CardId)) return false;
    // The insertion is both the test and the note that this character now leads. It comes after
    // the other tests, so a refused card leaves no trace and FillDeck can go on to try the next
    // one.
    if (slot == Deck::MainSlot && !_leaders.insert(_catalogue.Get<CardRow>(card.CardId).Character).second) return false;
    _cardIds.insert(card.CardId);
    return true;
  }

  bool AdmitAll(const CardBox& box, const Deck& deck) {
    Require(deck.Cards.size() == Deck::Units * Deck::Slots, "a deck has 20 slots");
    for (size_t i = 0; i < deck.Cards.size(); i++) {
      // The remainder turns a place back into a slot: place 5 gives slot 1, the main slot of unit
      // 2. Empty slots are passed over, so gaps are allowed.
      if (deck.Cards[i] != 0 && !Admit(box.Get(deck.Cards[i]), static_cast<int>(i % Deck::Slots) + 1)) return false;
    }
    return true;
  }

private:
  const Catalogue& _catalogue;
  std::set<int> _cardIds;
  std::set<CharacterKind> _leaders;
};

// By what the deck power makes of their own values; of equal ones the older first.
std::vector<const OwnedCard*> StrongestFirst(Call& call) {
  namespace Weight = Define::Deck::DeckPowerCoefficient;
  std::multimap<int, const OwnedCard*, std::greater<>> byPower;
  // A multimap keeps equal keys in the order of insertion, so cards of equal power stay in the
  // order of the box. The pointers lead into that box, which must not change while they are in
  // use.
  for (const OwnedCard& card : call.Mine<CardBox>().Cards) {
    auto values = call.Catalogue.Get<CardRow>(card.CardId).ParameterAt(call.Catalogue, card.Level());
    int power = values.Mhp + values.Atk * Weight::Atk + values.Def * Weight::Def + values.Agi * Weight::Agi +
                values.Acc * Weight::Acc + values.Res * Weight::Res;
    byPower.emplace(power, &card);
  }
  std::vector<const OwnedCard*> cards;
  for (auto [power, card] : byPower) cards.push_back(card);
  return cards;
}

}  // namespace

int& Deck::At(int unit, int slot) { return Cards.at(PlaceInDeck(unit, slot)); }
int Deck::At(int unit, int slot) const { return Cards.at(PlaceInDeck(unit, slot)); }

std::vector<int> Deck::MainCards() const {
  std::vector<int> cards;
  for (int unit = 1; unit <= Units; unit++) {
    if (At(unit, MainSlot) != 0) cards.push_back(At(unit, MainSlot));
  }
  return cards;
}

std::vector<int> DeckNumbers(DeckKind kind) {
  if (kind == DeckKind::Sabbath) return {Define::Deck::DefenseDeckNumber, Define::Deck::DefenseTestDeckNumber};
  Require(kind == DeckKind::Default || kind == DeckKind::TeamRaid, "no such kind of deck");
  std::vector<int> numbers(DecksOfAKind);
  // Ten numbers in a row, from 1 or from the first one of the team raid.
  std::iota(numbers.begin(), numbers.end(), kind == DeckKind::TeamRaid ? Define::Deck::TeamRaidDeckNumber : 1);
  return numbers;
}

DeckKind KindOfDeck(int number) {
  // Searches the lists of DeckNumbers, so that the ranges are written down in one place only.
  for (DeckKind kind : engine::EnumValues<DeckKind>()) {
    if (std::ranges::count(DeckNumbers(kind), number) > 0) return kind;
  }
  throw Refusal::Invalid("there is no deck " + std::to_string(number));
}

Deck DeckOf(Call& call, int number) {
  // Called for its refusal alone: without it an unknown number would read as an empty deck.
  KindOfDeck(number);
  auto& decks = call.Mine<DeckBox>().Decks;
  auto found = decks.find(std::to_string(number));
  if (found == decks.end()) return {};
  // A copy is cleaned here; the stored deck keeps the lost id until it is saved again.
  Deck deck = found->second;
  // Without a lost card nothing is filled, so a deck that was saved with no main card comes back
  // as it was.
  bool hasStray = false;
  for (int& id : deck.Cards) {
    if (id == 0 || call.Mine<CardBox>().Find(id)) continue;
    id = 0;
    hasStray = true;
  }
  // A defence has somebody who fights.
  return hasStray && deck.MainCards().empty() ? FillDeck(call, deck, KindOfDeck(number)) : deck;
}

bool CanBeDeck(Call& call, const Deck& deck) { return DeckRule(call.Catalogue).AdmitAll(call.Mine<CardBox>(), deck); }

void SaveDeck(Call& call, int number, const Deck& deck) {
  Require(CanBeDeck(call, deck), "the card cannot be in this deck");
  Require(KindOfDeck(number) != DeckKind::Sabbath || !deck.MainCards().empty(), "a defence needs a main card");
  call.Edit<DeckBox>().Decks[std::to_string(number)] = deck;
}

Deck FillDeck(Call& call, Deck deck, DeckKind kind) {
  std::set<int> resting;
  OnRestingCards::Run(call, kind, resting);
  const CardBox& box = call.Mine<CardBox>();
  DeckRule rule(call.Catalogue);
  // Besides checking, this makes the rule know the cards that already stand, so none of them is
  // picked again and none of their leading characters gets a second main slot.
  Require(rule.AdmitAll(box, deck), "the card cannot be in this deck");
  std::vector<const OwnedCard*> cards = StrongestFirst(call);
  // Slots are the outer loop, so all four units get their main card before any unit gets its
  // second card.
  for (int slot = 1; slot <= Deck::Slots; slot++) {
    for (int unit = 1; unit <= Deck::Units; unit++) {
      int& place = deck.At(unit, slot);
      // A place that is taken ends the search at once. Each search starts again from the strongest
      // card, because one refused as a main card, its character leading already, may still stand
      // in slots 2 to 5.
      for (auto card = cards.begin(); place == 0 && card != cards.end(); ++card) {
        // A resting card is only kept from leading; the other slots may have it. The set holds
        // card ids, not user card ids.
        bool mayStand = slot != Deck::MainSlot || !resting.contains((*card)->CardId);
        if (mayStand && rule.Admit(**card, slot)) place = (*card)->Id;
      }
    }
  }
  return deck;
}

void ClearDecks(Call& call) { call.Edit<DeckBox>() = {}; }

void LeaveHiddenDecks(Call& call, int userCardId) {
  const std::set<int> hidden = HiddenDecks(call);
  for (auto& [number, deck] : call.Edit<DeckBox>().Decks) {
    if (hidden.contains(std::stoi(number))) std::ranges::replace(deck.Cards, userCardId, 0);
  }
}

std::set<int> CardsInDecks(Call& call) {
  std::set<int> cards;
  const std::set<int> hidden = HiddenDecks(call);
  for (auto& [number, deck] : call.Mine<DeckBox>().Decks) {
    if (!hidden.contains(std::stoi(number))) cards.insert(deck.Cards.begin(), deck.Cards.end());
  }
  // Empty slots were inserted as 0 along with the cards.
  cards.erase(0);
  return cards;
}

Rec<DeckResponse> DescribeDeck(Call& call, int number, const Deck& deck) {
  DeckKind kind = KindOfDeck(number);
  // One unit with a main card is enough to enable the deck.
  DeckResponse record{
      .DeckKind = kind, .DeckNumber = number, .DeckName = deck.Name, .IsEnabled = !deck.MainCards().empty()};
  if (deck.Name.empty()) {
    record.DeckName = kind == DeckKind::Sabbath
                          ? call.Catalogue.Text("deck.defence")
                          : Define::Deck::GetDefaultDeckName(Define::Deck::GetDisplayDeckNumber(number, kind), kind);
  }
  const CardDescriber describe(call);
  for (int unit = 1; unit <= Deck::Units; unit++) {
    DeckUnitResponse& unitRecord = record.UnitList.emplace_back().Edit();
    unitRecord.UnitNumber = unit;
    for (int slot = 1; slot <= Deck::Slots; slot++) {
      int id = deck.At(unit, slot);
      // Lost cards are not dropped here as in DeckOf, so the deck should hold only cards that are
      // in the box.
      auto card = id == 0 ? Rec<CardUserCardResponse>::New() : describe(call.Mine<CardBox>().Get(id));
      unitRecord.CardList.emplace_back().Edit() = {slot, card};
    }
  }
  return Rec<DeckResponse>::New(std::move(record));
}

}  // namespace server
