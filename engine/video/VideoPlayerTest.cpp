/*
 * Tests the timing, events and failures of VideoPlayer, and the header reader against damaged
 * input. The movies are built here byte by byte, with a header and no real pictures. The clock
 * moves only by App::Step, so times and frame numbers can be compared exactly, and the fixture
 * gathers the player's events into one string.
 */
#include "engine/video/VideoPlayer.h"

#include <gtest/gtest.h>

#include <random>

#include "engine/app/App.h"
#include "engine/app/Time.h"
#include "engine/files/Files.h"
#include "engine/files/ParseError.h"
#include "engine/files/TestFolder.h"
#include "engine/net/TestServer.h"
#include "engine/object/SceneObject.h"
#include "engine/testing/ExpectedErrors.h"
#include "engine/video/MovieHeader.h"

namespace engine {
namespace {

std::string Number(uint32_t value) {
  std::string bytes;
  // Highest byte first, as the header reader expects.
  for (int shift = 24; shift >= 0; shift -= 8) bytes += static_cast<char>(value >> shift);
  return bytes;
}
std::string Box(const std::string& type, const std::string& content) {
  // The size counts its own head of 8 bytes, so an empty box says 8.
  return Number(content.size() + 8) + type + content;
}

// A movie without pictures: what its header says is all that counts.
std::string Movie(uint32_t thousandths, uint32_t frames) {
  // Laid out as version 0: version, two dates, 1000 units a second, length. 2000 thousandths are 2
  // seconds.
  std::string length = Number(0) + Number(0) + Number(0) + Number(1000) + Number(thousandths);
  auto track = [&](const std::string& kind, uint32_t samples) {
    std::string table = Box("stbl", Box("stsd", "") + Box("stsz", Number(0) + Number(0) + Number(samples)));
    return Box("trak",
               Box("mdia", Box("mdhd", length) + Box("hdlr", Number(0) + Number(0) + kind) + Box("minf", table)));
  };
  // The reader has to step over 5000 bytes to the header, and over a sound track whose 99 samples
  // would give a wrong frame count.
  return Box("ftyp", "isom") + Box("mdat", std::string(5000, 'x')) +
         Box("moov", Box("mvhd", length) + track("soun", 99) + track("vide", frames));
}

class VideoPlayerTest : public testing::Test {
protected:
  void SetUp() override {
    App::Start({.ManualClock = true, .ContentPath = _folder.Path});
    WriteBytes(_folder.Path + "/Streaming/Movie/a.mp4", Movie(2000, 60));
    _player = SceneObject::New("movie")->Add<VideoPlayer>();
    _player->Prepared().Subscribe(*_player, [this] { _events += "prepared "; });
    _player->LoopPoint().Subscribe(*_player, [this] { _events += "end "; });
    _player->Failed().Subscribe(*_player, [this] { _events += "failed "; });
  }
  void TearDown() override { App::Shutdown(); }
  // Hands out the events and empties the list, so each check sees only what came since the last
  // one.
  std::string Events() { return std::exchange(_events, ""); }

  TestFolder _folder;
  Ref<VideoPlayer> _player;
  std::string _events;
};

TEST_F(VideoPlayerTest, PlaysTheLengthOfAMovie) {
  EXPECT_EQ(_player->FrameRate(), 0);
  _player->SetUrl("Movie/a.mp4");
  _player->Play();
  _player->SceneObject()->SetActive(false);  // a hidden player goes on
  EXPECT_EQ(Events(), "");
  // A frame of no length is enough for the answer, but it does not come within Play itself.
  App::Step(0);
  EXPECT_EQ(Events(), "prepared ");
  EXPECT_TRUE(_player->IsPlaying());
  EXPECT_EQ(_player->FrameCount(), 60);
  EXPECT_EQ(_player->FrameRate(), 30);

  // Stops the scaled clock; the movie must run on regardless.
  Time::SetScale(0);
  App::Step(1.5f);
  EXPECT_EQ(_player->Frame(), 45);
  App::Step(0.5f);
  EXPECT_EQ(Events(), "end ");
  EXPECT_FALSE(_player->IsPlaying());
  // The time stands at 2 seconds, which would be frame 60, one more than there is.
  EXPECT_EQ(_player->Frame(), 59);

  _player->SetLoop(true);
  _player->SetSpeed(2);
  _player->Play();
  // Play began again at 0, and 1.25 seconds at double speed make 2.5, which wraps to 0.5.
  App::Step(1.25f);
  EXPECT_EQ(Events(), "end ");
  EXPECT_TRUE(_player->IsPlaying());
  EXPECT_EQ(_player->Time(), 0.5);

  _player->Stop();
  EXPECT_FALSE(_player->IsPrepared());
  // Stop has also taken back the wish to play, so preparing again must not start the movie.
  _player->Prepare();
  App::Step();
  _player->Prepare();  // ready already: told again
  App::Step();
  EXPECT_EQ(Events(), "prepared prepared ");
  EXPECT_FALSE(_player->IsPlaying());
}

TEST_F(VideoPlayerTest, PlaysFromTheWeb) {
  TestServer server;
  server.Http.Get("/a.mp4", [](const httplib::Request&, httplib::Response& response) {
    response.set_content(Movie(500, 15), "video/mp4");
  });
  _player->SetUrl(server.Url("/a.mp4"));
  _player->Play();
  App::Step();  // downloaded
  // The movie lasts half a second, so this one step reaches its end.
  App::Step(0.5f);
  EXPECT_EQ(Events(), "prepared end ");
}

TEST_F(VideoPlayerTest, TellsWhatCannotBePlayed) {
  ExpectError("cannot play the movie");
  WriteBytes(_folder.Path + "/Streaming/text.mp4", "no movie at all");
  WriteBytes(_folder.Path + "/Streaming/empty.mp4", Movie(0, 0));
  // A missing file, one without boxes, one of length 0, a path out of the folder and a server that
  // does not answer: each must fail exactly once.
  for (const char* url : {"none.mp4", "text.mp4", "empty.mp4", "../outside.mp4", "http://127.0.0.1:1/a.mp4", ""}) {
    _player->SetUrl(url);
    _player->Play();
    for (int i = 0; i < 3; i++) App::Step();
    EXPECT_EQ(Events(), "failed ") << url;
    EXPECT_FALSE(_player->IsPlaying());
  }
  _player->SetUrl("none.mp4");
  _player->Play();
  // The change of address stops the first load, whose failure must not be told any more.
  _player->SetUrl("Movie/a.mp4");  // the latest wish counts
  _player->Play();
  App::Step();
  EXPECT_EQ(Events(), "prepared ");

  // First ends the subscription after one failure, so the second try fails without starting a
  // third.
  _player->Failed().First().Subscribe(*_player, [this] { _player->Play(); });  // one more try from the handler
  _player->SetUrl("none.mp4");
  _player->Play();
  for (int i = 0; i < 3; i++) App::Step();
  EXPECT_EQ(Events(), "failed failed ");
}

TEST_F(VideoPlayerTest, SurvivesDamagedHeaders) {
  // The fixed seed repeats the same damage in each run.
  std::mt19937 random(1);
  const std::string movie = Movie(2000, 60);
  // Begins at the size in front of the name, so the size gets damaged too.
  size_t header = movie.find("moov") - 4;
  for (int i = 0; i < 20000; i++) {
    std::string damaged = movie.substr(header);
    // Changes one to four bytes; the next line also cuts off about one header in four.
    for (int changes = random() % 4; changes >= 0; changes--) damaged[random() % damaged.size()] = random();
    damaged.resize(random() % 4 ? damaged.size() : random() % damaged.size());
    try {
      auto found = detail::ReadMovieHeader(
          [&](uint64_t place, size_t count) { return place < damaged.size() ? damaged.substr(place, count) : ""; });
      // Either a usable length or a ParseError is right; another exception would fail the test.
      EXPECT_GT(found.Length, 0);
    } catch (const ParseError&) {
    }
  }
}

}  // namespace
}  // namespace engine
