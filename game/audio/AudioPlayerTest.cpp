/*
 * Plays made-up tones and judges the players by what is heard. Each part of the test wave has its
 * own pitch, so the tone tells which part is playing.
 */
#include "game/audio/AudioPlayer.h"

#include "game/audio/AnimationEventSoundPlayer.h"
#include "game/audio/ListeningTest.h"
#include "game/script/AudioPlayer.h"

namespace {

class AudioPlayerTest : public ListeningTest {
protected:
  using Tones = std::vector<int>;

  // Half a second each of 400, 600 and 800 Hz.
  static engine::Ref<engine::Wave> Scale() {
    // The length is given because the text holds null bytes, where it would otherwise be cut off.
    std::string head("RIFF\0\0\0\0WAVEfmt \20\0\0\0\1\0\1\0\x44\xac\0\0\x88\x58\1\0\2\0\20\0data\xcc\x04\2\0", 44);
    return engine::Wave::Read(head + Tone(400, 0.5) + Tone(600, 0.5) + Tone(800, 0.5));
  }
  static Tones Heard(double seconds) { return TonesAmong({400, 600, 800}, seconds); }
};

TEST_F(AudioPlayerTest, RepeatsItsSectionAndCallsBackAtTheEnd) {
  auto player = AudioPlayer::Create("player");
  player->Initialization();
  int ends = 0;
  player->Play(Scale(), true, 1, 0.5f, 1, 0.2f, {*player, [&] { ends++; }});
  EXPECT_EQ(Loudest(0.15), 0);
  EXPECT_EQ(Heard(0.5), Tones{400});
  // Now at 0.65; the first tone ends at 0.2 + 0.5 = 0.7, so this passes over the change.
  Pass(0.1);
  EXPECT_EQ(Heard(2), Tones{600});
  player->Pause();
  Pass(0.05);
  EXPECT_EQ(Loudest(0.3), 0);
  player->Resume();
  player->SetIsLoop(false);
  // Leaves 0.4 of the 1.5 seconds, which the next 0.3 and 0.2 use up.
  player->Seek(1.1f);
  EXPECT_EQ(Heard(0.3), Tones{800});
  Pass(0.2);
  EXPECT_FALSE(player->IsPlaying());
  // Stopping after the end must not call back a second time.
  player->Stop();
  EXPECT_EQ(ends, 1);
}

TEST_F(AudioPlayerTest, ThatOfScriptsPlaysWithoutBeingInitialisedAndForgetsItsCallback) {
  auto player = ScriptEngine::AudioPlayer::Create("player");
  int ends = 0;
  player->Play(Scale(), true, 1, 0, 0.5f, 0, {*player, [&] { ends++; }});
  // Longer than the section of half a second, so it must have repeated.
  EXPECT_EQ(Heard(1.2), Tones{400});
  player->Stop();
  EXPECT_EQ(ends, 1);
  EXPECT_FALSE(player->CallBack);
}

TEST_F(AudioPlayerTest, EventsOfClipsPlaySoundEffects) {
  engine::Ref<engine::SceneObject> object = engine::SceneObject::New("animated");
  object->Add<Corvane::Framework::AnimationEventSoundPlayer>().Initialization();
  engine::CallByName(*object, "PlaySe", "button_click");
  EXPECT_GT(Loudest(0.3), 0.05f);
}

}  // namespace
