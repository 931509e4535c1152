#include "tools/week/Wardrobe.h"

#include <algorithm>
#include <map>

#include "game/core/define/Api.h"
#include "game/core/define/Deck.h"
#include "game/net/records/Cards.h"
#include "game/net/records/Runes.h"
#include "server/core/player/Cards.h"
#include "server/core/player/Inventory.h"
#include "server/core/player/Runes.h"
#include "server/core/tables/CardRow.h"
#include "server/core/tables/Skill.h"
#include "tools/week/LocalServer.h"

using namespace server;
namespace CardPaths = Define::Api::CardAction;

namespace {

constexpr int ExperiencePerBell = 5;

const CardRow& RowOf(Call& look, const OwnedCard& card) { return look.Catalogue.Get<CardRow>(card.CardId); }

int TopExperienceOf(Call& look, const OwnedCard& card) {
  return CardLevels.StartOf(RowOf(look, card).TopLevel(look.Catalogue, card.LimitBreaks));
}

int ValueOf(Call& look, const Thing& sweet) { return look.Catalogue.Get<ThingRow>(sweet.Key()).Value; }

// The large ones first.
std::vector<Thing> SweetsOf(Call& look) {
  std::vector<Thing> sweets = ThingsOfKind(look.Catalogue, ThingKind::Sweet);
  for (Thing& sweet : sweets) sweet.Amount = Owned(look, sweet);
  std::ranges::sort(sweets, std::greater(), [&](const Thing& sweet) { return ValueOf(look, sweet); });
  return sweets;
}

}  // namespace

void Wardrobe::DressUp() {
  const std::vector<int> strongest = ChooseCards(0);
  for (int number : {1, Define::Deck::DefenseDeckNumber}) SaveDeckWith(number, strongest);
  WearRunes(strongest);
  // Who would be stronger with as much experience gets it first: a rare dress that she has drawn today.
  const std::vector<int> favourites = ChooseCards(BestExperience());
  BreakLimits(favourites);
  RaiseLevels(favourites);
  RaiseSkills(favourites);
  // What those can't use goes to the others of the deck, and into the runes.
  RaiseLevels(strongest);
  RaiseLevels(SubCards());
  PolishRunes(strongest);
}

// The four strongest of different characters, if each had at least so much experience.
std::vector<int> Wardrobe::ChooseCards(int experience) {
  namespace Weight = Define::Deck::DeckPowerCoefficient;
  Call look = _server.Look();
  std::multimap<int, const OwnedCard*, std::greater<>> byPower;
  for (const OwnedCard& card : look.Mine<CardBox>().Cards) {
    int level = CardLevels.LevelAt(std::min(std::max(card.Experience, experience), TopExperienceOf(look, card)));
    auto values = RowOf(look, card).ParameterAt(look.Catalogue, level);
    byPower.emplace(values.Mhp + values.Atk * Weight::Atk + values.Def * Weight::Def, &card);
  }
  std::map<CharacterKind, int> chosen;
  std::vector<int> cards;
  for (auto [power, card] : byPower) {
    if (cards.size() < Deck::Units && chosen.emplace(RowOf(look, *card).Character, card->Id).second)
      cards.push_back(card->Id);
  }
  return cards;
}

int Wardrobe::BestExperience() {
  Call look = _server.Look();
  return std::ranges::max(look.Mine<CardBox>().Cards, {}, &OwnedCard::Experience).Experience;
}

std::vector<int> Wardrobe::SubCards() {
  Call look = _server.Look();
  const Deck deck = DeckOf(look, 1);
  const std::vector<int> mains = deck.MainCards();
  std::vector<int> subs;
  for (int card : deck.Cards) {
    if (card != 0 && std::ranges::count(mains, card) == 0) subs.push_back(card);
  }
  return subs;
}

void Wardrobe::SaveDeckWith(int number, const std::vector<int>& mainCards) {
  DeckGetRecommendedDeckRequest wish{.DeckNumber = number};
  for (int card : mainCards) {
    auto& unit = wish.DeckUnitList.emplace_back().Edit();
    unit.UnitNumber = static_cast<int>(wish.DeckUnitList.size());
    unit.DeckUnitSlotList = {Rec<DeckUnitSlotItemRequest>::New({Deck::MainSlot, card})};
  }
  auto answer = _server.Post(Define::Api::DeckAction::GetRecommendedDeck, wish);
  DeckSaveRequest save{.DeckNumber = number};
  for (const auto& unit : answer.DeckGetRecommendedDeckResponse->Deck->UnitList) {
    auto& units = save.DeckUnitList.emplace_back().Edit();
    units.UnitNumber = unit->UnitNumber;
    for (const auto& slot : unit->CardList) {
      units.DeckUnitSlotList.push_back(
          Rec<DeckUnitSlotItemRequest>::New({slot->UnitSlotNumber, slot->Card->UserCardId}));
    }
  }
  _server.Post(Define::Api::DeckAction::Save, save);
}

void Wardrobe::PrepareRaidDeck() { SaveDeckWith(Define::Deck::TeamRaidDeckNumber, {}); }

// The rarest that nobody wears, for who has none or a more common one.
void Wardrobe::WearRunes(const std::vector<int>& cards) {
  for (int card : cards) {
    Call look = _server.Look();
    const OwnedRune* worn = look.Mine<RuneBox>().Find(look.Mine<CardBox>().Get(card).UserRuneId);
    const OwnedRune* best = worn;
    for (const OwnedRune& rune : look.Mine<RuneBox>().Runes) {
      if (WearerOf(look, rune.Id)) continue;
      if (!best || RarityOfRune(rune.RuneId) > RarityOfRune(best->RuneId)) best = &rune;
    }
    if (best != worn) _server.Post(CardPaths::EquipRune, CardEquipRuneRequest{card, best->Id});
  }
}

void Wardrobe::PolishRunes(const std::vector<int>& cards) {
  for (int card : cards) {
    while (true) {
      Call look = _server.Look();
      const OwnedRune* rune = look.Mine<RuneBox>().Find(look.Mine<CardBox>().Get(card).UserRuneId);
      if (!rune || !rune->CanBePolished(look.Catalogue)) break;
      if (Owned(look, Things::Bells(1)) < 500 * static_cast<int>(RarityOfRune(rune->RuneId))) break;
      std::vector<Thing> stones = ThingsOfKind(look.Catalogue, ThingKind::Stone);
      auto stone = std::ranges::find_if(stones, [&](const Thing& one) { return Owned(look, one) > 0; });
      if (stone == stones.end()) return;
      RuneCraftEnhanceMainRequest request{rune->Id, Rec<RuneCraftConsumeItemRequest>::New({stone->Kind, stone->Id, 1})};
      if (IsRefused(_server.Post(Define::Api::RuneCraftAction::EnhanceMain, request))) break;
    }
  }
}

// Whoever is lowest gets the next sweet. One call for each dress, as the popup sends it.
void Wardrobe::RaiseLevels(const std::vector<int>& cards) {
  Call look = _server.Look();
  std::vector<Thing> sweets = SweetsOf(look);
  int bells = Owned(look, Things::Bells(1));
  std::map<int, int> experience;
  std::map<int, std::map<std::string, int>> given;
  for (int card : cards) experience[card] = look.Mine<CardBox>().Get(card).Experience;
  auto missing = [&](int card) { return TopExperienceOf(look, look.Mine<CardBox>().Get(card)) - experience[card]; };
  while (true) {
    int lowest = 0;
    for (int card : cards) {
      if (missing(card) > 0 && (lowest == 0 || experience[card] < experience[lowest])) lowest = card;
    }
    if (lowest == 0) break;
    // The largest that is not wasted on her; else the smallest that there is.
    Thing* sweet = nullptr;
    for (Thing& one : sweets) {
      if (one.Amount == 0 || ValueOf(look, one) / ExperiencePerBell > bells) continue;
      sweet = &one;
      if (ValueOf(look, one) <= missing(lowest)) break;
    }
    if (!sweet) break;
    sweet->Amount--;
    bells -= ValueOf(look, *sweet) / ExperiencePerBell;
    experience[lowest] += ValueOf(look, *sweet);
    given[lowest][sweet->Id]++;
  }
  for (const auto& [card, items] : given) {
    CardEnhanceRequest request{.UserCardId = card};
    for (const auto& [id, amount] : items) request.ItemList.push_back(Rec<CardConsumeItemRequest>::New({id, amount}));
    _server.Post(CardPaths::Enhance, request);
  }
}

// Only for who is at her highest level: with a copy, else a thread.
void Wardrobe::BreakLimits(const std::vector<int>& cards) {
  for (int id : cards) {
    while (true) {
      Call look = _server.Look();
      const CardBox& box = look.Mine<CardBox>();
      const OwnedCard& card = box.Get(id);
      const RarityKind rarity = RowOf(look, card).Rarity;
      if (card.LimitBreaks == Define::Card::ArousalMax || card.Experience < TopExperienceOf(look, card)) break;
      CardArousalRequest request{.BaseUserCardId = id};
      auto copy = std::ranges::find_if(box.Cards, [&](const OwnedCard& other) {
        return other.Id != id && other.CardId == card.CardId && other.LimitBreaks < Define::Card::ArousalMax;
      });
      if (copy != box.Cards.end() && Owned(look, Things::Bells(1)) >= 1000 * static_cast<int>(rarity)) {
        request.ConsumeUserCardIdList = {copy->Id};
      } else {
        Thing thread = Things::Of(ThingKind::Thread, rarity == RarityKind::UR ? 2 : 1);
        if (Owned(look, thread) == 0) break;
        request.ConsumeItemList = {Rec<CardConsumeItemRequest>::New({thread.Id, 1})};
      }
      if (IsRefused(_server.Post(CardPaths::Arousal, request))) break;
    }
  }
}

void Wardrobe::RaiseSkills(const std::vector<int>& cards) {
  for (int id : cards) {
    while (true) {
      Call look = _server.Look();
      const OwnedCard& card = look.Mine<CardBox>().Get(id);
      int rarity = static_cast<int>(RowOf(look, card).Rarity);
      bool isAtTop = std::ranges::min(card.SkillLevels) == Skill::TopCommandLevel;
      if (isAtTop || Owned(look, Things::Of(ThingKind::Book, 1)) < rarity ||
          Owned(look, Things::Bells(1)) < 500 * rarity)
        break;
      _server.Post(CardPaths::SkillEnhance, CardSkillEnhanceRequest{id});
    }
  }
}

int Wardrobe::DeckPower() {
  Call look = _server.Look();
  return Define::Deck::GetDeckPower(DescribeDeck(look, 1));
}

std::vector<int> Wardrobe::MainLevels() {
  Call look = _server.Look();
  std::vector<int> levels;
  for (int id : DeckOf(look, 1).MainCards()) levels.push_back(look.Mine<CardBox>().Get(id).Level());
  std::ranges::sort(levels, std::greater());
  return levels;
}

bool Wardrobe::CanGrow() {
  Call look = _server.Look();
  auto isBelowTop = [&](int id) {
    const OwnedCard& card = look.Mine<CardBox>().Get(id);
    return card.Experience < TopExperienceOf(look, card);
  };
  auto hasSkillBelowTop = [&](int id) {
    return std::ranges::min(look.Mine<CardBox>().Get(id).SkillLevels) < Skill::TopCommandLevel;
  };
  auto hasRoughRune = [&](int id) {
    const OwnedRune* rune = look.Mine<RuneBox>().Find(look.Mine<CardBox>().Get(id).UserRuneId);
    return rune && rune->CanBePolished(look.Catalogue);
  };
  const Deck deck = DeckOf(look, 1);
  return std::ranges::any_of(deck.MainCards(), hasSkillBelowTop) ||
         std::ranges::any_of(deck.MainCards(), hasRoughRune) ||
         std::ranges::any_of(deck.Cards, [&](int id) { return id != 0 && isBelowTop(id); });
}
