/*
 * Runs the client's estimates and the server's rules on the same cards and compares the outcome.
 * Each test takes its cards from the server's list, computes a preview with the code of the
 * popups, sends the real request where there is one, and reads the stored card back. SetUp grants
 * the sweets and bells that the requests spend.
 */
#include "game/card/growth/arousal/ArousalMaterialCardSelectPopup.h"
#include "game/card/growth/arousal/ArousalPopupCardPanel.h"
#include "game/card/growth/level/LevelupCardParameterPanel.h"
#include "game/net/records/Cards.h"
#include "game/net/records/Common.h"
#include "server/RulesTest.h"
#include "server/core/player/Inventory.h"

namespace {

// What the popups promise, against what the server then stores.
class CardPreviewTest : public server::RulesTest {
protected:
  void SetUp() override {
    Begin("veteran");
    server::Grant(Player(), server::Things::Of(server::ThingKind::Sweet, 1, 9000));
    server::Grant(Player(), server::Things::Bells(5000000));
  }

  CardRecords List() { return Ask("Card/GetUserCardList").CardGetUserCardListResponse->UserCardList; }
  CardRecord Stored(const CardRecord& card) {
    return Ask("Card/GetCardByUserCardId", CorvaneServer::CardGetCardByUserCardIdRequest{card->UserCardId})
        .CardGetCardByUserCardIdResponse->Card;
  }
};

TEST_F(CardPreviewTest, ALevelUpEndsAsEstimated) {
  const int sweets[] = {1, 2, 7, 40, 150};
  for (size_t i = 0; CardRecord card : List()) {
    // A card gets two rounds at most, and 70 are played in all. As there are five amounts, cards
    // start at different ones: the first gets 1 and 2, the second 7 and 40, the third 150 and 1,
    // if none reaches its cap. 70 rounds spend at most 14 * 200 = 2800 sweets, within the 9000
    // granted.
    for (int round = 0; round < 2 && card->Lv->Lv < card->Lv->MaxLv && i < 70; round++) {
      int amount = sweets[i++ % std::size(sweets)];
      auto info = Ask("Card/GetEnhanceInfo", CorvaneServer::CardGetEnhanceInfoRequest{card->UserCardId})
                      .CardGetEnhanceInfoResponse;
      // As the popup does, the second round goes on from the estimate.
      card = LevelupCardParameterPanel::Estimate(card, info->LvUpList, info->ConsumeItemList.at(0)->Exp * amount);
      Ask("Card/Enhance",
          CorvaneServer::CardEnhanceRequest{card->UserCardId,
                                            {engine::Rec<CorvaneServer::CardConsumeItemRequest>::New({"1", amount})}});
      CardRecord stored = Stored(card);
      ASSERT_EQ(card->Lv->Lv, stored->Lv->Lv);
      if (card->Lv->Lv == card->Lv->MaxLv) card.Edit().Lv = stored->Lv;  // what exceeds the cap is lost
      card.Edit().Rune = stored->Rune;                                   // it names the card's experience too
      // Comparing the whole record as text also catches a difference in a field that no line here
      // names.
      ASSERT_EQ(engine::Json::Write(*card), engine::Json::Write(*stored));
    }
  }
}

TEST_F(CardPreviewTest, EachCopyThatTheListOffersBreaksTheLimitAsEstimated) {
  int breaks = 0;
  // Counts the cards tried, also those without a usable copy. The list is fetched anew each time
  // because a limit break uses up the material.
  for (CardRecords list = List(); breaks < 40; list = List(), breaks++) {
    CardRecord base = list.at(breaks), material;
    for (const CardRecord& copy : list) {
      bool isCopy = copy != base && copy->CardId == base->CardId;
      if (!material.Has() && isCopy && ArousalMaterialCardSelectPopup::GetErrorText(base, copy).empty())
        material = copy;
    }
    // The server's flag must agree with the client's own search for a copy.
    ASSERT_EQ(base->CanArousal, material.Has());
    if (!material.Has()) continue;

    CardRecord estimate = ArousalPopupCardPanel::GetBaseCard(base, material);
    // The material brings its own limit breaks along: 1 and 1 give 3, while 2 and 3 would give 6
    // and stop at 4.
    int target = std::min(4, base->ArousalCount + material->ArousalCount + 1);
    auto info = Ask("Card/GetArousalInfo", CorvaneServer::CardGetArousalInfoRequest{base->UserCardId})
                    .CardGetArousalInfoResponse;
    int bells = Owned(Player(), server::Things::Bells(1));
    Ask("Card/Arousal", CorvaneServer::CardArousalRequest{base->UserCardId, {material->UserCardId}});
    CardRecord stored = Stored(base);
    EXPECT_EQ(stored->ArousalCount, target);
    EXPECT_EQ(stored->Lv->Lv, estimate->Lv->Lv);
    EXPECT_EQ(stored->Lv->MaxLv, info->ArousalCountInfoList.at(target)->MaxLv);
    EXPECT_EQ(stored->SkillList.at(0)->Lv, estimate->SkillList.at(0)->Lv);
    EXPECT_EQ(bells - Owned(Player(), server::Things::Bells(1)),
              info->ArousalCountInfoList.at(target)->BaseConsumeItemList.at(0)->Amount);
  }
}

TEST_F(CardPreviewTest, SkillsArePairedAsFarAsBothListsGo) {
  CardRecord base = List().at(0), material = engine::DeepCopy(List().at(1));
  material.Edit().SkillList.resize(1);
  // Merged both ways round, so that the shortened list is once the material's and once the base's.
  for (const CardRecord& merged :
       {ArousalPopupCardPanel::GetBaseCard(base, material), ArousalPopupCardPanel::GetBaseCard(material, base)}) {
    EXPECT_EQ(merged->SkillList.at(0)->Lv, 2);
  }
  // The merge must leave the card it was given unchanged.
  EXPECT_EQ(base->SkillList.at(0)->Lv, 1);
}

}  // namespace
