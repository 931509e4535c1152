/*
 * Checks the level progress and the unit sums on records built by hand. Card and Unit fill in just
 * the fields the formulas need, and tables of cases go through the public functions. Hit points
 * stand for the other parameters, which take the same path through GetUnitTotal.
 */
#include "game/card/CardParameterUtility.h"

#include <gtest/gtest.h>

#include "game/net/records/Cards.h"
#include "game/net/records/Common.h"
#include "game/net/records/Decks.h"

using namespace CorvaneServer;

namespace {

// CardId is not set, so a card with 0 hit points would pass for an empty slot.
Rec<CardUserCardResponse> Card(ElementKind element, CharacterKind character, int mhp,
                               std::vector<ElementKind> subElements = {}) {
  CardUserCardResponse card;
  card.Element = element;
  card.CharacterKind = character;
  card.Mhp = mhp;
  card.SubElementList = std::move(subElements);
  return Rec<CardUserCardResponse>::New(card);
}

// Slot numbers are given explicitly, so a unit can also be built without slot 1.
Rec<DeckUnitResponse> Unit(const std::vector<std::pair<int, Rec<CardUserCardResponse>>>& slots) {
  DeckUnitResponse unit;
  for (auto& [slot, card] : slots) {
    DeckUnitCardResponse entry;
    entry.UnitSlotNumber = slot;
    entry.Card = card;
    unit.CardList.push_back(Rec<DeckUnitCardResponse>::New(entry));
  }
  return Rec<DeckUnitResponse>::New(unit);
}

// Only whether two cards share a character counts, so any two different ones would do.
constexpr CharacterKind A = CharacterKind::Iroha, B = CharacterKind::Kaori;

TEST(CardParameterUtilityTest, ExperienceInALevel) {
  struct Case {
    CommonLvResponse Level;
    const char* Percent;
  };
  // Besides the cutting, these cover a level without an experience range, which gives "0", and the
  // highest level, which gives "--" although 1 of 3 is reached.
  const Case cases[] = {
      {{.Lv = 5, .MaxLv = 9, .ExpInLv = 123, .MaxExpInLv = 1000}, "12.3"},
      {{.Lv = 5, .MaxLv = 9, .ExpInLv = 2, .MaxExpInLv = 3}, "66.6"},
      {{.Lv = 5, .MaxLv = 9, .ExpInLv = 45, .MaxExpInLv = 100}, "45"},
      {{.Lv = 5, .MaxLv = 9, .ExpInLv = 0, .MaxExpInLv = 0}, "0"},
      {{.Lv = 9, .MaxLv = 9, .ExpInLv = 1, .MaxExpInLv = 3}, "--"},
  };
  for (const Case& c : cases) {
    Rec<CardUserCardResponse> card;
    card.Edit().Lv = Rec<CommonLvResponse>::New(c.Level);
    EXPECT_EQ(CardParameterUtility::GetExpPercentInLv(card, 1), c.Percent);
  }
  // An empty record must give 0 as well.
  EXPECT_EQ(CardParameterUtility::GetExpGaugeValueInLv({}), 0);
}

TEST(CardParameterUtilityTest, SubCardsGiveAShare) {
  auto main = Card(ElementKind::Fire, A, 1000);
  struct Case {
    std::vector<Rec<CardUserCardResponse>> SubCards;
    int Share;
  };
  // The main card is Fire, A. In the second case 500 counts at 0.25 for its element, and 333 at
  // 0.3, since All fits Fire and the character matches: 224.9 is rounded up to 225. In the next
  // two, a Fire sub element earns the bonus and a Light one alone doesn't, so 500 gives 125 or
  // 100.
  const Case cases[] = {
      {{}, 0},
      {{Card(ElementKind::Fire, B, 500), Card(ElementKind::Water, A, 333, {ElementKind::All})}, 225},  // 125 + 99.9
      {{Card(ElementKind::Water, B, 500, {ElementKind::Light, ElementKind::Fire})}, 125},
      {{Card(ElementKind::Water, B, 500, {ElementKind::Light})}, 100},
      // Single precision: 0.3 × 100 lies above 30, 0.3 × 1000 does not.
      {{Card(ElementKind::Fire, A, 100)}, 31},
      {{Card(ElementKind::Fire, A, 1000)}, 300},
  };
  for (const Case& c : cases) {
    std::vector<std::pair<int, Rec<CardUserCardResponse>>> slots = {{1, main}};
    // The main card already fills one place, so the first sub card gets slot 2.
    for (auto& card : c.SubCards) slots.emplace_back(static_cast<int>(slots.size()) + 1, card);
    EXPECT_EQ(CardParameterUtility::GetUnitParameter(Unit(slots)).Mhp, 1000 + c.Share);
    EXPECT_EQ(CardParameterUtility::GetUnitSubCardParameter(Unit(slots)).Mhp, c.Share);
  }
}

TEST(CardParameterUtilityTest, AUnitWithoutAMainCard) {
  // The two cards match each other, yet they get no bonus without a main card. Both functions
  // return the same, as nothing is taken off.
  auto unit = Unit({{2, Card(ElementKind::Fire, A, 101)}, {3, Card(ElementKind::Fire, A, 101)}});
  EXPECT_EQ(CardParameterUtility::GetUnitParameter(unit).Mhp, 41);  // 40.4
  EXPECT_EQ(CardParameterUtility::GetUnitSubCardParameter(unit).Mhp, 41);
  // Here slot 1 exists but holds a blank card, which must be treated like a missing one: 100 × 0.2
  // = 20.
  auto emptySlot = Rec<CardUserCardResponse>::New();
  unit = Unit({{1, emptySlot}, {2, Card(ElementKind::Fire, A, 100, {ElementKind::All})}});
  EXPECT_EQ(CardParameterUtility::GetUnitParameter(unit).Mhp, 20) << "no bonus for matching an empty slot";
  EXPECT_EQ(CardParameterUtility::GetUnitParameter({}), Define::Card::Parameter());
}

}  // namespace
