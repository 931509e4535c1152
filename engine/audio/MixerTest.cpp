/*
 * Runs the audio code from cue to rendered samples on a loopback device with a manual clock, and
 * measures loudness, frequency and jumps in what comes out. The fixture starts the app and adds a
 * sheet of test tones. Play starts a cue on a new object; Listen throws away what was rendered
 * before, steps the app and measures only the new samples. The last test stands apart: it opens
 * the real device mode and waits in real time.
 */
#include <AL/al.h>
#include <gtest/gtest.h>

#include <algorithm>
#include <chrono>
#include <cmath>
#include <numbers>
#include <thread>

#include "engine/app/App.h"
#include "engine/audio/AudioSource.h"
#include "engine/audio/CueSheet.h"
#include "engine/audio/CueSheetFile.h"
#include "engine/audio/Playback.h"
#include "engine/audio/Sound.h"
#include "engine/audio/SoundSource.h"
#include "engine/files/Files.h"
#include "engine/files/Log.h"
#include "engine/files/TestFolder.h"
#include "engine/object/SceneObject.h"

namespace engine {
namespace {

constexpr int Rate = 44100;

// A second each of 400 Hz at half loudness, of 800 Hz, and of silence.
std::string Tones() {
  std::vector<int16_t> samples(3 * Rate);
  for (int i = 0; i < 2 * Rate; i++) {
    double frequency = i < Rate ? 400 : 800;
    samples[i] = static_cast<int16_t>(16000 * std::sin(2 * std::numbers::pi * frequency * i / Rate));
  }
  return {reinterpret_cast<const char*>(samples.data()), samples.size() * sizeof(int16_t)};
}

// The cues share the same three seconds of samples, so the frequency tells which second is heard.
// "loop" plays 400 Hz once and then repeats the second from 1 to 2, which is 800 Hz.
const CueSheetHeader Header{.Cues = {{.Name = "tone", .Length = 1, .Blocks = {}},
                                     {.Name = "loop", .Length = 2, .LoopStart = 1, .LoopEnd = 2, .Blocks = {}},
                                     {.Name = "blocks", .Length = 3, .Blocks = {0, 1, 2}},
                                     {.Name = "entries", .Length = 3, .Blocks = {}, .Entries = {0, 1}},
                                     {.Name = "round", .Length = 2, .LoopEnd = 2, .Blocks = {0, 1}}},
                            .Rate = Rate};

struct Heard {
  double Loudness = 0;   // the mean of the power, as a share of a full sine's
  double Frequency = 0;  // from the crossings of zero
  double Jump = 0;       // the largest step between two samples
};

class MixerTest : public testing::Test {
protected:
  void SetUp() override {
    App::Start({.Sound = SoundMode::Loopback, .ManualClock = true, .ContentPath = _folder.Path});
    Sound::AddSheet("tones", WriteCueSheet(Header, Tones()));
    // Gives the sheet time to load before a cue is played; tests that add a sheet and play it at
    // once step twice as well.
    App::Step();
    App::Step();
  }
  void TearDown() override { App::Shutdown(); }

  static SoundSource& Play(const std::string& cue) {
    auto& source = SceneObject::New("sound")->Add<SoundSource>();
    source.SetSheet("tones");
    source.SetCue(cue);
    source.Start();
    return source;
  }

  static Heard Listen(double seconds) {
    Sound::Rendered();
    // The small margin keeps a rounding error from adding a step: 0.2 seconds must be four steps
    // of 0.05.
    for (double time = 0; time < seconds - 0.001; time += 0.05) App::Step(0.05f);
    std::vector<float> samples = Sound::Rendered();
    EXPECT_NEAR(samples.size() / 2.0 / Rate, seconds, 0.001);
    Heard heard;
    int crossings = 0;
    for (size_t i = 2; i < samples.size(); i += 2) {
      // Only the left channel is measured. The mean square of a full sine is 1/2, so the factor 2
      // brings it to 1, and a sine of half the height gives 0.5 after the root.
      heard.Loudness += 2 * samples[i] * samples[i] / (samples.size() / 2.0);
      heard.Jump = std::max<double>(heard.Jump, std::abs(samples[i] - samples[i - 2]));
      // Counts only the crossings upwards, one for each period, so 400 Hz gives 400 of them in a
      // second.
      crossings += samples[i] > 0 && samples[i - 2] <= 0;
    }
    heard.Loudness = std::sqrt(heard.Loudness);
    heard.Frequency = crossings / seconds;
    return heard;
  }

  TestFolder _folder;
};

TEST_F(MixerTest, HearsVolumesPausesAndStops) {
  EXPECT_EQ(Listen(0.2).Loudness, 0);
  SoundSource& source = Play("loop");
  double full = Listen(0.5).Loudness;
  EXPECT_GT(full, 0.2);
  source.SetVolume(0.5f);
  // Lets the new volume take hold, so that the change itself is not measured.
  Listen(0.05);
  EXPECT_NEAR(Listen(0.2).Loudness, full / 2, full / 50);
  source.SetCategory("Music");
  Sound::SetCategoryVolume("Music", 0.5f);
  Listen(0.1);
  EXPECT_NEAR(Listen(0.2).Loudness, full / 4, full / 50);
  source.Pause(true);
  Listen(0.05);
  EXPECT_EQ(Listen(0.2).Loudness, 0);
  source.Pause(false);
  // A quarter of the full loudness is due again; the lower bound leaves room for the moment in
  // which the sound returns.
  EXPECT_GT(Listen(0.2).Loudness, full / 5);
  source.Stop();
  EXPECT_LT(Listen(0.1).Jump, 0.1);  // no click
  EXPECT_EQ(Listen(0.2).Loudness, 0);
}

TEST_F(MixerTest, ManySoundsAtOnceDoNotClip) {
  for (int i = 0; i < 8; i++) Play("tone");
  App::Step(0.5f);
  float peak = 0;
  for (float sample : Sound::Rendered()) peak = std::max(peak, std::abs(sample));
  // Accepts a peak from 0.799 to 1.001. Eight equal tones in step would add up to far more than 1
  // without the limiter.
  EXPECT_NEAR(peak, 0.9, 0.101);
}

TEST_F(MixerTest, LoopsGoOnWithoutASeamAndOthersEnd) {
  SoundSource& loop = Play("loop");
  EXPECT_NEAR(Listen(1).Frequency, 400, 3);
  for (int i = 0; i < 3; i++) {
    Heard heard = Listen(1);
    EXPECT_NEAR(heard.Frequency, 800, 3);
    EXPECT_LT(heard.Jump, 0.1);
  }
  // The sound that plays holds its clip, so it goes on without the sheet.
  Sound::RemoveSheet("tones");
  EXPECT_GT(Listen(1).Loudness, 0.2);
  loop.Stop();
  Sound::AddSheet("tones", WriteCueSheet(Header, Tones()));
  App::Step();
  App::Step();
  SoundSource& tone = Play("tone");
  // The tone lasts one second: after 0.95 it must still play, after 1.1 it must have ended.
  Listen(0.95);
  EXPECT_EQ(tone.Status(), SoundStatus::Playing);
  Listen(0.15);
  EXPECT_EQ(tone.Status(), SoundStatus::Ended);
  EXPECT_EQ(Listen(0.2).Loudness, 0);
}

TEST_F(MixerTest, ARemovedSoundLeavesNothingWithTheDevice) {
  // The sheet goes while its sound still plays, and the object after it. The last 0.2 seconds are
  // four steps, more than the two updates that a released source needs until its buffer is let go.
  for (int i = 0; i < 5; i++) {
    SoundSource& source = Play("tone");
    Sound::RemoveSheet("tones");
    Listen(0.1);
    Destroy(source.SceneObject());
    Sound::AddSheet("tones", WriteCueSheet(Header, Tones()));
    Listen(0.2);
  }
  ALuint next = 0;
  alGenBuffers(1, &next);
  EXPECT_EQ(next, 1u);  // the lowest number is free again
}

TEST_F(MixerTest, ASheetIsHeardWhoseSamplesLieInAnotherFile) {
  const std::string folder = _folder.Path + "/Streaming/";
  WriteBytes(folder + "tones.acb", WriteCueSheet(Header));
  WriteBytes(folder + "tones.awb", Tones());
  // The first round passes the sheet as bytes and only its samples come from a file; the second
  // reads both from files.
  for (bool isStored : {false, true}) {
    isStored ? Sound::AddSheetFile("tones", "tones.acb", "tones.awb")
             : Sound::AddSheet("tones", WriteCueSheet(Header), "tones.awb");
    App::Step();
    App::Step();
    Play("tone");
    EXPECT_NEAR(Listen(0.5).Frequency, 400, 3) << isStored;
    // With the 0.5 seconds before, this outlasts the tone of one second, so nothing of it reaches
    // the next round.
    Listen(0.6);
  }
}

TEST_F(MixerTest, EachStartTakesTheNextEntry) {
  SoundSource& source = Play("entries");
  // There are two entries, so the third start comes back to the first.
  for (double frequency : {400, 800, 400}) {
    Listen(0.1);  // the one before dies away
    EXPECT_NEAR(Listen(0.5).Frequency, frequency, 5);
    source.Start();
  }
}

TEST_F(MixerTest, FollowsTheChosenBlock) {
  SoundSource& source = SceneObject::New("sound")->Add<SoundSource>();
  source.SetSheet("tones");
  source.SetCue("blocks");
  auto playback = source.Start();
  // Choosing block 0 during block 0 repeats it once. The first window, from 1.1 to 1.6 seconds,
  // therefore still hears 400 Hz, and the second, from 2.1 to 2.6, hears block 1 with 800 Hz.
  playback->SetNextBlock(0);
  Listen(1.1);
  EXPECT_NEAR(Listen(0.5).Frequency, 400, 5);
  EXPECT_EQ(playback->Block(), 0);
  Listen(0.5);
  EXPECT_NEAR(Listen(0.5).Frequency, 800, 5);
}

TEST_F(MixerTest, RepeatsTheLastBlockOfALoop) {
  auto playback = Play("round").Start();
  Listen(1.5);
  // At 1.5 seconds block 1 plays and is chosen again, so it fills the time from 2 to 3 and the
  // window from 2.1 to 2.9 hears 800 Hz. Then the loop returns to block 0, heard from 3.1 to 3.9.
  playback->SetNextBlock(1);
  Listen(0.6);
  EXPECT_NEAR(Listen(0.8).Frequency, 800, 5);
  Listen(0.2);
  EXPECT_NEAR(Listen(0.8).Frequency, 400, 5);
}

TEST_F(MixerTest, PlaysWavesLateAndAtAnotherPitch) {
  std::string tones = Tones().substr(0, 2 * Rate);
  // The length is given because the text contains zero bytes, at the first of which it would
  // otherwise end.
  std::string file("RIFF\0\0\0\0WAVEfmt \20\0\0\0\1\0\1\0\x44\xac\0\0\x88\x58\1\0\2\0\20\0data\x44\xac\0\0", 44);
  AudioSource& source = SceneObject::New("audio")->Add<AudioSource>();
  source.SetWave(Wave::Read(file + tones));
  source.SetPitch(2);
  source.SetLoop(true);
  // The step that reaches 0.3 seconds is rendered before the mixer lets the waiting voice begin,
  // so all of the first 0.3 are silent. Double pitch then turns 400 Hz into 800.
  source.PlayDelayed(0.28f);
  EXPECT_EQ(Listen(0.3).Loudness, 0);
  EXPECT_NEAR(Listen(0.5).Frequency, 800, 5);
}

// On a machine with a device it is heard, on others it is silent; the game runs the same.
TEST(SoundDeviceTest, SoundsRunWithAndWithoutADevice) {
  TestFolder folder;
  Log::ClearLines();
  App::Start({.Sound = SoundMode::Device, .ContentPath = folder.Path});
  auto stepWhile = [](auto isWaiting) {
    // Gives up after 12000 rounds of at least 5 milliseconds, about a minute, so that a sound that
    // never ends fails the test and does not hang it.
    for (int i = 0; i < 12000 && isWaiting(); i++) {
      std::this_thread::sleep_for(std::chrono::milliseconds(5));
      App::Step(0.005f);
    }
  };
  EXPECT_TRUE(Sound::IsInitialized());
  // A fifth of a second of zeros, as long as the cue says, so that the test makes no noise on a
  // real device.
  std::string silence(Rate / 5 * sizeof(int16_t), '\0');
  auto sheet =
      Sound::AddSheet("quiet", WriteCueSheet({{{.Name = "quiet", .Length = 0.2f, .Blocks = {}}}, Rate}, silence));
  stepWhile([&] { return sheet->IsLoading(); });
  auto& source = SceneObject::New("sound")->Add<SoundSource>();
  source.SetSheet("quiet");
  source.SetCue("quiet");
  source.Start();
  EXPECT_EQ(source.Status(), SoundStatus::Playing);
  stepWhile([&] { return source.Status() == SoundStatus::Playing; });
  EXPECT_EQ(source.Status(), SoundStatus::Ended);
  // A missing device is logged as info and passes; a warning or an error fails the test.
  for (const std::string& line : Log::Lines()) EXPECT_TRUE(line.starts_with("info")) << line;
  App::Shutdown();
}

}  // namespace
}  // namespace engine
