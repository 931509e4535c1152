/*
 * Plays movies through the service in a running game and checks what its stream says, what is
 * heard and whether the connecting indicator shows. PlayFor starts a play, lets time pass and
 * returns what the stream has said as words in one string, which shows both the events and their
 * order.
 */
#include "game/audio/MovieManager.h"

#include "engine/testing/ExpectedErrors.h"
#include "engine/testing/Player.h"
#include "game/audio/ListeningTest.h"
#include "game/audio/VideoController.h"
#include "game/data/SettingManager.h"
#include "game/framework/loading/ConnectingUi.h"
#include "game/framework/window/UiManager.h"

namespace {

class MovieManagerTest : public ListeningTest {
protected:
  void SetUp() override {
    ListeningTest::SetUp();
    // Asked for once and given two frames, so that the tests begin with a service that is set up.
    Common::Movie();
    Steps(2);
    engine::Log::SetFilter(engine::LogLevel::None);
  }
  // What the stream of a play has said after that time.
  std::string PlayFor(float seconds) {
    // Shared with the callbacks, because the subscription in _play may outlive this call and still
    // write to it.
    auto said = std::make_shared<std::string>();
    _play.Subscribe(
        Common::Movie().Play(), engine::App::Owner(), [said] { *said += "started "; },
        [said](const std::exception_ptr&) { *said += "failed"; }, [said] { *said += "ended"; });
    Steps(static_cast<int>(seconds * 60));
    return *said;
  }
  static bool IsWaiting() { return Common::Ui().Connecting().PreloadImage->IsActive(); }
  static engine::Ref<VideoController> Controller() {
    return Common::Movie().SceneObject()->GetBelow<VideoController>(true).at(0);
  }

  engine::SubscriptionSlot _play;
};

TEST_F(MovieManagerTest, PlaysTheMovieThatWasLoadedLast) {
  MovieManager& movie = Common::Movie();
  movie.PreloadLocalMovie("opening_long.mp4");
  movie.PreloadLocalMovie("opanime_short.mp4");  // 8 seconds
  // After 24 frames the movie doesn't count as started yet, so the indicator has to show.
  EXPECT_EQ(PlayFor(0.4f), "");
  EXPECT_TRUE(IsWaiting());
  EXPECT_EQ(Controller()->TotalVideoDuration, 8);
  EXPECT_EQ(PlayFor(7), "started ");
  EXPECT_FALSE(IsWaiting());
  movie.Hide();
  movie.PreloadLocalMovie("opanime_short.mp4");
  // Longer than the 8 seconds of the movie, so the end is heard too; the next line plays it again
  // without a new load.
  EXPECT_EQ(PlayFor(8.2f), "started ended");
  EXPECT_EQ(PlayFor(8.2f), "started ended");
  movie.SetLoop(true);
  // 17 seconds hold two whole rounds of 8, and a looping movie tells of no end.
  EXPECT_EQ(PlayFor(17), "started ");
}

TEST_F(MovieManagerTest, AMissingMovieFails) {
  engine::ExpectError("cannot play the movie");
  // The second name leads out of the movie folder and has to fail like a missing file.
  for (const char* name : {"none.mp4", "../../look.svg"}) {
    Common::Movie().PreloadLocalMovie(name);
    EXPECT_EQ(PlayFor(1), "failed") << name;
    EXPECT_FALSE(IsWaiting());
    Common::Movie().Hide();
  }
  Common::Movie().PreloadLocalMovie("opanime_short.mp4");
  EXPECT_EQ(PlayFor(1), "started ");
}

TEST_F(MovieManagerTest, ADownloadedMovieIsHeardAtTheVolumeOfTheMusicAndCanBeSkipped) {
  Connect();
  MovieManager& movie = Common::Movie();
  int clicks = 0;
  movie.NextButtonClickAsObservable().Subscribe(movie, [&] { clicks++; });
  movie.PreloadMovie("opening_long.mp4");
  // Played twice, so that the click at the end would count double if each play subscribed to the
  // button anew.
  PlayFor(0.1f);
  EXPECT_EQ(PlayFor(2), "started ");
  EXPECT_GT(Loudest(1), 0.02f);
  Common::Setting().SettingData.BgmOn = false;
  Sound().ApplyMute();
  Pass(0.1);
  EXPECT_EQ(Loudest(0.5), 0);
  EXPECT_EQ(Controller()->SceneObject()->GetBelow<engine::VideoPlayer>().at(0)->Url().substr(0, 7), "http://");

  movie.SetActiveNextButton(true);
  Pass(1);
  engine::Player().Tap("next_button");
  EXPECT_EQ(clicks, 1) << "however often it was played";
}

TEST_F(MovieManagerTest, AMovieThatIsStillOnItsWayHasNotStarted) {
  Connect();
  engine::App::SetSettle(false);  // its download takes its own time
  Common::Movie().PreloadMovie("opening_long.mp4");
  // No frame runs here, so the state is seen right after the request.
  PlayFor(0);
  auto source = Controller()->SceneObject()->GetBelow<engine::VideoPlayer>().at(0);
  EXPECT_FALSE(source->IsPrepared());
  for (int frame = 0; frame < 60 && !source->IsPrepared(); frame++) {
    ASSERT_TRUE(IsWaiting());
    Steps(1);
  }
  engine::App::SetSettle(true);
  Pass(1);
  EXPECT_FALSE(IsWaiting());
}

TEST_F(MovieManagerTest, ALoadOrAStopEndsTheMovieAndTheWaitForIt) {
  MovieManager& movie = Common::Movie();
  const std::function<void()> endings[] = {[&] { movie.PreloadLocalMovie("opening_long.mp4"); }, [&] { movie.Stop(); }};
  for (auto& end : endings) {
    movie.PreloadLocalMovie("opening_long.mp4");
    PlayFor(0.2f);
    end();
    Pass(0.1);
    EXPECT_FALSE(IsWaiting());
    // Silence also shows that a newly loaded movie doesn't start by itself.
    EXPECT_EQ(Loudest(2), 0);
  }
}

TEST_F(MovieManagerTest, TheControllerTellsWhatWasLoadedLast) {
  engine::ExpectError("none.mp4");
  Lines said;
  auto load = [&](const std::string& url) {
    _play.Subscribe(
        Controller()->Load(url), engine::App::Owner(), [&](const std::string& loaded) { said.push_back(loaded); },
        [&](const std::exception_ptr&) { said.push_back("failed"); });
    Steps(3);
    return std::exchange(said, {});
  };
  const std::string movie = "Movie/opanime_short.mp4";
  // The first entry is what was loaded before, here nothing; the second is the outcome of this
  // load.
  EXPECT_EQ(load("Movie/none.mp4"), (Lines{"", "failed"}));
  // SetUp turned the log off; the warning looked for below needs this level.
  engine::Log::SetFilter(engine::LogLevel::Warning);
  Controller()->Load("Movie/opening_long.mp4");
  // The load above is overtaken before a frame has run, and its url is not told.
  EXPECT_EQ(load(movie), (Lines{"", movie}));
  EXPECT_TRUE(IsLogged("すでに動画ロード実行中です"));
  EXPECT_EQ(load(movie), (Lines{movie, movie}));

  Controller()->CalculateCameraDistance(1138, 0.4f);
  auto camera = Controller()->SceneObject()->GetBelow<engine::Camera>(true).at(0);
  EXPECT_NEAR(camera->Transform()->LocalPosition().z, -4.43f, 0.01f);
}

}  // namespace
