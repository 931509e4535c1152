/*
 * Sends card requests by path to a freshly begun player and checks the answers together with what
 * is left in the card box, the gift box and the purse. Cards are mostly put straight into the box,
 * past any request, so that a test can start from the exact level, limit breaks or protection it
 * needs. Bells are compared with a reading taken earlier in the same test. Several tests send
 * refused requests first and then one that succeeds, which also proves that a refusal leaves
 * nothing changed.
 */
#include "game/net/records/Cards.h"
#include "server/RulesTest.h"
#include "server/core/player/Cards.h"
#include "server/core/player/Counters.h"
#include "server/core/player/Decks.h"
#include "server/core/player/GiftBox.h"
#include "server/core/player/Inventory.h"
#include "server/core/player/Runes.h"

namespace server {
namespace {

class CardActionsTest : public RulesTest {
protected:
  void SetUp() override { Begin("regular"); }

  int Add(int cardId, CardGrowth growth = {}) {
    return AddCard(Player(), NewCard(Player().Catalogue, cardId, growth)).Id;
  }
  OwnedCard& Card(int id) { return Player().Edit<CardBox>().Get(id); }
  // The 1 only names the kind of thing; the result is the whole amount held.
  int Bells() { return Owned(Player(), Things::Bells(1)); }
  static Rec<CardConsumeItemRequest> Use(int id, int amount) {
    return Rec<CardConsumeItemRequest>::New({std::to_string(id), amount});
  }

  // A card that is missing from the list gives the empty kind, which is how a test sees that the
  // card has no reset at all.
  CardResetStateKind ResetState(int id) {
    Response answer = Ask("Card/GetResetCardList");
    for (auto& entry : answer.CardGetResetCardListResponse->ResetCardList) {
      if (entry->UserCardId == id) return entry->CardResetStateKind;
    }
    return {};
  }

  // True for this one error code only. A refusal with another code, such as OutOfTerm, has to be
  // checked with CodeOf.
  template <class Request>
  bool IsRefused(const std::string& path, const Request& request) {
    return CodeOf(path, request) == ErrorCodeKind::InvalidRequest;
  }
};

TEST_F(CardActionsTest, TheListBeginsWithTheNewestAndLeavesOutTheStorage) {
  int older = Add(104), stored = Add(104), newest = Add(301);
  Card(stored).IsStored = true;
  Ask("Card/ExecuteCardProtection", CardExecuteCardProtectionRequest{older, true});
  auto list = Ask("Card/GetUserCardList").CardGetUserCardListResponse->UserCardList;
  EXPECT_EQ(list.at(0)->UserCardId, newest);
  EXPECT_EQ(list.at(1)->UserCardId, older);
  EXPECT_TRUE(list.at(1)->IsProtected);
  EXPECT_TRUE(IsRefused("Card/GetCardByUserCardId", CardGetCardByUserCardIdRequest{newest + 1}));
}

TEST_F(CardActionsTest, AnyCardCanBeSeenAtALevelThatItCanHave) {
  auto answer = Ask("Card/GetCardByMouko", CardGetCardByMoukoRequest{"104", "card_101", 4, 80});
  EXPECT_EQ(answer.CardGetCardByMoukoResponse->Card->Mhp, 12919);
  // In turn: too few limit breaks for level 80, more limit breaks than there are, an id that is no
  // number, and a kind that is no card.
  const CardGetCardByMoukoRequest wrong[] = {
      {"104", "card_101", 3, 80}, {"104", "card_101", 5, 1}, {"x", "card_101", 0, 1}, {"104", "item_101", 0, 1}};
  for (auto& request : wrong) EXPECT_TRUE(IsRefused("Card/GetCardByMouko", request)) << engine::Json::Write(request);
}

TEST_F(CardActionsTest, SweetsRaiseTheLevelAndLevelEightyIsRewardedOnce) {
  // The second round raises another copy of the same card. The first has already reached level 80,
  // so no reward is due.
  for (size_t rewards : {1, 0}) {
    int id = Add(504, {.Level = 79, .LimitBreaks = 4}), bells = Bells();
    EXPECT_TRUE(IsRefused("Card/Enhance", CardEnhanceRequest{id, {Use(1, 1), Use(3, 11)}}));
    EXPECT_TRUE(IsRefused("Card/Enhance", CardEnhanceRequest{id, {Use(1, -1)}}));
    auto answer = Ask("Card/Enhance", CardEnhanceRequest{id, {Use(1, 4), Use(3, 3)}});
    EXPECT_EQ(answer.CardEnhanceResponse->CardLevelRewardList.size(), rewards);
    // The 6400 bells stand for at least 32000 experience at five for a bell, while the step from
    // 79 to 80 takes 400 * 79 = 31600. The rest is paid for but not kept.
    EXPECT_EQ(Card(id).Experience, 400 * 80 * 79 / 2);
    EXPECT_EQ(Bells(), bells - 6400);
    EXPECT_TRUE(IsRefused("Card/Enhance", CardEnhanceRequest{id, {Use(1, 1)}}));
  }
  // Counts the requests that went through, one in each round, and not the sweets.
  EXPECT_EQ(CountOf(Player(), Counter::Enhance), 2);
}

TEST_F(CardActionsTest, ASkillStepRaisesTheLowestCommand) {
  int id = Add(103, {.SkillLevel = 4}), bells = Bells();
  Card(id).SkillLevels = {5, 3, 4};
  // Of two equally low skills the first is raised, so {5, 4, 4} becomes {5, 5, 4}.
  for (std::vector<int> after : {std::vector{5, 4, 4}, {5, 5, 4}, {5, 5, 5}}) {
    Ask("Card/SkillEnhance", CardSkillEnhanceRequest{id});
    EXPECT_EQ(Card(id).SkillLevels, after);
  }
  EXPECT_EQ(Bells(), bells - 3 * 1500);
  EXPECT_TRUE(IsRefused("Card/SkillEnhance", CardSkillEnhanceRequest{Add(103)})) << "one book is left";
  // With books in plenty, only the full skills can be the reason for the next refusal.
  Grant(Player(), Things::Of(ThingKind::Book, 1, 10));
  EXPECT_TRUE(IsRefused("Card/SkillEnhance", CardSkillEnhanceRequest{id}));
  Ask("Card/GetSkillEnhanceInfo", CardGetSkillEnhanceInfoRequest{id});
}

TEST_F(CardActionsTest, ACopyMustBeFreeAndLeavesItsRune) {
  int base = Add(504), locked = Add(504), favourite = Add(504), inDeck = Add(504), full = Add(504, {.LimitBreaks = 4});
  int copy = Add(504, {.LimitBreaks = 1}), rune = AddRune(Player(), {.RuneId = 11}).Id, bells = Bells();
  Card(locked).IsProtected = true;
  Card(copy).UserRuneId = rune;
  Player().Edit<CardBox>().FavoriteId = favourite;
  Deck deck;
  deck.At(1, 1) = inDeck;
  SaveDeck(Player(), 2, deck);
  // The six are the base itself, a protected card, the favourite, one in a deck, one with all its
  // limit breaks and a different card. The difference of the ids in the message tells which one
  // failed.
  for (int material : {base, locked, favourite, inDeck, full, Add(503)}) {
    EXPECT_TRUE(IsRefused("Card/Arousal", CardArousalRequest{base, {material}})) << material - base;
  }
  // The copy is used again below, so this refusal must have left it in the box.
  EXPECT_TRUE(IsRefused("Card/Arousal", CardArousalRequest{full, {copy}}));

  auto answer = Ask("Card/Arousal", CardArousalRequest{base, {copy}});
  EXPECT_EQ(answer.CardArousalResponse->Card->SkillList.back()->Lv, 3);
  // The base gains 0 + 1 + 1 = 2 limit breaks, yet the price is that of a single copy.
  EXPECT_EQ(Bells(), bells - 4000);
  EXPECT_FALSE(Player().Mine<CardBox>().Find(copy));
  EXPECT_TRUE(Player().Mine<RuneBox>().Find(rune));
}

TEST_F(CardActionsTest, ThreadsCostNoBellsAndMustSuit) {
  int ur = Add(504), sr = Add(503, {.LimitBreaks = 1}), bells = Bells();
  // Silver on a UR, nothing at all, a negative amount, and 1 + 2 + 2 limit breaks where four are
  // the most.
  const CardArousalRequest wrong[] = {
      {ur, {}, {Use(1, 1)}}, {ur, {}, {Use(2, 0)}}, {ur, {}, {Use(2, -1)}}, {sr, {}, {Use(1, 2), Use(2, 2)}}};
  for (auto& request : wrong) EXPECT_TRUE(IsRefused("Card/Arousal", request)) << engine::Json::Write(request);
  Ask("Card/Arousal", CardArousalRequest{ur, {}, {Use(1, 0), Use(2, 2)}});
  // 1 + 2 + 1 = 4 fits only because the refused request before it left no limit break behind.
  Ask("Card/Arousal", CardArousalRequest{sr, {}, {Use(1, 2), Use(2, 1)}});
  EXPECT_EQ(Card(ur).LimitBreaks, 2);
  EXPECT_EQ(Card(sr).LimitBreaks, 4);
  EXPECT_EQ(Bells(), bells);
}

TEST_F(CardActionsTest, AResetGivesBackWhatWasSpentOnceAndInTime) {
  using enum CardResetStateKind;
  int id = Add(504), copy = Add(504), late = Add(504);
  EXPECT_EQ(ResetState(Add(503)), CardResetStateKind{});
  EXPECT_EQ(ResetState(id), NoReturnItem);
  for (int card : {id, copy, late}) Ask("Card/Enhance", CardEnhanceRequest{card, {Use(1, 2)}});
  Ask("Card/Arousal", CardArousalRequest{id, {copy}});
  Ask("Card/SkillEnhance", CardSkillEnhanceRequest{id});
  EXPECT_EQ(Ask("Card/ConfirmReset", CardConfirmResetRequest{id}).CardConfirmResetResponse->ReturnItemList.size(), 3u);

  // Leaves only the gifts of the reset to be compared.
  Player().Edit<GiftBox>().Gifts.clear();
  Ask("Card/Reset", CardResetRequest{id});
  std::vector<Thing> gifts;
  for (const Gift& gift : Player().Mine<GiftBox>().Gifts) gifts.push_back(gift.Thing);
  // Two sweets from the card and two from the copy make four, the copy itself comes back as a
  // card, and one skill step of a UR took four books.
  EXPECT_EQ(gifts,
            (std::vector{Things::Of(ThingKind::Sweet, 1, 4), Things::Card(504), Things::Of(ThingKind::Book, 1, 4)}));
  // Level 1, no limit break and skill level 1 are the least there can be, so a sum of 2 proves all
  // three.
  EXPECT_EQ(Card(id).Level() + Card(id).LimitBreaks + Card(id).SkillLevels[0], 2);
  EXPECT_EQ(ResetState(id), AlreadyReset);
  EXPECT_TRUE(IsRefused("Card/Reset", CardResetRequest{id}));

  // The last moment of the thirtieth day still counts; one second more ends the term.
  Pass(engine::TimeSpan::FromDays(30));
  EXPECT_EQ(ResetState(late), ResetEnabled);
  Pass(engine::TimeSpan(0, 0, 1));
  EXPECT_EQ(ResetState(late), ResetScheduleExpired);
  EXPECT_EQ(CodeOf("Card/Reset", CardResetRequest{late}), ErrorCodeKind::OutOfTerm);
}

TEST_F(CardActionsTest, PlacesAreSoldUpToTheirTop) {
  Player().Edit<CardBox>().Places = 390;
  Ask("Card/MaxAmountExtend");
  EXPECT_EQ(Ask("Card/GetMaxAmountExtendInfo").CardGetMaxAmountExtendInfoResponse->AfterMaxAmount, 0);
  EXPECT_TRUE(IsRefused("Card/MaxAmountExtend", NoRequest()));
  EXPECT_EQ(
      Ask("CardContainer/MaxAmountExtend").CommonResponse->Header->UserCardContainerCount->MaxUserCardContainerCount,
      110);
  // Two purchases are paid for, one of each kind; the refused one cost nothing.
  EXPECT_EQ(Owned(Player(), Things::Jewels(1)), 2900);
}

}  // namespace
}  // namespace server
