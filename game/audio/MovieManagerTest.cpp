#include "game/audio/MovieManager.h"

#include "game/framework/Common.h"
#include "game/framework/FrameworkTest.h"

namespace {

class MovieManagerTest : public FrameworkTest {
protected:
  void SetUp() override {
    FrameworkTest::SetUp();
    Common::Movie();
    Steps(2);
    engine::Log::SetFilter(engine::LogLevel::None);
  }
  // What the stream of a play has said after that time.
  std::string PlayFor(float seconds) {
    auto said = std::make_shared<std::string>();
    _play.Subscribe(
        Common::Movie().Play(), engine::App::Owner(), [said] { *said += "started "; },
        [said](const std::exception_ptr&) { *said += "failed"; }, [said] { *said += "ended"; });
    Steps(static_cast<int>(seconds * 60));
    return *said;
  }

  engine::SubscriptionSlot _play;
};

TEST_F(MovieManagerTest, PlaysTheMovieThatWasLoadedLast) {
  MovieManager& movie = Common::Movie();
  movie.PreloadLocalMovie("opening_long.mp4");
  movie.PreloadLocalMovie("opanime_short.mp4");  // 8 seconds
  EXPECT_EQ(PlayFor(0.4f), "");
  EXPECT_EQ(PlayFor(7), "started ");
  movie.Hide();
  movie.PreloadLocalMovie("opanime_short.mp4");
  EXPECT_EQ(PlayFor(8.2f), "started ended");
  EXPECT_EQ(PlayFor(8.2f), "started ended");
  movie.SetLoop(true);
  EXPECT_EQ(PlayFor(17), "started ");
}

TEST_F(MovieManagerTest, AMissingMovieFails) {
  for (const char* name : {"none.mp4", "../../look.svg"}) {
    Common::Movie().PreloadLocalMovie(name);
    EXPECT_EQ(PlayFor(1), "failed") << name;
    Common::Movie().Hide();
  }
  Common::Movie().PreloadLocalMovie("opanime_short.mp4");
  EXPECT_EQ(PlayFor(1), "started ");
}

}  // namespace
