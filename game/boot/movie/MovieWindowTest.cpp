/*
 * Plays the opening in a real window and checks that its end, a repeated skip and a missing file
 * each treat the tutorial rightly. Open prepares the server's refusals, enters the window and
 * returns its video.
 */
#include "game/boot/movie/MovieWindow.h"

#include "engine/testing/ExpectedErrors.h"
#include "game/audio/SoundManager.h"
#include "game/audio/VideoController.h"
#include "game/boot/TutorialManager.h"
#include "game/data/DelvoConnectionManager.h"
#include "game/net/OnlinePictureTest.h"

namespace {

class MovieWindowTest : public OnlinePictureTest {
protected:
  // Each "Next" is refused with a message, so that the window stays and it can be counted.
  engine::Ref<VideoController> Open() {
    Common::Delvo().Initialization();
    player.SetFrameRate(10);
    player.Pass(1);
    const std::string refusal = R"({"Path": "Tutorial/Next", "ErrorCode": 26000, "Message": "次の場面へ"})";
    // Two refusals are prepared, so a second Next would show its own message and be noticed.
    Fail(refusal + "," + refusal);
    Common::Window().Change(TransitionCode("movie"));
    player.Wait("skip_button");
    player.Pass(1);
    return engine::FindFirst<MovieWindow>()->VideoController();
  }
};

TEST_F(MovieWindowTest, TheQuestionPausesItAndItsEndAdvancesTheTutorial) {
  engine::Ref<VideoController> video = Open();
  EXPECT_GT(video->Volume(), 0);
  player.Shot("movie_window.png");
  player.Tap("スキップ");
  player.Pass(40);
  // Had the movie reached its end meanwhile, HideAll would have closed the question.
  EXPECT_EQ(Message(), "オープニングをスキップする");
  player.Tap("キャンセル");
  player.Wait("次の場面へ");
  EXPECT_NEAR(video->CurrentVideoDuration, video->TotalVideoDuration, 1);
}

TEST_F(MovieWindowTest, ItAdvancesOnceHoweverOftenItIsSkipped) {
  Common::Sound().SetIsMute(true);
  EXPECT_EQ(Open()->Volume(), 0);
  // In the second round the question is answered again, but Finish has already run, so no message
  // may appear. Confirm closes the first message so that it isn't read twice.
  for (bool advances : {true, false}) {
    player.Tap("スキップ");
    player.Tap("OK");
    player.Pass(1);
    EXPECT_EQ(Message(), advances ? "次の場面へ" : "");
    if (advances) Confirm();
  }
}

TEST_F(MovieWindowTest, AMissingMovieCanStillBeSkipped) {
  // The errors are announced before Open, because loading starts in there.
  engine::ExpectError("opening_long_r.mp4");
  engine::ExpectError("no movie file");
  engine::ExpectError("load a video error");
  Common::Data().IsAdult = true;
  Open();
  player.Tap("スキップ");
  player.Tap("OK");
  player.Wait("次の場面へ");
}

}  // namespace
