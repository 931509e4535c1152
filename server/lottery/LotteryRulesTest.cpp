/*
 * Draws from the lottery through requests and checks the limits on winners and the hours in which
 * it runs. The first test draws so often that all limited prizes are won, which makes the totals
 * exact although each draw is random. The second moves the clock across the end of a week.
 */
#include "game/net/records/Campaigns.h"
#include "game/net/records/Common.h"
#include "server/RulesTest.h"
#include "server/core/player/Inventory.h"

namespace server {

class LotteryRulesTest : public RulesTest {
protected:
  ErrorCodeKind Draw(const std::string& id = "1") {
    return CodeOf("Lottery/DrawLottery", LotteryDrawLotteryRequest{1, id});
  }
  std::string SpecialWins() {
    std::string wins;
    auto detail = Ask("Lottery/GetLotteryDetail", LotteryGetLotteryDetailRequest{1, "1"}).LotteryDetailResponse;
    for (auto& prize : detail->GotSpecialRewardList) wins += std::to_string(prize->WinningAmount) + " ";
    return wins;
  }
  CommonButtonStateKind Button() { return Ask("Lottery/GetLotteryData").LotteryFirstScreenResponse->Button->StateKind; }
};

TEST_F(LotteryRulesTest, EachTicketWinsOnePrizeAndARankHasOnlySoManyWinnersAWeek) {
  constexpr int draws = 500;
  Begin("settled");
  Grant(Player(), Things::Of(ThingKind::Ticket, 4, draws));
  int jewels = Owned(Player(), Things::Jewels(1)), bells = Owned(Player(), Things::Bells(1));
  for (int i = 0; i < draws; i++) ASSERT_EQ(Draw(), ErrorCodeKind{});
  // The tickets are used up.
  EXPECT_NE(Draw(), ErrorCodeKind{});
  EXPECT_EQ(SpecialWins(), "3 50 ");
  // The limited prizes give 3 times 1000 and 50 times 100 jewels, 8000 in all. The other 447 draws
  // give 2000 bells each.
  EXPECT_EQ(Owned(Player(), Things::Jewels(1)), jewels + 3 * 1000 + 50 * 100);
  EXPECT_EQ(Owned(Player(), Things::Bells(1)), bells + (draws - 53) * 2000);

  _client = AddPlayer("settled");
  Grant(Player(), Things::Of(ThingKind::Ticket, 4, 80));
  for (int i = 0; i < 40; i++) Draw();
  // The first player has taken all the special prizes of this week, so another one finds none.
  EXPECT_EQ(SpecialWins(), "");
  Pass(engine::TimeSpan::FromDays(7));
  // In a new week the winners are counted from zero, and the 40 tickets kept back can win again.
  for (int i = 0; i < 40; i++) Draw();
  EXPECT_NE(SpecialWins(), "");
}

TEST_F(LotteryRulesTest, RestsInTheLastHourOfTheWeek) {
  Begin("regular");
  EXPECT_EQ(Draw("2"), ErrorCodeKind::OutOfTerm);
  SetTime("2030-01-07 03:59:59");
  EXPECT_EQ(Draw(), ErrorCodeKind{});
  SetTime("2030-01-07 04:00:00");
  EXPECT_EQ(Draw(), ErrorCodeKind::OutOfTerm);
  EXPECT_EQ(Button(), CommonButtonStateKind::Other);
  SetTime("2030-01-07 05:00:00");
  EXPECT_EQ(Button(), CommonButtonStateKind::Enabled);
  // Only the draw at 03:59:59 took a ticket; the refused ones cost none.
  EXPECT_EQ(Owned(Player(), Things::Of(ThingKind::Ticket, 4)), 9);
}

}  // namespace server
