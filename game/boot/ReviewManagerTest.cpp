/*
 * Plays through the endings of the review questions with real taps, and checks the opened pages,
 * the report to the server and the popup background.
 */
#include "game/boot/ReviewManager.h"

#include "engine/services/Recorder.h"
#include "game/net/OnlinePictureTest.h"

using ReviewManagerTest = OnlinePictureTest;

TEST_F(ReviewManagerTest, EachEndingIsReportedAndGivesTheBackgroundBack) {
  struct Case {
    const char *First, *Second;
    size_t Pages;  // opened so far
  };
  engine::Config::Set("AppReview.ReviewUrl", "https://store.example/review");
  engine::Config::Set("Contact.RootUrl", "https://support.example/");
  for (const Case& c : {Case{"はい", "レビューしない", 0},
                        {"いいえ", "閉じる", 0},
                        {"いいえ", "ご意見BOX in _confirmButton", 1},
                        {"はい", "レビューする", 2}}) {
    SCOPED_TRACE(c.Second);
    // Nothing may start before CanReview is set. In later rounds this also shows that the round
    // before has used the flag up.
    EXPECT_FALSE(Common::Review().ShowAppInReview());
    Common::Review().CanReview = true;
    EXPECT_TRUE(Common::Review().ShowAppInReview());
    player.Wait("お楽しみいただけていますでしょうか");
    // Neither a tap beside the popup nor the back key may close the question, or the next tap
    // would find no button.
    player.Tap({20, 320});
    player.PressKey("back");
    player.Tap(c.First);
    player.Pass(0.5f);
    bool isStore = std::string(c.First) == "はい";
    player.See(isStore ? "ルミヴェル運営より" : "確認");
    player.Shot(std::string("review_") + (isStore ? "store" : "opinion") + ".png");
    // The prepared failure makes the report visible: its message appears once the answer has been
    // sent.
    Fail(R"({"Path": "ReviewGuidance/Answer", "ErrorCode": 26000, "Message": "届きました"})");
    player.Tap(c.Second);
    player.Pass(1);
    // The recorder isn't emptied between rounds, so the count grows from 0 to 1 to 2.
    EXPECT_EQ(engine::Recorder::Calls("browser").size(), c.Pages);
    if (c.Pages == 2) {
      // After the store page no message may appear until the focus has gone and come back.
      EXPECT_EQ(Message(), "");
      player.SetFocus(false);
      player.SetFocus(true);
      player.Pass(1);
      player.See("レビューありがとうございました");
    }
    player.Wait("届きました");
    player.Tap("OK in front_popup");
    Common::PopUp().Info("お知らせ").Show();
    player.Pass(0.5f);
    // A tap on the background closes an ordinary popup again only if the holds have been given up.
    player.Tap({20, 320});
    player.WaitGone("お知らせ");
  }
}

TEST_F(ReviewManagerTest, NobodyIsThankedForAReviewThatCouldNotBeWritten) {
  Common::Review().CanReview = true;
  Common::Review().ShowAppInReview();
  // The third button closes the popup that stands in front after the attempt to open the store.
  for (const char* button : {"はい", "レビューする", "OK in front_popup"}) {
    player.Tap(button);
    player.Pass(0.5f);
  }
  Common::PopUp().Info("お知らせ").Show();
  player.Pass(0.5f);
  player.Tap({20, 320});
  player.WaitGone("お知らせ");
  // A return of the focus would bring the thanks if the routine were still waiting for it.
  player.SetFocus(false);
  player.SetFocus(true);
  player.Pass(1);
  player.SeeNot("レビューありがとうございました");
}
