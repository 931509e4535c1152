/*
 * Tests the deck requests of a settled player: listing, saving, recommending and renaming. Ask is
 * used where the answer matters and CodeOf where it matters whether a request is accepted; DeckOf
 * then shows what was really stored. Add and Units turn short numbers into owned cards and into
 * the lists of a request.
 */
#include "game/core/define/Deck.h"
#include "game/net/records/Cards.h"
#include "game/net/records/Decks.h"
#include "server/RulesTest.h"
#include "server/core/player/Cards.h"
#include "server/core/player/Decks.h"
#include "server/deck/DeckAdvice.h"

namespace server {
namespace {

class DeckActionsTest : public RulesTest {
protected:
  void SetUp() override { Begin("settled"); }

  // Gives the id of the player's own card, which decks hold, and not the card id that it was made
  // from.
  int Add(int cardId, bool isStored = false) {
    int id = AddCard(Player(), NewCard(Player().Catalogue, cardId)).Id;
    Player().Edit<CardBox>().Get(id).IsStored = isStored;
    return id;
  }

  struct Placed {
    int Unit, Slot, UserCardId;
  };
  // Each card gets a unit entry of its own. Two cards of one unit make two entries with the same
  // number, which the server puts together in one deck.
  static std::vector<Rec<DeckUnitItemRequest>> Units(const std::vector<Placed>& cards) {
    std::vector<Rec<DeckUnitItemRequest>> units;
    for (Placed card : cards)
      units.emplace_back().Edit() = {card.Unit, {Rec<DeckUnitSlotItemRequest>::New({card.Slot, card.UserCardId})}};
    return units;
  }
};

TEST_F(DeckActionsTest, ListsTheAskedKindsWithAllTheirSlots) {
  // A request without kinds asks for the decks of all kinds.
  EXPECT_EQ(Ask("Deck/GetDeckList").DeckGetDeckListResponse->DeckList.size(), 22u);
  auto decks = Ask("Deck/GetDeckList", DeckGetDeckListRequest{{DeckKind::TeamRaid}}).DeckGetDeckListResponse->DeckList;
  ASSERT_EQ(decks.size(), 10u);
  EXPECT_EQ(decks.back()->DeckNumber, 8010);
  EXPECT_EQ(decks.back()->DeckName, "");
  // Indexes count from 0, so this is the fifth card of the fourth unit.
  EXPECT_TRUE(decks.back()->UnitList.at(3)->CardList.at(4)->Card.Has());
}

TEST_F(DeckActionsTest, SavesOnlyWhatADeckMayHold) {
  // The first two are separate copies of one card; 103 is another card of the same character. The
  // cases need both, since a copy is refused where another card of the character may still be a
  // sub card.
  int iroha = Add(104), copy = Add(104), otherIroha = Add(103), stored = Add(303, true);
  const struct {
    const char* Name;
    int Number;
    std::vector<Placed> Cards;
    bool IsAccepted;
  } cases[] = {
      {"one character as main and sub card", 2, {{1, 1, iroha}, {2, 2, otherIroha}}, true},
      {"no main card", 3, {{1, 2, iroha}}, true},
      {"the test of a defence", 102, {{4, 1, iroha}}, true},
      {"a defence without a main card", 101, {{1, 2, iroha}}, false},
      {"an unknown deck", 11, {{1, 1, iroha}}, false},
      {"an unknown slot", 2, {{1, 6, iroha}}, false},
      {"a card of nobody's", 2, {{1, 1, 987654}}, false},
      {"a stored card", 2, {{1, 1, stored}}, false},
      {"one kind twice", 2, {{1, 1, iroha}, {2, 3, copy}}, false},
      {"one character leads two units", 2, {{1, 1, iroha}, {2, 1, otherIroha}}, false},
  };
  // Kept to show below that the refused save of deck 101 has changed nothing.
  std::vector<int> defence = DeckOf(Player(), 101).Cards;
  for (const auto& test : cases) {
    ErrorCodeKind code = CodeOf("Deck/Save", DeckSaveRequest{test.Number, Units(test.Cards)});
    // Any code but InvalidRequest counts as accepted.
    EXPECT_EQ(code != ErrorCodeKind::InvalidRequest, test.IsAccepted) << test.Name;
  }
  // The first case stored this card. The later cases for deck 2 are all refused, so it must still
  // be there.
  EXPECT_EQ(DeckOf(Player(), 2).At(2, 2), otherIroha);
  EXPECT_EQ(DeckOf(Player(), 101).Cards, defence);
}

TEST_F(DeckActionsTest, ARecommendationKeepsWhatIsSetAndStoresNothing) {
  int weak = Add(301), strong = Add(504);
  auto deck = Ask("Deck/GetRecommendedDeck", DeckGetRecommendedDeckRequest{2, Units({{1, 1, weak}})})
                  .DeckGetRecommendedDeckResponse->Deck;
  EXPECT_EQ(deck->UnitList.at(0)->CardList.at(0)->Card->UserCardId, weak);
  // The weak card keeps the lead of unit 1 because the request set it; the strong one has to lead
  // unit 2 instead.
  EXPECT_EQ(deck->UnitList.at(1)->CardList.at(0)->Card->UserCardId, strong);
  EXPECT_TRUE(DeckOf(Player(), 2).MainCards().empty());
}

TEST_F(DeckActionsTest, ARecommendationIsStrongerThanTheDeckThatItReplaces) {
  for (const char* player : {"regular", "veteran"}) {
    Begin(player);
    auto deck = Ask("Deck/GetRecommendedDeck", DeckGetRecommendedDeckRequest{1}).DeckGetRecommendedDeckResponse->Deck;
    // The request names no cards, so each place is open and the advice competes with the whole
    // stored deck.
    EXPECT_GT(Define::Deck::GetDeckPower(deck), Define::Deck::GetDeckPower(DescribeDeck(Player(), 1))) << player;
  }
}

TEST_F(DeckActionsTest, ARecommendationIsNoWeakerThanAnEarlierOneWhoseCardsHaveGrown) {
  Begin("veteran");
  auto power = [&](const Deck& deck) { return Define::Deck::GetDeckPower(DescribeDeck(Player(), 1, deck)); };
  for (int count = 70; count < 75; count++) {
    Control(R"({"CardCount":)" + std::to_string(count) + "}");
    // Stores the advice for the cards as they are now, which becomes the earlier one of the
    // comparison.
    SaveDeck(Player(), 1, DeckAdvice(Player(), {}, 1).Find());
    // Every third card grows after the save, so the stored deck may now be stronger than one built
    // afresh from single cards. The advice must then begin with the stored one.
    for (int i = 0; i < count; i += 3) AddCardExperience(Player(), Player().Mine<CardBox>().Cards[i].Id, 20'000);
    EXPECT_GE(power(DeckAdvice(Player(), {}, 1).Find()), power(DeckOf(Player(), 1))) << count;
  }
}

TEST_F(DeckActionsTest, ANameOutlastsASave) {
  auto rename = [&](const char* name) {
    return CodeOf("Deck/ExecuteChangeDeckName", DeckExecuteChangeDeckNameRequest{2, "", name});
  };
  // Twelve characters are just allowed, and thirteen in the next line are one too many.
  EXPECT_NE(rename("あいうえおかきくけこさし"), ErrorCodeKind::InvalidRequest);
  EXPECT_EQ(rename("あいうえおかきくけこさしす"), ErrorCodeKind::InvalidRequest);
  // This request has no field for the name, so the server must take it over from the stored deck.
  Ask("Deck/Save", DeckSaveRequest{2, Units({{1, 1, Add(104)}})});
  EXPECT_EQ(DeckOf(Player(), 2).Name, "あいうえおかきくけこさし");
}

}  // namespace
}  // namespace server
