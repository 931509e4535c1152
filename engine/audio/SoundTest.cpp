/*
 * Drives sounds with a manual clock and compares their state after steps of known length. SetUp
 * starts the app for each test and TearDown shuts it down, so sheets and settings do not pass from
 * one test to the next. Tests with cues write SampleHeader into bytes, add them as a sheet and
 * step once, since the content comes only with a later frame. The last test feeds damaged bytes
 * straight to the two parsers.
 */
#include "engine/audio/Sound.h"

#include <gtest/gtest.h>

#include <random>

#include "engine/app/App.h"
#include "engine/app/Time.h"
#include "engine/audio/AudioSource.h"
#include "engine/audio/CueSheet.h"
#include "engine/audio/CueSheetFile.h"
#include "engine/audio/Playback.h"
#include "engine/audio/SoundSource.h"
#include "engine/files/Files.h"
#include "engine/files/ParseError.h"
#include "engine/files/TestFolder.h"
#include "engine/object/SceneObject.h"
#include "engine/testing/ExpectedErrors.h"

namespace engine {
namespace {

// Each cue serves its own case: click simply ends, music has a loop of its own from 2 to 10, and
// battle has three blocks of 2 seconds.
const CueSheetHeader SampleHeader{{
    {.Name = "click", .Length = 0.5f, .Blocks = {}},
    {.Name = "music", .Length = 10, .LoopStart = 2, .LoopEnd = 10, .Blocks = {}},
    {.Name = "battle", .Length = 6, .Blocks = {0, 2, 4}},
}};

class SoundTest : public testing::Test {
protected:
  void SetUp() override { App::Start({.ManualClock = true, .ContentPath = _folder.Path}); }
  void TearDown() override { App::Shutdown(); }
  static SoundSource& Source(const std::string& sheet, const std::string& cue) {
    auto& source = SceneObject::New("sound")->Add<SoundSource>();
    source.SetSheet(sheet);
    source.SetCue(cue);
    return source;
  }

  TestFolder _folder;
};

TEST_F(SoundTest, LoadsSheetsInALaterFrame) {
  ExpectError("cannot read the cue sheet");
  std::string file = WriteCueSheet(SampleHeader, "\n samples \n");
  WriteBytes(_folder.Path + "/Streaming/bgm/title.acb", file);
  auto sheet = Sound::AddSheet("fromBytes", file);
  auto stored = Sound::AddSheetFile("fromFile", "bgm/title.acb");
  auto missing = Sound::AddSheetFile("missing", "bgm/none.acb");
  // The loop ends before it starts, and the sheet must end up without data.
  auto broken = Sound::AddSheet("broken", "{\"Cues\":[{\"Name\":\"a\",\"Length\":1,\"LoopStart\":2,\"LoopEnd\":1}]}\n");
  EXPECT_TRUE(sheet->IsLoading());
  EXPECT_FALSE(sheet->HasData());
  App::Step();
  for (auto& good : {sheet, stored}) {
    EXPECT_FALSE(good->IsLoading());
    EXPECT_EQ(good->Cues(), (std::vector<std::string>{"click", "music", "battle"}));
    EXPECT_EQ(good->Cue("battle")->BlockCount, 3);
    EXPECT_EQ(good->Cue("music")->Length, 10);
    EXPECT_FALSE(good->Cue("none"));
  }
  for (auto& bad : {missing, broken}) {
    EXPECT_FALSE(bad->IsLoading());
    EXPECT_FALSE(bad->HasData());
  }
}

TEST_F(SoundTest, SourcesEndAfterTheirLength) {
  Sound::AddSheet("se", WriteCueSheet(SampleHeader));
  App::Step();
  // Sounds run by the unscaled clock, so a scale of 0 must not hold them.
  Time::SetScale(0);
  SoundSource& click = Source("se", "click");
  SoundSource& music = Source("se", "music");
  EXPECT_EQ(click.Status(), SoundStatus::Stopped);
  click.Start();
  music.Start();
  Sound::RemoveSheet("se");
  App::Step(0.4f);
  EXPECT_EQ(click.Status(), SoundStatus::Playing);
  click.Pause(true);
  App::Step(1);
  EXPECT_EQ(click.Status(), SoundStatus::Playing);
  click.Pause(false);
  click.SetPitch(0.5f);
  // 0.15 at half pitch adds 0.075 to 0.4, which makes 0.475 of 0.5; the next step adds 0.05 and
  // passes the end.
  App::Step(0.15f);
  EXPECT_EQ(click.Status(), SoundStatus::Playing);
  App::Step(0.1f);
  EXPECT_EQ(click.Status(), SoundStatus::Ended);
  App::Step(1000);
  EXPECT_EQ(music.Status(), SoundStatus::Playing);
  music.Stop();
  EXPECT_EQ(music.Status(), SoundStatus::Stopped);

  EXPECT_FALSE(click.Start());  // the sheet is gone by now
  EXPECT_EQ(click.Status(), SoundStatus::Ended);
}

TEST_F(SoundTest, BlocksFollowEachOtherOrTheChoice) {
  Sound::AddSheet("bgm", WriteCueSheet(SampleHeader));
  App::Step();
  SoundSource& battle = Source("bgm", "battle");
  auto playback = battle.Start();
  App::Step(1);
  EXPECT_EQ(playback->Block(), 0);
  playback->SetNextBlock(2);
  App::Step(0.5f);
  EXPECT_EQ(playback->Block(), 0);
  // From 1.5 the block ends after 0.5; the other 0.5 plays from 4, where block 2 begins, to 4.5.
  App::Step(1);
  EXPECT_EQ(playback->Block(), 2);
  playback->SetNextBlock(1);
  // 1.5 remain to the end at 6, then 0.5 plays from 2 on, up to 2.5.
  App::Step(2);
  EXPECT_EQ(playback->Block(), 1);
  App::Step(2);
  EXPECT_EQ(playback->Block(), 2);
  App::Step(2);
  EXPECT_EQ(battle.Status(), SoundStatus::Ended);
  // Stop drops the voice, and the playback, which does not own it, falls back to 0.
  battle.Stop();
  EXPECT_EQ(playback->Block(), 0);
}

TEST_F(SoundTest, ReadsGlobalSettings) {
  ExpectError("none.json");
  WriteText(_folder.Path + "/Streaming/sound.json", R"({"Categories":{"Music":0.25},"Variables":{"Tension":2}})");
  Sound::LoadSettings("sound.json");
  Sound::LoadSettings("none.json");
  Sound::SetCategoryVolume("Voice", 0.5f);
  EXPECT_EQ(Sound::CategoryVolume("Music"), 0.25f);
  EXPECT_EQ(Sound::CategoryVolume("Voice"), 0.5f);
  EXPECT_EQ(Sound::CategoryVolume("Other"), 1);
  EXPECT_EQ(Sound::GameVariable("Tension"), 2);
}

// One second of silence at 8 bits and 8,000 samples a second.
std::string WaveFile() {
  // The chunk of 3 bytes before the format has a padding byte, so the reader must get past unknown
  // chunks and odd sizes. The lengths are given because the text holds zeros.
  std::string file("RIFF\0\0\0\0WAVEjunk\3\0\0\0abc\0", 24);
  file += std::string("fmt \20\0\0\0\1\0\1\0\x40\x1f\0\0\x40\x1f\0\0\1\0\10\0data\x40\x1f\0\0", 32);
  return file + std::string(8000, '\x80');
}

TEST_F(SoundTest, AudioSourcePlaysAWave) {
  AudioSource& source = SceneObject::New("audio")->Add<AudioSource>();
  source.Play();  // nothing to play
  EXPECT_FALSE(source.IsPlaying());
  source.SetWave(Wave::Read(WaveFile()));
  EXPECT_EQ(source.Wave()->Length(), 1);

  source.PlayDelayed(0.5f);
  App::Step(0.4f);
  // A delayed start counts as playing, with its time at 0; 0.1 of the delay is left, so the next
  // step plays 0.25.
  EXPECT_TRUE(source.IsPlaying());
  EXPECT_EQ(source.Time(), 0);
  App::Step(0.35f);
  EXPECT_NEAR(source.Time(), 0.25f, 1e-5f);
  source.Pause();
  App::Step(1);
  EXPECT_FALSE(source.IsPlaying());
  source.Play();
  EXPECT_NEAR(source.Time(), 0.25f, 1e-5f);
  source.SetPitch(2);
  App::Step(0.5f);
  EXPECT_FALSE(source.IsPlaying());
  EXPECT_EQ(source.Time(), 0);

  source.SetTime(0.75f);
  source.SetPitch(-1);
  source.SetLoop(true);
  source.Play();
  // Backwards from 0.75 to −0.25, which the loop of 1 second turns into 0.75 again.
  App::Step(1);
  EXPECT_NEAR(source.Time(), 0.75f, 1e-5f);
}

TEST_F(SoundTest, SurvivesDamagedFiles) {
  std::mt19937 random(1);
  // The wave is cut to 100 bytes, so that a change often hits the 56 bytes before the samples.
  const std::string files[] = {WaveFile().substr(0, 100), WriteCueSheet(SampleHeader)};
  for (int i = 0; i < 20000; i++) {
    std::string file = files[i % 2];
    // Counts down to 0 inclusive, so 1 to 4 places are overwritten.
    for (int changes = random() % 4; changes >= 0; changes--) file[random() % file.size()] = random();
    // About one file in four is also cut short, perhaps to nothing.
    file.resize(random() % 4 ? file.size() : random() % file.size());
    try {
      if (i % 2 == 0) {
        EXPECT_GE(Wave::Read(file)->Length(), 0);
      } else {
        for (auto& cue : ReadCueSheetHeader(file).Cues) EXPECT_GE(cue.Length, 0);
      }
    } catch (const ParseError&) {
    }
  }
}

}  // namespace
}  // namespace engine
