#include "game/audio/SoundManager.h"

#include "engine/audio/CueSheetFile.h"
#include "engine/audio/Sound.h"
#include "game/audio/SoundLoader.h"
#include "game/core/define/Sound.h"
#include "game/data/SettingManager.h"
#include "game/framework/Common.h"
#include "game/framework/FrameworkTest.h"

namespace {

class SoundManagerTest : public FrameworkTest {
protected:
  void SetUp() override {
    engine::AppOptions options = Options();
    options.Sound = engine::SoundMode::Loopback;
    engine::App::Start(options);
    engine::Log::ClearLines();
    LogUtility::IsCorvaneFormat = false;
    Sound().SetUseStreamingAssets(true);
    engine::CueSheetHeader header{
        .Cues = {{.Name = "short", .Length = 0.5f, .Blocks = {}}, {.Name = "long", .Length = 20, .Blocks = {}}},
        .Rate = 8000};
    std::string samples;
    for (int i = 0; i < 160000; i++) samples += i / 10 % 2 ? std::string("\0\x20", 2) : std::string("\0\xe0", 2);
    _sheet = engine::WriteCueSheet(header, samples);
  }
  static SoundManager& Sound() { return Common::Sound(); }
  static void Pass(double seconds) { Steps(static_cast<int>(seconds * 60 + 0.5)); }
  // The loudest sample of that time.
  static float Loudest(double seconds) {
    engine::Sound::Rendered();
    Pass(seconds);
    float loudest = 0;
    for (float sample : engine::Sound::Rendered()) loudest = std::max(loudest, std::abs(sample));
    return loudest;
  }
  void LoadSheet(const std::string& name) {
    Sound().Loader().LoadCueSheet(name, _sheet);
    Steps(4);
    ASSERT_TRUE(Sound().Loader().IsComplete(name));
  }

  std::string _sheet;
};

TEST_F(SoundManagerTest, EffectsMusicAndVolumesAreHeard) {
  EXPECT_EQ(Loudest(0.2), 0);
  Sound().PlaySe(Define::Se::UI::ButtonClick);
  float click = Loudest(0.5);
  EXPECT_GT(click, 0.05f);
  Pass(1.5);
  EXPECT_FALSE(Sound().Se().IsPlaying());
  EXPECT_FALSE(Sound().Loader().IsComplete("button_click"));

  Sound().PlayBgm("sound_bgm_top_01_not_r");
  Pass(1);
  float music = Loudest(1);
  EXPECT_GT(music, 0.02f);
  SettingManager::GameSetting& setting = Common::Setting().SettingData;
  setting.SoundOn = setting.BgmOn = true;
  setting.SoundVolume = setting.BgmVolume = 0.5f;
  Sound().ApplyVolume();
  EXPECT_EQ(Sound().Bgm().MasterVolume(), 0.25f);
  Pass(0.1);
  EXPECT_LT(Loudest(1), music / 2);
  setting.BgmOn = false;
  Sound().ApplyMute();
  Pass(0.1);
  EXPECT_EQ(Loudest(0.5), 0);
}

TEST_F(SoundManagerTest, AnotherMusicFollowsTheFadeOfTheOld) {
  LoadSheet("long");
  Sound().PlayBgm("long");
  float full = Loudest(0.5);
  Sound().PlayBgm("sound_bgm_top_01_not_r");
  Sound().PlayBgm("title");  // a sheet that does not exist, and a change of mind
  Sound().PlayBgm("sound_bgm_top_01_not_r");
  Pass(0.25);
  EXPECT_NEAR(Loudest(0.05), full / 2, full / 6);
  Pass(1);
  EXPECT_FALSE(Sound().Bgm().FindPlayer("long", "long"));
  auto player = Sound().Bgm().FindPlayer("sound_bgm_top_01_not_r");
  ASSERT_TRUE(player);
  EXPECT_TRUE(player->IsPlaying());
  Sound().StopAll();
  Pass(0.1);
  EXPECT_EQ(Loudest(0.3), 0);
  EXPECT_FALSE(Sound().Bgm().IsPlaying());
}

TEST_F(SoundManagerTest, PlayersFadePauseAndStop) {
  LoadSheet("sheet");
  SoundGroup& voices = Sound().Voice();
  auto player = voices.Play("sheet", "long");
  float full = Loudest(0.2);
  int calls = 0;
  engine::Callback count{Sound(), [&] { calls++; }};
  player->Fade(0, 0.5f, count);
  EXPECT_EQ(calls, 1);
  Pass(0.05);
  EXPECT_NEAR(Loudest(0.1), full / 2, full / 50);
  player->FadeOut(0.2f, count).Stop();
  Pass(0.1);
  EXPECT_TRUE(player->IsPlaying());
  Pass(0.2);
  EXPECT_FALSE(voices.IsPlaying());
  EXPECT_EQ(calls, 1);

  voices.FadeOutAll(1, count);
  EXPECT_EQ(calls, 2);
  for (int i = 0; i < 4; i++) EXPECT_TRUE(voices.Play("sheet", i % 2 ? "short" : "long"));
  EXPECT_FALSE(voices.Play("sheet", "short"));
  voices.FadeAll(0.3f, 0.2f, count);
  Pass(0.25);
  EXPECT_EQ(calls, 2);
  Pass(0.1);
  EXPECT_EQ(calls, 3);
  voices.FindPlayer("sheet", "long")->SetVolume(0.5f).SetPitch(2).FadeOut(5);
  EXPECT_EQ(voices.FindPlayer("sheet", "long")->Pitch(), 1);
  voices.ForceStopAll();
  EXPECT_FALSE(voices.IsPlaying());
  Pass(0.05);
  EXPECT_EQ(Loudest(0.1), 0);
}

TEST_F(SoundManagerTest, SheetsBecomeCompleteOneAFrame) {
  SoundLoader& loader = Sound().Loader();
  for (const char* name : {"a", "b", "c"}) loader.LoadCueSheet(name, _sheet);
  auto complete = [&] { return loader.IsComplete("a") + loader.IsComplete("b") + loader.IsComplete("c"); };
  while (complete() == 0) Steps(1);
  EXPECT_EQ(complete(), 1);
  Steps(1);
  EXPECT_EQ(complete(), 2);
  Steps(1);
  EXPECT_EQ(complete(), 3);
  EXPECT_EQ(loader.GetCueSheetName("long"), "a");
  Sound().Se().Play("b", "short");
  loader.RemoveAllCueSheetSafe();
  EXPECT_EQ(complete(), 1);
  EXPECT_EQ(loader.GetCueSheetName("long"), "");
  Pass(0.6);
  loader.RemoveAllCueSheetSafe();
  EXPECT_EQ(complete(), 0);
}

TEST_F(SoundManagerTest, LoadsAlwaysCallBack) {
  engine::Log::SetFilter(engine::LogLevel::None);
  int calls = 0;
  engine::Callback count{Sound(), [&] { calls++; }};
  Sound().Load("no_such_sound", count);
  Sound().Load("../../secret", count);
  Sound().Load("sound--r--", count);
  Sound().LoadVoice("voice--r", false, count);
  Sound().LoadVoice("no_such_voice", false, count);
  Steps(5);
  EXPECT_EQ(calls, 5);
}

}  // namespace
