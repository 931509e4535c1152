/*
 * Runs SortFilter::Sort for each of the eleven orders on the same six cards and compares the
 * resulting user card ids. The samples contain ties in the first and second key, so the later keys
 * are tested too, and one full tie, which shows that equal cards keep their order.
 */
#include <gtest/gtest.h>

#include "game/card/filter/SortFilter.h"
#include "game/net/records/Cards.h"
#include "game/net/records/Common.h"
#include "game/net/records/Kinds.h"

namespace {

TEST(SortFilterTest, EachOrderHasItsThreeKeys) {
  struct Sample {
    int CardId, Rarity, Level, Value;
  };
  // The user card id is the place, from 1. The last two are equal in every key.
  const Sample samples[] = {{102, 2, 30, 1}, {204, 4, 10, 0}, {104, 4, 10, 0},
                            {104, 4, 30, 3}, {301, 1, 5, 3},  {301, 1, 5, 3}};
  using Record = CorvaneServer::CardUserCardResponse;
  using enum SortFilter::CardSortKind;
  struct Case {
    SortFilter::CardSortKind Kind;
    std::vector<int> Order;
    // The field that takes Sample::Value. Cases that name none write to BaseMhp, which no sort key
    // reads.
    int Record::*Value = &Record::BaseMhp;
  };
  // Cards 4, 5 and 6 share the value 3, and rarity puts 4 first. Card 1 follows with 1. Cards 3
  // and 2 share 0 and rarity 4, so the lower card id, 104, goes before 204.
  const std::vector<int> byValue{4, 5, 6, 1, 3, 2};
  const Case cases[] = {
      {Newer, {1, 2, 3, 4, 5, 6}},
      {Card, {5, 6, 2, 4, 3, 1}},
      {DescendingRarity, {4, 3, 2, 1, 5, 6}},
      {DescendingLevel, {4, 1, 3, 2, 5, 6}},
      {DescendingArousal, byValue, &Record::ArousalCount},
      {DescendingMhp, byValue, &Record::Mhp},
      {DescendingAtk, byValue, &Record::Atk},
      {DescendingDef, byValue, &Record::Def},
      {DescendingAgi, byValue, &Record::Agi},
      {DescendingAcc, byValue, &Record::Acc},
      {DescendingRes, byValue, &Record::Res},
  };
  for (const Case& c : cases) {
    CardRecords cards;
    for (const Sample& sample : samples) {
      Record& card = cards.emplace_back().Edit();
      // The card is already in the list, so the first one gets 1.
      card.UserCardId = static_cast<int>(cards.size());
      card.CardId = sample.CardId;
      card.Rarity = static_cast<CorvaneServer::RarityKind>(sample.Rarity);
      card.Lv.Edit().Lv = sample.Level;
      card.*c.Value = sample.Value;
    }
    std::vector<int> order;
    for (const CardRecord& card : SortFilter::Sort(cards, c.Kind)) order.push_back(card->UserCardId);
    // Prints the number of the order, as all cases share this one check.
    EXPECT_EQ(order, c.Order) << static_cast<int>(c.Kind);
  }
}

}  // namespace
