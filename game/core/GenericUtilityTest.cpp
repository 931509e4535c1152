/*
 * Checks the helpers for lists, choices, rings, texts and angles, together with the collection,
 * query and chunk helpers used beside them. The tests share no data. Much of what they pin down is
 * the edge: empty input, ties, missing items and indexes outside the list.
 */
#include "game/core/GenericUtility.h"

#include <gtest/gtest.h>

#include <map>
#include <numeric>

#include "game/core/CollectionExtensions.h"
#include "game/core/FasterQuery.h"
#include "game/core/SequenceExtension.h"

namespace {

using List = std::vector<int>;
// The selector for elements that are their own value.
constexpr auto Self = [](auto x) { return x; };

TEST(GenericUtilityTest, AddsOnlyWhatIsNewAndThere) {
  std::vector<std::string> texts = {"a"};
  EXPECT_FALSE(GenericUtility::AddUnique(texts, "a"));
  EXPECT_TRUE(GenericUtility::AddUniqueSafe(texts, "b"));
  EXPECT_FALSE(GenericUtility::AddUniqueSafe(texts, ""));
  std::vector<engine::Rec<int>> records;
  // An empty record is missing, but a record of 0 is there: presence does not depend on the value
  // inside.
  EXPECT_FALSE(GenericUtility::AddUniqueSafe(records, {}));
  EXPECT_TRUE(GenericUtility::AddUniqueSafe(records, engine::Rec<int>::New(0)));
  List numbers = {1};
  EXPECT_TRUE(GenericUtility::AddUniqueSafe(numbers, 0));
  // The list is 1, 0 by now. Each item is compared with the growing list, so the second 2 finds
  // the first one and is skipped.
  GenericUtility::AddRangeUnique(numbers, List{2, 1, 2, 3});
  EXPECT_EQ(numbers, (List{1, 0, 2, 3}));
  GenericUtility::DropRight(numbers, 3);
  EXPECT_EQ(numbers, List{1});
  // One element is left; the count is checked before the list is cut.
  EXPECT_THROW(GenericUtility::DropRight(numbers, 2), std::out_of_range);
}

TEST(GenericUtilityTest, TheLastOfEqualsIsExtremeTheFirstIsNearest) {
  std::vector<std::pair<int, char>> list = {{3, 'a'}, {7, 'b'}, {7, 'c'}, {3, 'd'}};
  auto number = [](auto& entry) { return entry.first; };
  // A later equal value replaces the earlier one: the 7 at index 2 takes over from index 1, and
  // the 3 at index 3 from index 0.
  EXPECT_EQ(GenericUtility::IndexOfMax(list, number), 2);
  EXPECT_EQ(GenericUtility::IndexOfMin(list, number), 3);
  EXPECT_EQ(GenericUtility::MaxElement(list, number).second, 'c');
  EXPECT_EQ(GenericUtility::MinElement(list, number).second, 'd');
  // 5 and 9 are both 2 away from 7, and the earlier one wins.
  EXPECT_EQ(GenericUtility::Nearest(List{1, 5, 9}, 7), 5);

  // Comparisons with NAN are false, so no element is ever found. The index stays -1, which the
  // element form turns into an empty value, here 0.
  std::vector<float> broken = {NAN, NAN};
  EXPECT_EQ(GenericUtility::IndexOfMax(broken, Self), -1);
  EXPECT_EQ(GenericUtility::MaxElement(broken, Self), 0);
  EXPECT_EQ(GenericUtility::MaxElement(List{}, Self), 0);
  EXPECT_THROW(GenericUtility::IndexOfMin(List{}, Self), std::invalid_argument);
  EXPECT_THROW(GenericUtility::Nearest(List{}, 1), std::invalid_argument);
}

TEST(GenericUtilityTest, IndexesRunInARing) {
  List list = {10, 11, 12};
  // The remainder keeps the sign in C++: -4 % 3 is -1, and adding 3 gives index 2, so 12. -3 % 3
  // is 0 and needs no addition.
  const std::pair<int, int> cases[] = {{0, 10}, {4, 11}, {-1, 12}, {-3, 10}, {-4, 12}};
  for (auto [index, element] : cases) EXPECT_EQ(GenericUtility::LoopElementAtOrDefault(list, index), element) << index;
  EXPECT_EQ(GenericUtility::LoopElementAtOrDefault(List{}, 1), 0);
}

TEST(GenericUtilityTest, TheActionMayChangeWhatItWalks) {
  List list = {1, 2};
  int sum = 0;
  GenericUtility::ForEachWithIndex(list, [&](int element, int index) {
    // The walk goes over a copy, so the second element still comes after this: 1 * 1 + 2 * 2 = 5.
    list.clear();
    sum += element * (index + 1);
  });
  EXPECT_EQ(sum, 5);
}

TEST(GenericUtilityTest, RandomChoices) {
  // A fixed seed repeats the same draws, so the inequality and the tolerance below do not depend
  // on luck.
  engine::Random::SetSeed(1);
  List all(20);
  std::iota(all.begin(), all.end(), 1);
  List shuffled = CollectionExtensions::Shuffle(all);
  EXPECT_NE(shuffled, all);
  EXPECT_TRUE(std::is_permutation(shuffled.begin(), shuffled.end(), all.begin()));
  List inPlace = all;
  // The same address shows that the list itself comes back, not a copy.
  EXPECT_EQ(&GenericUtility::Shuffle(inPlace), &inPlace);
  EXPECT_TRUE(std::is_permutation(inPlace.begin(), inPlace.end(), all.begin()));

  List counts(4);
  // The weights add up to 4, so index 1 should come in a quarter of the 1000 draws, and the
  // indexes of weight 0 not at all.
  for (int i = 0; i < 1000; i++) counts[CollectionExtensions::LotWeight(List{0, 1, 0, 3})]++;
  EXPECT_EQ(counts[0] + counts[2], 0);
  EXPECT_NEAR(counts[1], 250, 60);
  // A list gives the index of the choice, a map its key.
  EXPECT_EQ(CollectionExtensions::LotWeight(std::map<std::string, int>{{"never", 0}, {"always", 2}}), "always");

  EXPECT_EQ(CollectionExtensions::Random(List{}), 0);
  EXPECT_THROW(GenericUtility::RandomAt(List{}), std::out_of_range);
  // Without elements or with zeros alone the total is 0, and both fail with the same text.
  for (const List& nothing : {List{}, List{0, 0}}) {
    try {
      CollectionExtensions::LotWeight(nothing);
      FAIL();
    } catch (const std::range_error& error) {
      EXPECT_STREQ(error.what(), "重み付け抽選に失敗しました。 subTotal: 0 random: 0");
    }
  }
}

TEST(GenericUtilityTest, ListsIntoOthers) {
  List source = {1, 2};
  auto query = FasterQuery::Select(source, [](int x) { return std::to_string(x * 2); });
  // The query refers to a named source instead of copying it, so an element added before ToList is
  // in the result.
  source.push_back(3);
  EXPECT_EQ(query.ToList(), (std::vector<std::string>{"2", "4", "6"}));
  std::string joined;
  for (const std::string& text : query) joined += text;
  EXPECT_EQ(joined, "246");
  // A temporary source is moved into the query, which then owns it.
  EXPECT_EQ(FasterQuery::Select(List{5}, Self).ToArray(), List{5});
  EXPECT_EQ(SequenceExtension::Chunks(List{1, 2, 3, 4, 5}, 2), (std::vector<List>{{1, 2}, {3, 4}, {5}}));
  EXPECT_TRUE(SequenceExtension::Chunks(List{}, 2).empty());
  EXPECT_THROW(SequenceExtension::Chunks(source, 0), std::invalid_argument);
}

TEST(GenericUtilityTest, AThingOfAMapIsWhatTheCallerSays) {
  const std::map<std::string, std::any> things{{"count", 3}};
  EXPECT_EQ(CollectionExtensions::TryGetValue<int>(things, "count"), 3);
  EXPECT_EQ(CollectionExtensions::TryGetValue<int>(things, "name"), 0);
  // The cast wants the exact type: an int is not converted to float. A key that is absent gives an
  // empty value instead.
  EXPECT_THROW(CollectionExtensions::TryGetValue<float>(things, "count"), std::bad_any_cast);
}

TEST(GenericUtilityTest, TextsAndPlaces) {
  // The backslash at the end has no "n" behind it and stays.
  EXPECT_EQ(GenericUtility::ConvertToNewline("a\\nb\\"), "a\nb\\");
  EXPECT_EQ(GenericUtility::DateParseNullable("abc"), engine::DateTime::Min);
  EXPECT_FLOAT_EQ(GenericUtility::GetAngle({0, 0, 0}, {0, 5, 1}), 90);
  // Straight against the x axis: atan2(0, -1) is half a turn.
  EXPECT_FLOAT_EQ(GenericUtility::GetAngle({1, 0, 1}, {0, 0, 1}, false), engine::Pi);
}

}  // namespace
