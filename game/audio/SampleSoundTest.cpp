/*
 * Checks the sounds of the game by looking for their files and by listening while it plays them.
 * The listening tests start a sound, let time pass and hold loudness, tones or the steps between
 * samples against a bound. PlayMusic waits until the sheet really plays, so that what follows
 * measures the music and not its loading.
 */
#include "engine/assets/AssetKit.h"
#include "engine/audio/CueSheet.h"
#include "engine/object/Scene.h"
#include "engine/testing/Player.h"
#include "game/audio/ListeningTest.h"
#include "game/audio/SoundMaster.h"
#include "game/framework/loading/TransitionLoadingWindow.h"
#include "game/framework/window/UiManager.h"
#include "game/net/records/Tutorial.h"

namespace {

// The sounds that the game comes with.
class SampleSoundTest : public ListeningTest {
protected:
  // The largest step between two samples of one side.
  static float Jump(const std::vector<float>& samples) {
    float jump = 0;
    // Left and right alternate, so the neighbour on the same side is two samples back.
    for (size_t i = 2; i < samples.size(); i++) jump = std::max(jump, std::abs(samples[i] - samples[i - 2]));
    return jump;
  }
  static void PlayMusic(const std::string& name) {
    // Cleared first, or the wait below could be met by an earlier run of the same music.
    Sound().StopAll();
    Steps(2);
    Sound().PlayBgm(name);
    for (int i = 0; i < 100 && !Sound().Bgm().IsPlayingCueSheet(name); i++) Steps(1);
    ASSERT_TRUE(Sound().Bgm().IsPlayingCueSheet(name));
  }
};

TEST_F(SampleSoundTest, EveryPlaceHasItsFiles) {
  Connect();
  auto effects = engine::Resources::Load<JukeBox>("ScriptableObject/SeJukeBox");
  for (auto& row : effects->DataList())
    EXPECT_TRUE(engine::AssetKit::HasResource(row.Resouce + ".acb")) << row.Location;
  for (const char* path : {"ScriptableObject/VoiceJukeBox", "ScriptableObject/BattleVoiceJukeBox"}) {
    auto voices = engine::Resources::Load<JukeBox>(path);
    for (auto& row : voices->DataList()) {
      // A row may leave its sheet empty; only a named one needs a file.
      if (!row.Resouce.empty()) EXPECT_TRUE(engine::AssetKit::HasResource(row.Resouce + ".awb")) << row.Location;
    }
  }
  auto music = engine::Resources::Load<SoundMaster>("ScriptableObject/SoundMaster");
  for (const char* place : {"home", "focus", "global", "questTop", "gachaMenu", "gachaEffect", "battleQuestResultWin",
                            "battleSabbathResultWin", "battleQuestResultLose", "battleSabbathResultLose", "teamRaid",
                            "towerEvent", "runeEvent", "nymphEvent", "boxGachaEvent"}) {
    EXPECT_TRUE(engine::AssetKit::HasResource(music->GetResourceName(place) + ".acb")) << place;
  }
}

TEST_F(SampleSoundTest, ShippedEffectsAreHeardBeforeAnyDownload) {
  for (const char* place :
       {"mouse_hover", "button_click", "button_cancel_click", "pop_up_open", "pop_up_close", "transitions"}) {
    Sound().PlaySe(place);
    EXPECT_GT(Loudest(0.6), 0.02f) << place;
    // Each effect is silenced before the next, so that its tail isn't taken for the sound of the
    // following one.
    Sound().StopAll();
    Pass(0.1);
  }
}

// The first is decoded as a whole, the second while it plays.
TEST_F(SampleSoundTest, MusicLoopsWithoutASeam) {
  Connect();
  for (std::string name : {"sound_bgm_gacha_effect", "sound_bgm_arena_won"}) {
    SCOPED_TRACE(name);
    PlayMusic(name);
    float length = engine::Sound::FindSheet(name)->Cue(name)->Length;
    Pass(0.1);
    // With the 0.1 s before, this ends 0.05 s short of the cue's end. The next 0.1 s therefore
    // spans the seam, and a step larger than those inside the piece would be a click.
    float usual = Jump(Listen(length - 0.15));
    EXPECT_LT(Jump(Listen(0.1)), usual) << "a click";
    EXPECT_GT(Loudest(0.1), 0.03f);
  }
  constexpr float tooLong = 9;
  // The whole 9 seconds pass in one frame.
  engine::App::Step(tooLong);
  Steps(2);
  EXPECT_GT(Loudest(0.5), 0.03f) << "the music has not gone on after a long frame";
}

TEST_F(SampleSoundTest, LoadingIsNotSilent) {
  Common::Ui().Loading().SetTips({engine::Rec<CorvaneServer::LoadingTipsResponse>::New({"title", "text"})}).Show();
  Pass(1);
  EXPECT_GT(Loudest(1), 0.02f);
  Common::Ui().Loading().Hide();
  // Time for the loading sound to die away.
  Pass(4);
  EXPECT_LT(Loudest(1), 0.005f);
}

TEST_F(SampleSoundTest, TheTrialMusicFollowsSelectorAndControl) {
  constexpr int melody = 440, otherMelody = 659, kick = 72;
  Connect();
  auto beginning = [&](const char* label, float control) {
    // Started anew for each case, since only the first 0.15 s are listened to.
    PlayMusic("Bgm_Switch");
    Sound().Bgm().FindPlayer("Bgm_Switch")->SetSelectorLabel("BGM", label);
    Sound().SetBgmAisac(control);
    // 0.15 s tell tones apart that lie some 7 Hz from each other, far less than the gaps here.
    return TonesAmong({kick, melody, otherMelody}, 0.15);
  };
  EXPECT_EQ(beginning("BGM01", 0), std::vector{melody});
  EXPECT_EQ(beginning("BGM02", 1), (std::vector{kick, otherMelody}));
  EXPECT_EQ(Sound().Bgm().FindPlayer("Bgm_Switch")->GetBlockCount(), 2);
}

TEST_F(SampleSoundTest, TheTitlePlaysItsMusicButtonsAndPopups) {
  engine::Player player;
  engine::SwitchScene("Title");
  player.Wait("tap_area");
  Pass(1);
  EXPECT_TRUE(Sound().Bgm().IsPlayingCueSheet("sound_bgm_top_01_not_r"));
  EXPECT_GT(Loudest(0.5), 0.02f);
  // With the music muted, what is heard below comes from the effects.
  Sound().Bgm().SetIsMute(true);
  auto isHeard = [](const char* sheet) {
    // Waits up to 180 frames, or 3 seconds, for the sheet; only then is its loudness measured.
    for (int i = 0; i < 180 && !Sound().Se().IsPlayingCueSheet(sheet); i++) Steps(1);
    return Sound().Se().IsPlayingCueSheet(sheet) && Loudest(0.1) > 0.005f;
  };
  player.Tap("画面をタップしてスタート");
  EXPECT_TRUE(isHeard("pop_up_open"));
  Pass(2);
  player.Tap("同意する");
  for (const char* sheet : {"button_click", "pop_up_close", "transitions"}) EXPECT_TRUE(isHeard(sheet)) << sheet;
}

TEST_F(SampleSoundTest, TheOpeningIsHeardAfterTheTitlesSilentMovie) {
  engine::Player player;
  engine::SwitchScene("Title");
  for (const char* button : {"画面をタップしてスタート", "同意する"}) player.Tap(button);
  player.Wait("追加データのダウンロードをします。");
  player.Tap("OK");
  Pass(4);
  // Stops the running music and effects, so that the loudness below has to come from something
  // else, such as a movie.
  Sound().StopAll();
  Pass(0.1);
  EXPECT_GT(Loudest(0.5), 0.02f);
}

}  // namespace
