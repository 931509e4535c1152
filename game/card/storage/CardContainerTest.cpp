/*
 * Compares CardContainerPopup::JudgeMove with the server's answers for the same numbers, and
 * checks that the server refuses to store cards in use. Both tests play the "veteran" player,
 * whose cards supply the ids.
 */
#include "game/card/storage/CardContainerPopup.h"
#include "game/net/records/Cards.h"
#include "server/RulesTest.h"
#include "server/core/player/Cards.h"

namespace {

using CardContainerTest = server::RulesTest;

TEST_F(CardContainerTest, TheButtonAllowsJustWhatTheServerTakes) {
  // With room for 3, 2 ticks pass below the limit, 3 reach it and 4 go over; with no room even 1
  // is refused.
  const struct {
    int Ticked, Room;
    bool IsPossible, IsLimit;
  } cases[] = {{1, 0, false, true}, {2, 3, true, false}, {3, 3, true, true}, {4, 3, false, true}};
  Begin("veteran");
  for (bool isPull : {false, true}) {
    for (const auto& test : cases) {
      // Asked anew for each case, since an accepted move changes both lists.
      auto lists = Ask("CardContainer/GetList").CardContainerGetListResponse;
      std::vector<int> ids;
      for (const auto& card : isPull ? lists->UserContainerCardList : lists->UserCardList) {
        // A push of cards in use is refused whatever the room, which would blur the result. The
        // player needs at least as many free cards as the case ticks.
        if (!card->InUnit && !card->InFavorite && std::ssize(ids) < test.Ticked) ids.push_back(card->UserCardId);
      }
      int count = static_cast<int>((isPull ? lists->UserCardList : lists->UserContainerCardList).size());
      // Places are set from the target's current count, so that exactly test.Room remain.
      auto& box = Player().Edit<server::CardBox>();
      (isPull ? box.Places : box.StoragePlaces) = count + test.Room;

      CardContainerPopup::Move move = CardContainerPopup::JudgeMove(test.Ticked, count, count + test.Room);
      auto code = isPull ? CodeOf("CardContainer/Pull", CorvaneServer::CardContainerPullRequest{ids})
                         : CodeOf("CardContainer/Push", CorvaneServer::CardContainerPushRequest{ids});
      EXPECT_EQ(move.IsPossible, test.IsPossible);
      EXPECT_EQ(move.IsLimit, test.IsLimit);
      EXPECT_EQ(code != CorvaneServer::ErrorCodeKind::InvalidRequest, test.IsPossible)
          << test.Ticked << " into " << test.Room;
    }
  }
  // Room is 400 here, so the cap on ticks decides: 99 are below it, 100 reach it.
  EXPECT_FALSE(CardContainerPopup::JudgeMove(99, 0, 400).IsLimit);
  EXPECT_TRUE(CardContainerPopup::JudgeMove(100, 0, 400).IsLimit);
}

TEST_F(CardContainerTest, ACardInUseStaysInTheList) {
  Begin("veteran");
  auto lists = Ask("CardContainer/GetList").CardContainerGetListResponse;
  for (const auto& card : lists->UserCardList) {
    if (!card->InUnit && !card->InFavorite) continue;
    // Sent one at a time, so that each refusal belongs to a single card.
    EXPECT_EQ(CodeOf("CardContainer/Push", CorvaneServer::CardContainerPushRequest{{card->UserCardId}}),
              CorvaneServer::ErrorCodeKind::InvalidRequest);
  }
}

}  // namespace
