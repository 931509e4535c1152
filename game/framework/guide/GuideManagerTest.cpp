/*
 * Plays guides, skits and single pictures in a logged-in UI, taps through them and checks the
 * message, the picture, the playing flags and the ends that callers hear. The fixture fetches the
 * guide list before each test, since first visits are looked up in it. Time passes in frames, 60
 * to the second, and a tap already includes some of them.
 */
#include "game/framework/guide/GuideManager.h"

#include "engine/input/Input.h"
#include "engine/testing/ExpectedErrors.h"
#include "engine/text/NovelText.h"
#include "engine/text/Utf16.h"
#include "engine/ui/Image.h"
#include "game/framework/guide/CommonMessageScreen.h"
#include "game/net/OnlineTest.h"
#include "game/net/records/Common.h"
#include "game/widgets/picture/ImageLoader.h"

namespace {

using CorvaneServer::CommonSkitResponse;
using Skits = std::vector<engine::Rec<CommonSkitResponse>>;

class GuideManagerTest : public OnlineTest {
protected:
  void SetUp() override {
    OnlineTest::SetUp();
    LogIn();
    Ui().GetGuideList();
    Step();
    ASSERT_TRUE(Ui().IsReady());
  }

  static UiManager& Ui() { return Common::Ui(); }
  static UiManager::GuideManager& Guide() { return Ui().Guide(); }
  // Rounded to whole frames: 0.15 s gives 9 and 0.3 s gives 18.
  static void Pass(float seconds) { Step(static_cast<int>(std::lround(seconds * 60))); }
  static void Tap() {
    engine::Input::Test::Press({300, 200});
    engine::Input::Test::Release();
    // The 9 frames let the tap take effect, so a test can read the screen straight afterwards.
    Pass(0.15f);
  }
  static engine::NovelText& Text() { return *Ui().MessageScreen().SceneObject()->GetBelow<engine::NovelText>(true)[0]; }
  // "" while no message is shown.
  static std::string Message() { return Ui().MessageScreen().SceneObject()->IsActive() ? Text().Text() : ""; }
  static bool IsPictureShown() { return Ui().GuideImage().SceneObject()->IsActive(); }
  // The order is speaker, message, face, skin, picture. An empty message makes a page of the
  // picture alone.
  static engine::Rec<CommonSkitResponse> Page(const std::string& message, const std::string& image = "") {
    return engine::Rec<CommonSkitResponse>::New({"いろは", message, "episode--spine--lantern", "sleepy", image});
  }
};

TEST_F(GuideManagerTest, TheFirstVisitPlaysTheGuideOfExactlyThatPlace) {
  for (const char* code : {"home/1", "Home", ""}) {
    EXPECT_TRUE(Guide().IsReadGuide(code));
    Guide().PlayFirstGuide(code);
    EXPECT_FALSE(Ui().PlayingGuide.Value());
  }
  EXPECT_FALSE(Guide().IsReadGuide("home"));
  Guide().PlayFirstGuide("home");
  std::vector<std::string> messages;
  // The limit of 30 makes a guide that never ends fail the test instead of hanging it.
  for (int taps = 0; taps < 30 && Ui().PlayingGuide.Value(); taps++) {
    Tap();
    // A tap may only complete the text and leave the message the same, so just the changes are
    // noted.
    if (messages.empty() || messages.back() != Message()) messages.push_back(Message());
  }
  EXPECT_FALSE(Ui().PlayingGuide.Value());
  EXPECT_EQ(messages.size(), 5);  // four pages, then none
  EXPECT_EQ(messages.back(), "");
  // Gives the request that marks the guide read time to be answered.
  Step();
  EXPECT_TRUE(Guide().IsReadGuide("home"));
  // Fetches the list anew, so the second check sees the server's record and not the one changed
  // locally.
  Ui().GetGuideList();
  Step();
  EXPECT_TRUE(Guide().IsReadGuide("home"));
}

TEST_F(GuideManagerTest, ATapCompletesTheTextAndTheNextOneTurnsThePage) {
  int ends = 0;
  Guide().PlaySkit({Page("お誕生日おめでとう！ケーキを焼いたよ。"), Page("ろうそくを消してね。")}).Subscribe(Ui(), [&] {
    ends++;
  });
  EXPECT_TRUE(Ui().PlayingSkit.Value());
  Pass(0.3f);
  // At 0.035 s each, no more than about 8 of the 19 characters can have been typed in 0.3 s.
  EXPECT_LT(Text().VisibleLength(), 15);
  Tap();
  // Visible length is compared in UTF-16 units, as the bytes of the UTF-8 string would be several
  // for each of these characters.
  EXPECT_EQ(Text().VisibleLength(), engine::Utf16Length(Text().Text()));
  Pass(1);
  EXPECT_EQ(Message(), "お誕生日おめでとう！ケーキを焼いたよ。");
  Tap();
  EXPECT_EQ(Message(), "ろうそくを消してね。");
  Pass(1);
  // The last page is complete, but the skit ends only with the tap that closes it.
  EXPECT_EQ(ends, 0);
  Tap();
  EXPECT_EQ(Message(), "");
  EXPECT_EQ(ends, 1);
  EXPECT_FALSE(Ui().PlayingSkit.Value());
}

TEST_F(GuideManagerTest, APictureIsSeenForASecond) {
  engine::ExpectError("picture--none");
  Guide().PlaySkit({Page("", "ui--user_icon--iroha"), Page("", "picture--none"), Page("おしまい。")});
  Pass(0.5f);
  EXPECT_TRUE(IsPictureShown());
  EXPECT_EQ(Message(), "");
  // Comes about half a second in, before the page listens for taps, so the picture must still be
  // there a second later.
  Tap();
  Pass(1);
  EXPECT_TRUE(IsPictureShown());
  Tap();
  Pass(1.2f);
  EXPECT_FALSE(IsPictureShown());  // it is missing, and the page goes on without it
  Tap();
  EXPECT_EQ(Message(), "おしまい。");
  EXPECT_FALSE(IsPictureShown());
}

TEST_F(GuideManagerTest, AStoppedGuideGivesTheScreenBackAndIsNotRead) {
  Guide().PlayFirstGuide("home");
  Pass(1);
  EXPECT_NE(Message(), "");
  UiManager::LightClean();
  EXPECT_FALSE(Ui().PlayingGuide.Value());
  // Were the run still alive, another message could appear in this second.
  Pass(1);
  EXPECT_EQ(Message(), "");
  EXPECT_FALSE(Guide().IsReadGuide("home"));
  Ui().ShowSingleGuideImage("ui--user_icon--iroha");
  // Stopped while the picture may still be loading; when it arrives during the next second it must
  // stay hidden.
  Guide().Stop();
  Pass(1);
  EXPECT_FALSE(IsPictureShown());
  Ui().ShowSingleGuideImage("ui--user_icon--iroha");
  Pass(0.2f);
  EXPECT_TRUE(IsPictureShown());
  Tap();
  EXPECT_FALSE(IsPictureShown());
  EXPECT_FALSE(Ui().PlayingGuide.Value());
}

TEST_F(GuideManagerTest, AGuideThatHasNotComeIsPlayedAtTheNextVisit) {
  Fail(R"({"Path": "Master/GetRaw", "ErrorCode": 10011})");
  Guide().PlayFirstGuide("home");
  Step();
  EXPECT_FALSE(Ui().PlayingGuide.Value());
  EXPECT_FALSE(Guide().IsReadGuide("home"));
  // The failed load must not be remembered: the second visit asks again and plays.
  Guide().PlayFirstGuide("home");
  Pass(1);
  EXPECT_NE(Message(), "");
}

TEST_F(GuideManagerTest, OneThatIsReplacedTellsItsEndAndLeavesNoGap) {
  std::string heard;
  Guide().PlaySkit({Page("おはよう。")}).Subscribe(Ui(), [&] { heard += "skit ended; "; });
  Ui().PlayingGuide.Changes().Subscribe(Ui(), [&](bool isPlaying) { heard += isPlaying ? "on; " : "off; "; });
  Guide().PlayFirstGuide("home");
  Pass(1);
  Ui().ShowSingleGuideImage("ui--user_icon--iroha");
  Pass(1);
  // PlayingGuide is on before the skit's end is heard. The picture then replaces the guide without
  // an "off", and the replaced guide stays unread.
  EXPECT_EQ(heard, "on; skit ended; ");
  EXPECT_FALSE(Guide().IsReadGuide("home"));
  Tap();
  EXPECT_EQ(heard, "on; skit ended; off; ");
}

TEST_F(GuideManagerTest, AGuideWithoutPagesEnds) {
  engine::ExpectError("Guide/nowhere");
  int ends = 0;
  Guide().PlayGuide("Guide/nowhere").Subscribe(Ui(), [&] { ends++; });
  // The flag is on even for a guide that turns out to have no pages; a step later it is off and
  // the end has been heard once.
  EXPECT_TRUE(Ui().PlayingGuide.Value());
  Step();
  EXPECT_FALSE(Ui().PlayingGuide.Value());
  EXPECT_EQ(ends, 1);
}

}  // namespace
