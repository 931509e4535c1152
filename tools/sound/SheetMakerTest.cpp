/*
 * Follows tunes from their text to notes, samples and sheets, and reads the sheets back with the
 * engine's own reader. The tests compare what comes out with what Render made, and check accents,
 * errors in the order of lines, the build of a loop, and when a sheet is compressed.
 */
#include "tools/sound/SheetMaker.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <cmath>

#include "engine/audio/SheetContent.h"
#include "engine/files/Json.h"
#include "tools/sound/Synthesizer.h"

namespace content {
namespace {

const std::string Music = "loop\ntempo 120\npad 1 0 a3+c4+e4:4 f3+a3+c4\nflute 1 0.3 a4:2 c5 e5 c5\n";

// Cuts at the first line break, where the header ends. The cue has to be called "tune", the name
// the tests give to MakeSheet.
std::vector<int16_t> SamplesOf(const std::string& sheet) {
  engine::detail::SheetContent content(engine::ReadCueSheetHeader(sheet), sheet.substr(sheet.find('\n') + 1));
  return (*content.Clips.Find("tune"))->Samples->Values;
}

TEST(SheetMaker, MusicIsSmallSoundsAsItWasPlayedAndLoopsWithoutASeam) {
  std::vector<float> played = Render(ReadTune(Music));
  std::string sheet = MakeSheet("tune", Music).Sheet;
  EXPECT_LT(sheet.size(), played.size() * sizeof(int16_t) / 8);

  std::vector<int16_t> heard = SamplesOf(sheet);
  ASSERT_EQ(heard.size(), played.size());
  auto errorAt = [&](size_t i) { return heard[i] / 32767.0 - played[i]; };
  double signal = 0, noise = 0;
  for (size_t i = 0; i < heard.size(); i++) {
    signal += played[i] * played[i];
    noise += errorAt(i) * errorAt(i);
  }
  // An energy of 1/300 is about 25 decibels below the signal.
  EXPECT_LT(noise, signal / 300);
  // Index size - 2 is the last value of the left side, as 0 is its first, so one side is compared
  // with itself.
  EXPECT_LT(std::abs(errorAt(0) - errorAt(heard.size() - 2)), 0.005);
}

TEST(SheetMaker, AccentsStressTheBeatsOfEachBar) {
  std::vector<double> volumes;
  // The notes begin at beats 0, 0.5, 1, 1.5 and 2.5, the last being a chord of two. Two accents
  // make bars of two beats, so beats 0 and 2 keep 0.8 and beat 1 is halved.
  for (const Note& note : ReadTune("accents 1 0.5\nbox 0.8 0 a4:0.5*3 c5:1 a4+c5\n").Notes) {
    volumes.push_back(note.Volume);
  }
  EXPECT_EQ(volumes, (std::vector{0.8, 0.8, 0.4, 0.4, 0.8, 0.8}));
}

TEST(SheetMaker, ATempoAfterWhatItCountsIsRefusedWithItsLine) {
  for (const std::string counted : {"intro 4", "entries 0 4", "blocks 0 4", "box 1 0 a4*8"}) {
    // With the tempo first, eight beats at 60 last eight seconds, whichever line stands between.
    EXPECT_EQ(ReadTune("loop\ntempo 60\n" + counted + "\nbox 1 0 a4*8\n").Length, 8) << counted;
    try {
      ReadTune("loop\n" + counted + "\ntempo 60\nbox 1 0 a4*8\n");
      ADD_FAILURE() << counted;
    } catch (const std::runtime_error& error) {
      EXPECT_TRUE(std::string(error.what()).starts_with("line 3: the tempo")) << error.what();
    }
  }
}

TEST(SheetMaker, ALoopRepeatsNoIntroAndBeginsWithoutTheRingOfItsEnd) {
  // A note of the intro, a rest, and one that rings into the next round.
  const Tune tune = ReadTune("loop\ntempo 60\nintro 4\nspace 0\nbell 1 0 a4:1 -:9 a5:2\n");
  const std::vector<float> samples = Render(tune);
  // The tune lasts 12 seconds. The loop starts 2 seconds after the intro, and those 2 seconds are
  // added behind the end, which makes 14.
  ASSERT_EQ(samples.size(), 2 * 14 * SoundRate);
  EXPECT_EQ(LoopStartOf(tune), 6);
  auto loudest = [&](int second) {
    auto from = samples.begin() + 2 * second * SoundRate;
    return std::abs(*std::max_element(from, from + 2 * SoundRate));
  };
  EXPECT_GT(loudest(0), 0.1);
  // Second 5 is a rest in the first round, second 12 the same part of the tune after a5 has ended:
  // its ring is heard there, but softer than a struck note.
  EXPECT_LT(loudest(5), 1e-4);
  EXPECT_GT(loudest(12), 0.005);
  EXPECT_LT(loudest(12), 0.1);
}

TEST(SheetMaker, ShortSoundsStayPlainAndBrokenMusicIsRefused) {
  EXPECT_FALSE(engine::ReadCueSheetHeader(MakeSheet("tune", "tempo 600\nspace 0\ntick 1 0 a4\n").Sheet).IsVorbis);
  std::string sheet = MakeSheet("tune", Music).Sheet;
  // Overwrites the first bytes of the encoded samples and leaves the header and the size as they
  // were, so that the error comes from decoding.
  sheet.replace(sheet.find('\n') + 1, 64, 64, 'x');
  EXPECT_THROW(SamplesOf(sheet), engine::ParseError);
}

}  // namespace
}  // namespace content
