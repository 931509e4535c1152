// What the core can give to the situations of the world's description. The features add their shares.
#include "game/core/define/Deck.h"
#include "server/core/Call.h"
#include "server/core/Situation.h"
#include "server/core/player/Boosters.h"
#include "server/core/player/Cards.h"
#include "server/core/player/Decks.h"
#include "server/core/player/GiftBox.h"
#include "server/core/player/Inventory.h"
#include "server/core/player/Levels.h"
#include "server/core/player/Players.h"
#include "server/core/player/Progress.h"
#include "server/core/player/Runes.h"
#include "server/core/player/Stamina.h"
#include "server/core/tables/CharacterRow.h"
#include "server/core/tables/Skill.h"

namespace server {

namespace {

using Define::Card::ArousalMax;

// Of the first three chapters, but for one stage. The first and the last of a chapter are episodes, which only Normal
// has.
void ClearUpTo(Call& call, QuestDifficultyKind hardest, std::string_view except = "") {
  for (int difficulty = 1; difficulty <= static_cast<int>(hardest); difficulty++) {
    // Widens the range at both ends: Normal runs from 1 to 7, the harder ones from 2 to 6. Ids are
    // chapter, difficulty and number, so chapter 1 gives "1_1_1" to "1_1_7" and then "1_2_2" to
    // "1_2_6".
    int episodes = difficulty == 1 ? 1 : 0;
    for (int chapter = 1; chapter <= 3; chapter++) {
      for (int number = 2 - episodes; number <= 6 + episodes; number++) {
        std::string id = std::to_string(chapter) + "_" + std::to_string(difficulty) + "_" + std::to_string(number);
        // Skips what is already cleared, because "veteran" builds on "regular", which has been
        // through Normal.
        if (id != except && !HasCleared(call, QuestKind::Main, id)) MarkCleared(call, QuestKind::Main, id);
      }
    }
  }
}

void SpendStaminaDownTo(Call& call, StaminaKind kind, int rest) {
  // The last argument is what shall remain: with 50 left and a rest of 10, this spends 40.
  SpendStamina(call, kind, StaminaOf(call, kind).Stamina - rest);
}

void ReachLevel(Call& call, int level) {
  // Aims at half of level * Step past the level's start and adds just the difference, so
  // experience gained earlier is not counted twice.
  AddExperience(call, PlayerLevels.StartOf(level) + level * PlayerLevels.Step / 2 - ExperienceOf(call));
  SpendStaminaDownTo(call, StaminaKind::Quest, StaminaOf(call, StaminaKind::Quest).Max);
}

void SetAmount(Call& call, const Thing& thing) {
  // The amount is a target, not an addition: with 10 owned, 99 grants 89 more and 0 spends the 10.
  int missing = thing.Amount - Owned(call, thing);
  if (missing >= 0) {
    Grant(call, thing.WithAmount(missing));
  } else {
    Spend(call, thing.WithAmount(-missing));
  }
}

// All that is counted, but for jewels, bells and the drug.
void SetEachItem(Call& call, int amount) {
  for (const ThingRow& row : call.Catalogue.All<ThingRow>()) {
    Thing thing = row.ToThing(amount);
    // A limit above 1 marks what can be owned in numbers; money is left out by its kind.
    bool isItem = row.Limit > 1 && thing.Kind != ThingKind::Money;
    bool isLeftOut = thing.Kind == ThingKind::Jewel || thing.Kind == ThingKind::Bell || thing.Kind == ThingKind::Drug;
    if (isItem && !isLeftOut) SetAmount(call, thing);
  }
}

// FillDeck completes the chosen places, or a whole deck if none are given. The same deck is saved
// for quests, defense and team raids.
Deck UseBestDeck(Call& call, const Deck& chosen = {}) {
  Deck deck = FillDeck(call, chosen);
  for (int number : {1, Define::Deck::DefenseDeckNumber, Define::Deck::TeamRaidDeckNumber})
    SaveDeck(call, number, deck);
  return deck;
}

void TakeAllGifts(Call& call) {
  // The list is emptied before anything is granted. A thing without a place becomes a gift again
  // and then lands in the new list, not in the one being walked.
  for (const Gift& gift : std::exchange(call.Edit<GiftBox>().Gifts, {})) Grant(call, gift.Thing);
}

void BuildRegular(Call& call) {
  ReachLevel(call, 5);
  ClearUpTo(call, QuestDifficultyKind::Normal);
  constexpr size_t oldCards = 36;  // so that she owns the same whatever the world gets
  for (int draw = 0; draw < 20; draw++)
    AddCard(call, NewCard(call.Catalogue, DrawCard(call.Catalogue, call.Dice(), oldCards).Id));
  for (int id : UseBestDeck(call).MainCards()) {
    AddCardExperience(call, id, CardLevels.StartOf(30));
    AddBondExperience(call, call.Catalogue.Get<CardRow>(call.Mine<CardBox>().Get(id).CardId).Character, 150);
  }
  // The amounts are set last, so that nothing granted by the steps above changes them. The shop
  // tests count on 3000 jewels and 50000 bells.
  SetAmount(call, Things::Jewels(3000));
  SetAmount(call, Things::Bells(50000));
  SetEachItem(call, 10);
}

void GiveVeteranCards(Call& call) {
  // Returns the id and not the card, so that nothing holds on to a card while more are added to
  // the box.
  auto add = [&](int cardId, CardGrowth growth = {}) {
    return AddCard(call, NewCard(call.Catalogue, cardId, growth)).Id;
  };
  CardBox& box = call.Edit<CardBox>();
  for (const CardRow& card : call.Catalogue.All<CardRow>())
    add(card.Id, {.Level = card.TopLevel(call.Catalogue, 0) / 2});
  Deck deck;
  int unit = 0;
  for (int cardId : {104, 204, 804, 1004}) {
    // Taken before unit goes up, so the four cards of units 1 to 4 have the top skill level and
    // then 1, 2 and 3 below it.
    int skillLevel = Skill::TopCommandLevel - unit;
    deck.At(++unit, Deck::MainSlot) = add(cardId, {.Level = 80, .LimitBreaks = ArousalMax, .SkillLevel = skillLevel});
  }
  // One level short of the 80 that the cards above have.
  add(504, {.Level = 79, .LimitBreaks = ArousalMax});
  UseBestDeck(call, deck);

  box.FavoriteId = add(903);
  for (int copy = 0; copy < 3; copy++) add(1204);
  box.Get(add(303)).IsProtected = true;
  box.Get(add(1004)).WasReset = true;
  // Fills up to 150 cards, counting those already there; copies from the 121st card on go to
  // storage.
  for (size_t count = box.Cards.size(); count < 150; count++) {
    OwnedCard copy = NewCard(call.Catalogue, DrawCard(call.Catalogue, call.Dice()).Id);
    copy.IsStored = count >= 120;
    AddCard(call, copy);
  }
}

// Every kind, then more of them. The main cards wear the best for attack, and that with all elements.
void GiveVeteranRunes(Call& call) {
  std::vector<int> worn;
  for (int i = 0; call.Mine<RuneBox>().Runes.size() < 60; i++) {
    // The number runs from 1 to 10 and the rarity falls from 4 to 1 every ten runes, so i from 0
    // to 39 covers each pair once. After that it begins again at 4.
    OwnedRune rune = RollRune(call, RuneIdOf(1 + i % 10, static_cast<RarityKind>(4 - i / 10 % 4)));
    // In turn the top polish, 0 and 1.
    if (rune.CanBePolished(call.Catalogue)) rune.Polish = i % 3 == 0 ? OwnedRune::TopPolish : i % 3 - 1;
    int id = AddRune(call, rune).Id;
    // These are numbers 3, 4 and 10, all from the first ten and so of rarity 4.
    if (i == 2 || i == 3 || i == 9) worn.push_back(id);
  }
  std::vector<int> mainCards = DeckOf(call, 1).MainCards();
  // Deck 1 must be saved by now with at least three main cards, so the cards are given before the
  // runes.
  for (size_t i = 0; i < worn.size(); i++) call.Edit<CardBox>().Get(mainCards[i]).UserRuneId = worn[i];
}

// Of each category; without an end, and with days and hours left.
void SendVeteranGifts(Call& call) {
  const Thing things[] = {Things::Jewels(50), Things::Bells(5000), Things::Of(ThingKind::Sweet, 2, 3),
                          Things::Of(ThingKind::Tea, 1), Things::Of(ThingKind::Book, 1, 2)};
  const engine::TimeSpan lives[] = {GiftLife, {}, {3, 0, 0, 0}, {5, 0, 0}};
  const std::string message = call.Catalogue.Text("gift.sample");
  // Five things and four lives share no divisor, so 20 gifts pair each thing with each life. 41 go
  // round twice and begin a third time.
  for (int i = 0; i < 41; i++) SendGift(call, things[i % std::size(things)], message, lives[i % std::size(lives)]);
  for (const Thing& thing : {Things::Card(903), Things::Card(402), Things::Rune(33), Things::Rune(72)}) {
    SendGift(call, thing, message);
  }
}

void BuildVeteran(Call& call) {
  ReachLevel(call, 60);
  // Leaves stage 6 of chapter 3 open at difficulty 3, so there is still one to clear.
  ClearUpTo(call, QuestDifficultyKind::Hell, "3_3_6");
  GiveVeteranCards(call);
  GiveVeteranRunes(call);
  SendVeteranGifts(call);
  for (const CharacterRow& character : call.Catalogue.All<CharacterRow>()) {
    // Character 1 gets the top bond level and each following id one less, but not below level 1.
    AddBondExperience(call, character.Id,
                      BondLevels.StartOf(std::max(TopBondLevel + 1 - static_cast<int>(character.Id), 1)));
  }
  SetEachItem(call, 99);
  SetAmount(call, Things::Jewels(20000));
  SetAmount(call, Things::Bells(2000000));
  for (const char* kind : {ThingKind::ArenaPoint, ThingKind::TeamPoint, ThingKind::Tear}) {
    SetAmount(call, Things::Of(kind, 1, 5000));
  }
  // Comes after the jewels are set, so that SetAmount does not count the paid ones towards its
  // 20000.
  Grant(call, {Things::PaidJewels(650), Things::PaidJewels(1400)});
  for (const BoosterRow& booster : call.Catalogue.All<BoosterRow>()) RunBooster(call, booster.Id);
}

void BuildBroke(Call& call) {
  SetEachItem(call, 0);
  SetAmount(call, Things::Jewels(0));
  SetAmount(call, Things::Bells(0));
  for (StaminaKind kind : {StaminaKind::Quest, StaminaKind::Arena}) SpendStaminaDownTo(call, kind, 0);
  const CardBox& box = call.Mine<CardBox>();
  const int plainCards[] = {301, 401, 601, 701, 901, 1101};
  // The room is worked out once, before cards are added: 5 free places and 20 of 100 stored make 5
  // + 100 - 20 = 85 cards.
  for (int room = box.FreePlaces() + box.StoragePlaces - box.StoredCount(); room > 0; room--) {
    OwnedCard card = NewCard(call.Catalogue, call.Dice().OneOf(plainCards));
    // Asked anew for each card: the list fills first, and the rest goes to storage.
    card.IsStored = box.FreePlaces() == 0;
    AddCard(call, card);
  }
  for (int room = call.Mine<RuneBox>().FreePlaces(); room > 0; room--) {
    AddRune(call, {.RuneId = RuneIdOf(1 + room % 10, RarityKind::N)});
  }
  Grant(call, {Things::Card(103), Things::Rune(42)});  // without a place they become gifts
}

// A situation builds on its base, so "broke" goes through newcomer, beginner, settled and regular
// first. A change in "regular" therefore reaches all that follow it here. Those without a Build
// add nothing of their own at this point; features can add to a situation by name, as the shop
// does for "veteran".
const Situation coreSituations[] = {
    Situation({.Name = "newcomer"}),
    Situation({.Name = "beginner", .Base = "newcomer", .Build = FinishTutorial}),
    Situation({.Name = "settled", .Base = "beginner", .Build = TakeAllGifts}),
    Situation(
        {.Name = "doomed", .Base = "settled", .Build = [](Call& call) { ClearUpTo(call, QuestDifficultyKind::Hard); }}),
    Situation({.Name = "regular", .Base = "settled", .Build = BuildRegular}),
    Situation({.Name = "veteran", .Base = "regular", .Build = BuildVeteran}),
    Situation({.Name = "broke", .Base = "regular", .Build = BuildBroke}),
    Situation({.Name = "captain", .Base = "regular"}),
    Situation({.Name = "teamless", .Base = "regular"}),
    Situation({.Name = "mid_quest", .Base = "regular"}),
    Situation({.Name = "mid_arena", .Base = "regular"}),
    Situation({.Name = "results", .Base = "captain", .Time = "2030-01-07 04:30:00"}),
};

}  // namespace

}  // namespace server
