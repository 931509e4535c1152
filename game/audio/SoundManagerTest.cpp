/*
 * Checks the sound system by ear: a test loads a made-up cue sheet or uses a sound of the game,
 * asks the manager or a group to play it, lets time pass and then compares loudness, tones or the
 * state of the sources. Loudness is mostly judged against a measurement taken earlier in the same
 * test, so the expected values are shares such as a half. Time matters throughout, because the
 * waits are chosen to fall inside or after a fade, the length of a cue or the frames that loading
 * takes.
 */
#include "game/audio/SoundManager.h"

#include "engine/testing/ExpectedErrors.h"
#include "game/audio/ListeningTest.h"
#include "game/core/define/Sound.h"
#include "game/data/DataManager.h"
#include "game/data/SettingManager.h"

namespace {

class SoundManagerTest : public ListeningTest {
protected:
  using Tones = std::vector<int>;

  // Hides the LoadSheet of the base class, so a test that needs other contents than the common
  // sheet has to name ListeningTest::LoadSheet in full.
  void LoadSheet(const std::string& name) { ListeningTest::LoadSheet(name, _sheet); }
  // Looks at every source in the scene, whichever group owns it, so sounds left over from an
  // earlier step of a test count too.
  static int CountPlaying() {
    return static_cast<int>(std::ranges::count(engine::FindAll<engine::SoundSource>(), engine::SoundStatus::Playing,
                                               &engine::SoundSource::Status));
  }

  // Both cues share one 20 s tone of 400 Hz and differ only in length, so the loudness of one can
  // be compared with that of the other. "short" ends by itself after 0.5 s, which several waits
  // below rely on.
  std::string _sheet =
      engine::WriteCueSheet({{{.Name = "short", .Length = 0.5f}, {.Name = "long", .Length = 20}}, Rate}, Tone(400, 20));
};

TEST_F(SoundManagerTest, EffectsMusicAndVolumesAreHeard) {
  EXPECT_EQ(Loudest(0.2), 0);
  Sound().PlaySe(Define::Se::UI::ButtonClick);
  float click = Loudest(0.5);
  EXPECT_GT(click, 0.05f);
  // Long enough for the click to end. After that its sheet is expected to be gone as well, since
  // an effect gives up its sheet once it is over.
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
  // The volume of the whole sound and that of the music are multiplied: 0.5 * 0.5 = 0.25.
  EXPECT_EQ(Sound().Bgm().MasterVolume(), 0.25f);
  Pass(0.1);
  EXPECT_LT(Loudest(1), music / 2);
  setting.BgmOn = false;
  Sound().ApplyMute();
  Pass(0.1);
  EXPECT_EQ(Loudest(0.5), 0);
}

// The wish changes twice while the old music fades, and only the latest may count. The missing
// sheet in between must neither end the fade early nor keep the last wish from being played.
TEST_F(SoundManagerTest, AnotherMusicFollowsTheFadeOfTheOld) {
  LoadSheet("long");
  Sound().PlayBgm("long");
  float full = Loudest(0.5);
  Sound().PlayBgm("sound_bgm_top_01_not_r");
  Sound().PlayBgm("title");  // a sheet that does not exist, and a change of mind
  Sound().PlayBgm("sound_bgm_top_01_not_r");
  Pass(0.25);
  // Half of the 0.5 s of FadeTime is over, so the old music should be at about 1 - 0.25 / 0.5 =
  // 0.5 of its loudness. The tolerance is wide because the fade goes on during the measurement.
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

TEST_F(SoundManagerTest, MusicThatIsWantedAgainWhileItFadesComesBack) {
  LoadSheet("long");
  const std::string next = "sound_bgm_top_01_not_r";
  Sound().PlayBgm("long");
  float full = Loudest(0.5);
  Sound().PlayBgm(next);
  // Leaves 0.1 s of the fade, with the old music down to about 1 - 0.4 / 0.5 = 0.2. Coming back
  // must rise from there, so the next measurement still has to lie below half.
  Pass(0.4);
  Sound().PlayBgm("long");
  EXPECT_LT(Loudest(0.05), full / 2) << "it goes on from where it was";
  Pass(1);
  EXPECT_TRUE(Sound().Bgm().IsPlayingCueSheet("long"));
  EXPECT_FALSE(Sound().Bgm().IsPlayingCueSheet(next));
  EXPECT_NEAR(Loudest(0.5), full, full / 50);
}

// Stopping the whole group also cancels the music that waits for its turn, whether the stop is
// forced or not. Stopping just the old cue by its names leaves that wish alive, and the next music
// begins.
TEST_F(SoundManagerTest, AStopOfTheGroupEndsASwitchOfMusic) {
  LoadSheet("long");
  const std::string next = "sound_bgm_top_01_not_r";
  for (bool isForced : {false, true}) {
    Sound().PlayBgm("long");
    Pass(1);
    EXPECT_TRUE(Sound().Bgm().IsPlayingCueSheet("long")) << isForced;
    Sound().PlayBgm(next);
    // Lies within the 0.5 s fade, so the stop meets a switch that still waits.
    Pass(0.2);
    isForced ? Sound().Bgm().ForceStopAll() : Sound().Bgm().StopAll();
    Pass(1.5);
    EXPECT_FALSE(Sound().Bgm().IsPlaying()) << isForced;
  }
  Sound().PlayBgm("long");
  Pass(0.2);
  Sound().PlayBgm(next);
  Sound().Bgm().Stop("long", "long");
  Pass(1.5);
  EXPECT_TRUE(Sound().Bgm().IsPlayingCueSheet(next)) << "only the old one was stopped";
}

TEST_F(SoundManagerTest, PlayersFadePauseAndStop) {
  LoadSheet("sheet");
  SoundGroup& voices = Sound().Voice();
  auto player = voices.Play("sheet", "long");
  float full = Loudest(0.2);
  int calls = 0;
  engine::Callback count{Sound(), [&] { calls++; }};
  player->Fade(0, 0.5f, count);
  // A fade of zero length reaches its volume and calls back before Fade returns.
  EXPECT_EQ(calls, 1);
  Pass(0.05);
  EXPECT_NEAR(Loudest(0.1), full / 2, full / 50);
  // Stop during a fade waits for its end and takes the place of the callback given to that fade.
  // That is why the sound still plays after 0.1 s, is over after 0.3 s, and the count stays at 1.
  player->FadeOut(0.2f, count).Stop();
  Pass(0.1);
  EXPECT_TRUE(player->IsPlaying());
  Pass(0.2);
  EXPECT_FALSE(voices.IsPlaying());
  EXPECT_EQ(calls, 1);

  // With nothing playing there is nothing to wait for, so the callback comes at once.
  voices.FadeOutAll(1, count);
  EXPECT_EQ(calls, 2);
  // Four sounds use up the players of the voice group, so the fifth request gets none.
  for (int i = 0; i < 4; i++) EXPECT_TRUE(voices.Play("sheet", i % 2 ? "short" : "long"));
  EXPECT_FALSE(voices.Play("sheet", "short"));
  // Four players fade, but the callback comes once for all of them: not yet after 0.25 s, and by
  // 0.35 s, when the 0.3 s are over.
  voices.FadeAll(0.3f, 0.2f, count);
  Pass(0.25);
  EXPECT_EQ(calls, 2);
  Pass(0.1);
  EXPECT_EQ(calls, 3);
  // The pitch is limited to 1, so the 2 has no effect. The fade of 5 s is there to show that
  // ForceStopAll does not wait for it.
  voices.FindPlayer("sheet", "long")->SetVolume(0.5f).SetPitch(2).FadeOut(5);
  EXPECT_EQ(voices.FindPlayer("sheet", "long")->Pitch(), 1);
  voices.ForceStopAll();
  EXPECT_FALSE(voices.IsPlaying());
  Pass(0.05);
  EXPECT_EQ(Loudest(0.1), 0);
}

// A fade that interrupts another begins with the time already spent, not at zero. The steps build
// on each other, so their order and waits cannot be changed singly.
TEST_F(SoundManagerTest, AFadeTakesOverTheTimeOfTheOneThatItInterrupts) {
  LoadSheet("sheet");
  auto player = Sound().Se().Play("sheet", "long");
  float full = Loudest(0.2);
  int calls = 0;
  const struct {
    const char* Name;
    std::function<void()> Do;
    double Wait;
    float Share;  // of the full loudness, afterwards
  } steps[] = {
      {"from silence", [&] { player->FadeIn(2); }, 1, 0.5f},
      {"paused", [&] { player->Suspend(); }, 0.5, 0},
      {"the fade went on", [&] { player->Resume(); }, 0.6, 1},
      {"out",
       [&] {
         player->FadeOut(2, {Sound(), [&] { calls++; }});
       },
       0.8, 0.6f},
      {"begins at 40 %", [&] { player->Fade(2, 0); }, 0.2, 0.3f},
      {"stops at its end", [&] { player->Stop(); }, 0.5, 0.15f},
      {"stopped", [] {}, 0.6, 0},
  };
  for (auto& step : steps) {
    step.Do();
    Pass(step.Wait);
    EXPECT_NEAR(Loudest(1 / 60.0) / full, step.Share, 0.05f) << step.Name;
  }
  // The callback of the fade out runs once, although another fade cut it off.
  EXPECT_EQ(calls, 1);
  EXPECT_FALSE(Sound().Se().IsPlaying());
}

TEST_F(SoundManagerTest, AFadeThatIsCutOffLeavesNothingToTheNextSound) {
  LoadSheet("sheet");
  SoundGroup& group = *SoundGroup::Create("One", Sound().Transform(), Sound().Loader(), 1);
  group.Initialization();
  group.SetMasterVolume(1);
  group.Play("sheet", "long")->FadeIn(2);
  Pass(1);
  group.ForceStopAll();
  group.Play("sheet", "long");
  float full = Loudest(0.1);
  group.ForceStopAll();
  group.Play("sheet", "long")->FadeIn(2);
  Pass(0.2);
  // 0.2 of 2 s give 0.1. Had the second spent in the first fade been carried over, it would be
  // about 0.6.
  EXPECT_NEAR(Loudest(1 / 60.0) / full, 0.1f, 0.05f);
}

// The group has a single player, so the second sound uses the one that the first has changed. Play
// clears the category but leaves the volume of the player, which lasts until ResetVolume.
TEST_F(SoundManagerTest, APlayerKeepsItsVolumeButNotItsCategory) {
  LoadSheet("sheet");
  SoundGroup& group = *SoundGroup::Create("One", Sound().Transform(), Sound().Loader(), 1);
  group.Initialization();
  auto player = group.Play("sheet", "long");
  EXPECT_EQ(Loudest(0.1), 0) << "nobody has given the group a volume";
  group.SetMasterVolume(1);
  float full = Loudest(0.1);
  Sound().SetCategoryVolume("Quiet", 0);
  player->SetVolume(0.5f).SetCategory("Quiet");
  Pass(0.05);
  EXPECT_EQ(Loudest(0.1), 0);
  group.ForceStopAll();
  group.Play("sheet", "long");
  EXPECT_NEAR(Loudest(0.1), full / 2, full / 50);
  group.ResetVolume();
  EXPECT_NEAR(Loudest(0.1), full, full / 50);
}

TEST_F(SoundManagerTest, SelectorsControlsAndVariablesChooseTheLayers) {
  engine::CueRecord cue{.Name = "music", .Length = 1, .LoopEnd = 1};
  cue.Layers = {{.Start = Rate, .Selector = "BGM", .Label = "BGM01"},
                {.Start = 2 * Rate, .Selector = "BGM", .Label = "BGM02"},
                {.Start = 3 * Rate, .Control = "Any"},
                {.Start = 4 * Rate, .Control = "sanvalue"}};
  // The sample data is five tones of one second in a row. The cue itself plays the first, and each
  // layer starts a whole number of seconds later, so every tone heard names the layer it comes
  // from.
  const Tones all{200, 400, 600, 800, 1000};
  std::string samples;
  for (int frequency : all) samples += Tone(frequency, 1);
  ListeningTest::LoadSheet("music", engine::WriteCueSheet({{cue}, Rate}, samples));
  Sound().PlayBgm("music");
  auto player = Sound().Bgm().FindPlayer("music");
  // Each step adds to the state left by the one before. A label that no layer knows silences both
  // selector layers, and the value set on the player prevails over the game variable, so 1000 Hz
  // goes away while 800 Hz stays.
  const std::pair<std::function<void()>, Tones> steps[] = {
      {[] {}, {200, 400}},
      {[&] { player->SetSelectorLabel("BGM", "BGM02"); }, {200, 600}},
      {[] { Sound().SetBgmAisac(0.7f); }, {200, 600, 800}},
      {[] { Sound().SetGameVariable("sanvalue", 0.5f); }, {200, 600, 800, 1000}},
      {[&] { player->SetSelectorLabel("BGM", "unknown").SetAisacControlValue("sanvalue", 0); }, {200, 800}},
      {[&] { player->Suspend(); }, {}},
      {[&] { player->Resume(); }, {200, 800}},
  };
  for (auto& [change, tones] : steps) {
    change();
    Pass(0.05);
    EXPECT_EQ(TonesAmong(all, 0.3), tones);
  }
}

// A skill that strikes four foes five times.
TEST_F(SoundManagerTest, ABlowOnManyIsOneSoundAndLeavesRoomForTheNext) {
  LoadSheet("short");
  Sound().PlaySe("short", false);
  const float one = Loudest(0.1);
  Pass(0.6);
  // The first sound has ended after 0.6 s and taken its sheet with it, so the sheet is needed
  // again.
  LoadSheet("short");
  for (int blow = 0; blow < 5; blow++) {
    for (int foe = 0; foe < 4; foe++) Sound().PlaySe("short", false);
    Pass(0.05);  // what gives way fades
    EXPECT_LT(Loudest(0.1), 2.1f * one) << blow;
    int heard = 0, begun = 0;
    for (auto& source : engine::FindAll<engine::SoundSource>()) {
      heard += source->Status() == engine::SoundStatus::Playing;
      // Blows are about 0.15 s apart, so a source younger than 0.2 s belongs to the present one.
      // Exactly one is wanted: none would mean a mute blow, more would mean one sound per foe.
      begun += source->Status() == engine::SoundStatus::Playing && source->Time() < 0.2;
    }
    EXPECT_LE(heard, 2) << blow;
    EXPECT_EQ(begun, 1) << blow << " is mute";
  }
}

// Cues named like the sheet, with or without a number, are variants of one effect, and the same
// one must not come twice running. "echo" is in the sheet but must not be drawn.
TEST_F(SoundManagerTest, ABlowSoundsAnotherWayEachTime) {
  const std::map<std::string, std::vector<std::string>> sheets{{"blow", {"blow", "blow_2", "blow_3", "echo"}},
                                                               {"kick", {"kick", "kick_2"}}};
  for (auto& [name, cues] : sheets) {
    engine::CueSheetHeader header{{}, Rate};
    for (const std::string& cue : cues) header.Cues.push_back({.Name = cue, .Length = 1});
    const std::string sheet = engine::WriteCueSheet(header, Tone(400, 1));
    std::string last;
    for (int i = 0; i < 24; i++) {
      ListeningTest::LoadSheet(name, sheet);  // it is given up when it has ended
      for (int foe = 0; foe < 3; foe++) Sound().PlaySe(name, false);
      // The youngest playing source has the smallest time. Sources that do not play are ranked at
      // 1000 so that they cannot win.
      auto newest = std::ranges::min(engine::FindAll<engine::SoundSource>(), {}, [](const auto& source) {
        return source->Status() == engine::SoundStatus::Playing ? source->Time() : 1000;
      });
      EXPECT_TRUE(newest->Cue().starts_with(name)) << newest->Cue();
      EXPECT_NE(newest->Cue(), last);
      last = newest->Cue();
      Pass(i % 4 < 3 ? 0.18 : 2);  // blows soon after each other, and one when they have long ended
    }
  }
}

TEST_F(SoundManagerTest, TheVariantsOfACryAreOneSound) {
  LoadSheet("beast");
  SoundGroup& voices = Sound().Voice();
  const struct {
    const char* Cue;
    float Wait;  // before it
    bool TakesPlayer;
    // An equal cry at the same moment is dropped, and one 0.1 s later gets its own player. The
    // fourth returns no player, yet the first is gone afterwards and two sources still play.
    int Playing;  // from then on
  } cries[] = {{"short", 0, true, 1}, {"long", 0, false, 1}, {"long", 0.1f, true, 2}, {"long", 0.1f, false, 2}};
  for (auto& cry : cries) {
    Pass(cry.Wait);
    EXPECT_EQ(bool(voices.PlayAmongEqual("beast", cry.Cue)), cry.TakesPlayer);
    auto sources = engine::FindAll<engine::SoundSource>();
    EXPECT_EQ(std::ranges::count(sources, engine::SoundStatus::Playing, &engine::SoundSource::Status), cry.Playing);
  }
  EXPECT_FALSE(voices.FindPlayer("beast", "short")) << "the first gives way";
  voices.Play("beast", "long");
  Pass(0.1f);
  EXPECT_FALSE(voices.PlayAmongEqual("beast", "long")) << "there were already three";
}

TEST_F(SoundManagerTest, AVoiceByItsPlaceIsHeardAtOnceWhateverWasSaidBefore) {
  for (const std::string girl : {"iroha", "kaori", "seira"}) {
    engine::CueSheetHeader header{{}, Rate};
    for (int i = 1; i <= 9; i++) header.Cues.push_back({.Name = girl + "_strike_" + std::to_string(i), .Length = 2});
    ListeningTest::LoadSheet("voice_battle_" + girl, engine::WriteCueSheet(header, Tone(400, 2)));
  }
  for (const char* girl : {"iroha", "kaori", "seira"}) Sound().PlayVoice(std::string("battle_skill_arts_") + girl);
  EXPECT_EQ(CountPlaying(), 3);
  Pass(0.1);
  Sound().PlayVoice("battle_skill_arts_iroha");
  // The first voice of the same girl still sounds, as it lasts 2 s. A voice asked for by its place
  // does not replace it.
  EXPECT_EQ(CountPlaying(), 4);

  constexpr int draws = 1000;
  std::map<std::string, int> drawn;
  for (int i = 0; i < draws; i++) drawn[Sound().GetVoiceResourceName("battle_skill_arts_iroha")->CueName]++;
  EXPECT_GE(drawn.size(), 3u);
  // The draw should be even: with three cues each is expected about 333 times, give or take 83.
  // That is more than five standard deviations of a fair draw, so chance hardly ever fails the
  // test.
  for (auto& [cue, count] : drawn) EXPECT_NEAR(count, draws / drawn.size(), draws / 12.0) << cue;
}

TEST_F(SoundManagerTest, ANamedVoiceStopsTheLastOneOnly) {
  for (const char* sheet : {"a", "b", "c"}) LoadSheet(sheet);
  Sound().PlayVoice("a", "short");
  Pass(0.7);
  for (int i = 0; i < 4; i++) Sound().Voice().Play("b", "long");  // with all players, also that of the one that ended
  Sound().PlayVoice("c", "long");
  // The player that spoke last for PlayVoice now holds a voice of someone else, which must not be
  // stopped for the new one. As all four are busy, the new voice is dropped and four go on.
  EXPECT_EQ(CountPlaying(), 4);
  Sound().StopAll();
  Pass(0.1);
  Sound().PlayVoice("c", "long");
  Sound().PlayVoice("b", "long");
  EXPECT_EQ(CountPlaying(), 1);
}

// Nine different effects meet eight players, so the last is dropped and the earlier ones go on.
// The names differ because equal effects would be merged into one.
TEST_F(SoundManagerTest, ASoundThatFindsAllPlayersBusyIsDropped) {
  const std::string effects = "abcdefghi";
  for (const char effect : effects) {
    const std::string name(1, effect);
    ListeningTest::LoadSheet(name, engine::WriteCueSheet({{{.Name = name, .Length = 20}}, Rate}, Tone(400, 20)));
    Sound().PlaySe(name, false);
  }
  for (const char effect : effects) {
    EXPECT_EQ(Sound().Se().IsPlayingCueSheet(std::string(1, effect)), effect != effects.back()) << effect;
  }
}

TEST_F(SoundManagerTest, ASoundOutlivesTheSheetThatItsTwinUnloads) {
  LoadSheet("short");
  Sound().PlaySe("short", false);
  Pass(0.3);
  Sound().PlaySe("short", false);
  // The first sound ended at 0.5 s and its sheet was unloaded, while the second has played for
  // only 0.3 s and must still be heard.
  Pass(0.3);
  EXPECT_FALSE(Sound().Loader().IsComplete("short"));
  EXPECT_EQ(TonesAmong({400}, 0.1), Tones{400});
}

TEST_F(SoundManagerTest, ABrokenSheetStaysSilentAndKeepsNobodyWaiting) {
  engine::ExpectError("cannot read the cue sheet");
  Sound().Loader().LoadCueSheet("short", "no sheet");
  Sound().PlaySe("short", false);
  EXPECT_EQ(Loudest(0.2), 0);
  // A sheet that cannot be read stays in the state of loading, so the effect keeps waiting.
  // Removing the sheet has to end that wait, or the effect would sound as soon as a good sheet of
  // the same name arrives.
  EXPECT_TRUE(Sound().Loader().IsLoading("short"));
  EXPECT_TRUE(IsLogged("cannot read the cue sheet short"));
  engine::Log::ClearLines();
  Sound().Loader().RemoveCueSheet("short");
  LoadSheet("short");
  EXPECT_EQ(Loudest(0.2), 0) << "the old wish is over";
}

TEST_F(SoundManagerTest, EachEditionSkipsTheSoundsOfTheOther) {
  for (auto text : {"delvo.database.unknown", "is not managed"}) engine::ExpectError(text);
  Connect();
  engine::Log::SetFilter(engine::LogLevel::Error);
  const struct {
    const char* Name;
    bool IsAdult, SkipsEffect, SkipsVoice;
  } cases[] = {{"a--r--b", false, true, true}, {"a--r", false, false, true},     {"a--Rpart--b", false, false, true},
               {"a--rx", false, false, false}, {"a_not_r", false, false, false}, {"a_not_r", true, true, true},
               {"a--r--b", true, false, false}};
  for (auto& c : cases) {
    Common::Data().IsAdult = c.IsAdult;
    // There are no such files: whatever is asked for leaves an error.
    auto isSkipped = [] {
      Steps(3);
      bool isAsked = IsLogged("error");
      engine::Log::ClearLines();
      return !isAsked;
    };
    Sound().Load(c.Name);
    EXPECT_EQ(isSkipped(), c.SkipsEffect) << c.Name;
    Sound().LoadVoice(c.Name);
    EXPECT_EQ(isSkipped(), c.SkipsVoice) << c.Name;
  }
}

TEST_F(SoundManagerTest, SheetsBecomeCompleteOneAFrame) {
  SoundLoader& loader = Sound().Loader();
  for (const char* name : {"c", "b", "a"}) loader.LoadCueSheet(name, _sheet);
  auto complete = [&] { return loader.IsComplete("a") + loader.IsComplete("b") + loader.IsComplete("c"); };
  while (complete() == 0) Steps(1);
  EXPECT_EQ(complete(), 1);
  Steps(1);
  EXPECT_EQ(complete(), 2);
  Steps(1);
  EXPECT_EQ(complete(), 3);
  // All three sheets have a cue "long", and the one that was asked for first answers for it.
  EXPECT_EQ(loader.GetCueSheetName("long"), "c");
  Sound().Se().Play("b", "short");
  loader.RemoveAllCueSheetSafe();
  // Only "b" is kept, because it is playing. The cue name led to "c" and does not pass on to "b",
  // although that has such a cue too.
  EXPECT_EQ(complete(), 1);
  EXPECT_EQ(loader.GetCueSheetName("long"), "");
  Pass(0.6);
  loader.RemoveAllCueSheetSafe();
  EXPECT_EQ(complete(), 0);
}

TEST_F(SoundManagerTest, LoadsAlwaysCallBack) {
  for (auto text : {"is not managed", "no_such_sound"}) engine::ExpectError(text);
  engine::Log::SetFilter(engine::LogLevel::None);
  int calls = 0;
  engine::Callback count{Sound(), [&] { calls++; }};
  Sound().Load("no_such_sound", count);
  Sound().Load("../../secret", count);
  Sound().Load("sound--r--", count);
  Sound().LoadVoice("voice--r", false, count);
  Sound().LoadVoice("no_such_voice", false, count);
  Steps(5);
  // Each of the five requests reports back once, whatever the reason for which it is refused.
  EXPECT_EQ(calls, 5);
  Connect();
  Sound().Load("no_such_sound", count);
  Sound().LoadVoice("hit", false, count);  // it has no stream file
  Steps(5);
  EXPECT_EQ(calls, 7);
}

}  // namespace
