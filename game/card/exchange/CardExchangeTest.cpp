/*
 * Runs exchanges against the server rules and checks two things: that an accepted batch adds just
 * what the client's preview promised, and that a batch with one bad card is refused whole. Cards
 * asks the server anew at each call, so its result reflects the exchanges made before it.
 */
#include "game/card/exchange/CardExchangeConfirmPopup.h"
#include "game/net/records/Cards.h"
#include "server/RulesTest.h"
#include "server/core/player/Inventory.h"

namespace {

class CardExchangeTest : public server::RulesTest {
protected:
  void SetUp() override { Begin("veteran"); }

  CardRecords Cards(bool canGo) {
    CardRecords cards = Ask("Card/GetUserCardList").CardGetUserCardListResponse->UserCardList;
    std::erase_if(cards, [=](const CardRecord& card) {
      // Erases the other group: with canGo true the kept cards leave the list, with false the free
      // ones do.
      return canGo == (card->InUnit || card->IsProtected || card->InFavorite);
    });
    return cards;
  }
  static CorvaneServer::CardExchangeRequest RequestOf(const CardRecords& cards) {
    CorvaneServer::CardExchangeRequest request;
    for (const CardRecord& card : cards) request.UserCardIds.push_back(card->UserCardId);
    return request;
  }
  int Owned(const ItemRecord& item) { return server::Owned(Player(), {item->MoukoKind, item->MoukoId}); }
};

TEST_F(CardExchangeTest, GivesWhatThePreviewShows) {
  auto table = Ask("Card/GetExchangeInfo").CardGetExchangeInfoResponse;
  // Each batch uses up its cards, so the player needs at least 64 free ones in all.
  for (size_t count : {1, 3, 20, 20, 20}) {
    CardRecords cards = Cards(true);
    size_t rest = cards.size() - count;
    cards.resize(count);
    ItemRecords preview = CardExchangeConfirmPopup::MergeItems(CardExchangeConfirmPopup::ItemsOf(cards, *table));
    ASSERT_GE(preview.size(), 2u);
    std::vector<int> expected;
    // Read before the exchange. Merging has left one record per item, so each sum is the full
    // amount expected for it.
    for (const ItemRecord& item : preview) expected.push_back(Owned(item) + item->Amount);
    Ask("Card/Exchange", RequestOf(cards));
    for (size_t i = 0; i < preview.size(); i++) EXPECT_EQ(Owned(preview[i]), expected[i]) << preview[i]->Name;
    EXPECT_EQ(Cards(true).size(), rest);
  }
}

TEST_F(CardExchangeTest, OneWrongCardKeepsAll) {
  CardRecords spare = Cards(true);
  // One card more than the biggest batch above, the same card twice, and a spare card beside a
  // blank new record.
  std::vector<CardRecords> refused{
      {spare.begin(), spare.begin() + 21}, {spare[0], spare[0]}, {spare[0], CardRecord::New()}};
  for (const CardRecord& kept : Cards(false)) refused.push_back({spare[0], kept});
  // A card from the container list is refused even when it is sent alone.
  refused.push_back({Ask("CardContainer/GetList").CardContainerGetListResponse->UserContainerCardList.at(0)});
  for (const CardRecords& cards : refused)
    EXPECT_EQ(CodeOf("Card/Exchange", RequestOf(cards)), CorvaneServer::ErrorCodeKind::InvalidRequest);
  EXPECT_EQ(Cards(true).size(), spare.size());
}

}  // namespace
