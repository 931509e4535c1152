/*
 * Plays the lottery through its texts and buttons as a player would. The first test speeds the
 * draw up and checks that the time scale is 1 again after the result opens, after it closes, and
 * after leaving in the middle. The second feeds the popup a hand-made detail, then checks that a
 * window without a popup does not cover the one below.
 */
#include "engine/app/Time.h"
#include "game/net/records/Campaigns.h"
#include "game/services/ServicesTest.h"
#include "game/services/lottery/LotteryPopup.h"
#include "game/widgets/button/SimpleButton.h"

using LotteryWindowTest = ServicesTest;

TEST_F(LotteryWindowTest, TheGameRunsAtItsOwnSpeedHoweverTheShowEnds) {
  Open("lottery/1/1");
  Play({"tap くじを引く", "tap 早送り"});
  auto fast = engine::Find("fast");
  // Presses the button directly and lets 0.1 seconds pass before the scale is looked at.
  auto speedUp = [&] {
    fast->SetActive(true);  // a show may have something to skip at any time
    fast->GetBelow<SimpleButton>().front()->OnPointerClick(nullptr);
    player.Pass(0.1f);
  };
  Play({"pass 0.2"});
  speedUp();
  Play({"wait くじをひらく"});
  // The higher speed lasts until the lot is opened; opening it brings the scale back to 1.
  EXPECT_EQ(engine::Time::Scale(), 4);
  Play({"tap くじをひらく", "wait とじる"});
  EXPECT_EQ(engine::Time::Scale(), 1);
  speedUp();
  EXPECT_EQ(engine::Time::Scale(), 4);
  Play({"tap とじる", "wait くじ券所持数：9 枚"});
  EXPECT_EQ(engine::Time::Scale(), 1);

  Play({"tap くじを引く", "tap 早送り", "key back", "wait くじをひらく"});  // the show covers the popup below
  Play({"tap くじをひらく", "wait とじる", "tap とじる", "wait くじ券所持数：8 枚"});
  EXPECT_EQ(engine::Time::Scale(), 1);
  Back();
  player.See("8 in other");

  Open("lottery/1/1");
  // The server refuses the first draw, so OK dismisses the error and the second tap draws.
  Play({R"(server {"FaultList": [{"Path": "Lottery/DrawLottery", "ErrorCode": 26000}]})", "tap くじを引く", "tap OK",
        "tap くじを引く", "tap 早送り"});
  Open("other");
  Play({"wait SerialCode"});
  EXPECT_EQ(engine::Time::Scale(), 1);
}

TEST_F(LotteryWindowTest, ShowsSpecialPrizesAndWithoutALotteryLeavesTheBackKeyAlone) {
  using namespace CorvaneServer;
  Open("lottery/1/1");
  LotteryDetailResponse detail{.BannerAssetName = "ui--banner--lottery--1", .Name = "はなびの星くじ"};
  detail.GotSpecialRewardList = {Rec<LotteryGotSpecialRewardItemResponse>::New({"ジュエル1,000個", 1}),
                                 Rec<LotteryGotSpecialRewardItemResponse>::New({"ジュエル100個", 12})};
  engine::FindFirst<LotteryPopup>()->SetData(detail);
  Play({"pass 0.1", "see ジュエル100個×12", "see ∞", "see 3名", "see disabled _drawButton", "shot lottery_won.png"});
  Back();

  Play({"clock 2030-01-07 04:30"});
  // The second code has one parameter, too few to name a lottery.
  for (const char* code : {"lottery/1/1", "lottery/1"}) {
    Open(code);
    player.SeeNot("lottery_popup");
    EXPECT_FALSE(Common::Window().IsCovered(*Common::Window().CurrentWindow())) << code;
  }
}
