/*
 * Checks MovieWriter by reading its files back with the engine's own decoder and player. Both
 * tests write the same movie of one second, whose picture and sound change in the middle, so that
 * a wrong time shows as a wrong color or loudness. The first also feeds damaged bytes to the
 * decoder, and the second steps the clock by hand.
 */
#include "tools/movie/MovieWriter.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <cmath>

#include "engine/app/App.h"
#include "engine/audio/Sound.h"
#include "engine/files/Files.h"
#include "engine/files/ParseError.h"
#include "engine/files/TestFolder.h"
#include "engine/object/SceneObject.h"
#include "engine/video/MovieDecoder.h"
#include "engine/video/VideoPlayer.h"

namespace content {
namespace {

constexpr int SoundRate = 32000;

// A second: half of it red and silent, the rest blue with a tone.
void WriteMovie(const std::string& file) {
  std::vector<float> sound(2 * SoundRate);
  // Index 32000 of 64000 is sample 16000 of each channel, at half a second.
  for (size_t i = sound.size() / 2; i < sound.size(); i++) sound[i] = 0.5f * std::sin(i / 2 * 0.1f);
  MovieWriter writer(file, 64, 48, sound, SoundRate);
  Picture frame(64, 48);
  for (int i = 0; i < MovieWriter::FrameRate; i++) {
    for (size_t p = 0; p < frame.Data.size(); p++) {
      // Alpha is always full; red is in frames 0 to 11 and blue in 12 to 23.
      bool isFull = p % 4 == 3 || p % 4 == (i < MovieWriter::FrameRate / 2 ? 0 : 2);
      frame.Data[p] = isFull ? 255 : 0;
    }
    writer.Add(frame);
  }
  writer.Finish();
}

TEST(MovieWriterTest, PicturesComeBackAtTheirTimes) {
  engine::TestFolder folder;
  std::string file = folder.Path + "/a.mp4";
  WriteMovie(file);
  engine::detail::MovieDecoder decoder(file, true);
  constexpr struct {
    double Time;
    bool IsRed;
  } steps[] = {{0, true}, {0.3, true}, {0.8, false}, {0.1, true}, {0.95, false}};
  // The times also go backwards, from 0.8 to 0.1, so the decoder has to return to an earlier
  // picture.
  for (auto& step : steps) {
    auto picture = decoder.Read(step.Time);
    ASSERT_TRUE(picture) << step.Time;
    EXPECT_EQ(picture->Width, 64);
    EXPECT_EQ(picture->Data[0] > 200, step.IsRed) << step.Time;
    EXPECT_EQ(picture->Data[2] > 200, !step.IsRed) << step.Time;
  }
  EXPECT_FALSE(decoder.Read(0.95));  // the same again

  std::string bytes = engine::ReadBytes(file).value();
  EXPECT_TRUE(engine::detail::MovieDecoder(bytes, false).Read(0.5));
  EXPECT_THROW(engine::detail::MovieDecoder("no movie", false), engine::ParseError);
  // The damage follows from i alone, so a failure comes again in each run. Decoding may work or
  // throw ParseError; any other exception fails the test.
  for (size_t i = 1; i < 200; i++) {
    std::string broken = bytes;
    for (size_t at = i * 7; at < broken.size(); at += 97 + i) broken[at] = static_cast<char>(i);
    try {
      engine::detail::MovieDecoder damaged(broken, false);
      damaged.ReadSound();
      damaged.Read(0.5);
    } catch (const engine::ParseError&) {
    }
  }
}

TEST(MovieWriterTest, SoundKeepsStepWithTheMovie) {
  engine::TestFolder folder;
  engine::App::Start({.Sound = engine::SoundMode::Loopback, .ManualClock = true, .ContentPath = folder.Path});
  WriteMovie(folder.Path + "/a.mp4");
  engine::Ref<engine::VideoPlayer> player = engine::SceneObject::New("movie")->Add<engine::VideoPlayer>();
  int ends = 0;
  player->LoopPoint().Subscribe(*player, [&] { ends++; });
  player->SetUrl(folder.Path + "/a.mp4");
  player->SetLoop(true);
  player->Play();
  while (!player->IsPlaying()) engine::App::Step(0.01f);
  auto loudest = [](double seconds) {
    engine::Sound::Rendered();
    // The small allowance keeps rounding from adding a step: 0.4 seconds are 8.
    for (double time = 0; time < seconds - 0.001; time += 0.05) engine::App::Step(0.05f);
    float loudest = 0;
    for (float sample : engine::Sound::Rendered()) loudest = std::max(loudest, std::abs(sample));
    return loudest;
  };
  // A round is 0.4 + 0.2 + 0.3 + 0.1 seconds, the length of the movie. The second and fourth parts
  // are not judged, as the sound changes within them.
  for (int round = 0; round < 3; round++) {
    EXPECT_LT(loudest(0.4), 0.02f);
    loudest(0.2);
    EXPECT_GT(loudest(0.3), 0.2f);
    loudest(0.1);
    EXPECT_EQ(ends, round + 1);
  }
  player->SetMute(true);
  loudest(0.1);
  EXPECT_EQ(loudest(1), 0);
  player->SetLoop(false);
  loudest(2);
  // Three ends come from the rounds, the fourth in the 1.1 seconds while muted, and the fifth
  // where the player stops.
  EXPECT_EQ(ends, 5);
  EXPECT_FALSE(player->IsPlaying());
  engine::App::Shutdown();
}

}  // namespace
}  // namespace content
