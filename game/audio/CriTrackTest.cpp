/*
 * Plays small timelines written as markup and checks what is heard and when: that a clip starts
 * once in a play, how voices follow each other, and what muted or unusable clips do. Some tests
 * write tones of 400 and 900 as cue sheets, so that the mixed output tells which clips sound.
 * Those about downloads call Connect first and ask the loader and the voice player for their
 * sheets.
 */
#include "game/audio/CriTrack.h"

#include "engine/timeline/Director.h"
#include "game/audio/ListeningTest.h"

namespace {

class CriTrackTest : public ListeningTest {
protected:
  using Tones = std::vector<int>;

  void Open(const std::string& clips) {
    auto timeline = engine::detail::ReadTimeline(
        "sounds", "<Timeline><CriTrack stream='Cri Track'>" + clips + "</CriTrack></Timeline>");
    _track = engine::As<CriTrack>(timeline->Outputs().at(0).Track());
    _director = engine::SceneObject::New("director")->Add<engine::Director>();
    _director->SetTimeline(timeline);
  }
  static void LoadTone(const std::string& name, int frequency) {
    // The sheet and its one cue share the name that a CueSe clip gives, and the tone lasts half a
    // second.
    LoadSheet(name, engine::WriteCueSheet({{{.Name = name, .Length = 0.5f}}, Rate}, Tone(frequency, 0.5)));
  }
  static Tones Heard(double seconds) { return TonesAmong({400, 900}, seconds); }

  engine::Ref<CriTrack> _track;
  engine::Ref<engine::Director> _director;
};

TEST_F(CriTrackTest, EachClipSoundsOnceFromItsStart) {
  LoadTone("low", 400);
  LoadTone("high", 900);
  // The low tone runs from 0.3 to 0.8 although its clip ends at 0.35, the high one from 0.6 to
  // 1.1. The clip between them has no name and must not keep the third from sounding.
  Open(R"(<CriClip start="0.3" end="0.35" FileName="low" ResourceKind="CueSe"/>
          <CriClip start="0" end="4"/>
          <CriClip start="0.6" end="4" FileName="high" ResourceKind="CueSe"/>)");
  _director->Play();
  EXPECT_EQ(Loudest(0.3), 0);
  EXPECT_EQ(Heard(0.3), Tones{400});
  EXPECT_EQ(Heard(0.2), (Tones{400, 900})) << "a sound outlasts its clip";
  Pass(0.05);
  EXPECT_EQ(Heard(0.2), Tones{900});
  Pass(0.2);
  EXPECT_FALSE(Sound().Loader().IsComplete("low"));

  // Both sheets are there again before the rewind, so the silence after it comes from the clips'
  // flags and not from a missing sheet.
  LoadTone("low", 400);
  LoadTone("high", 900);
  _director->SetTime(0);
  EXPECT_EQ(Loudest(1), 0) << "passed again in the same play";
  _director->Stop();
  _director->Play();
  EXPECT_EQ(Heard(1), (Tones{400, 900}));
}

TEST_F(CriTrackTest, DownloadsItsSoundsAheadAndPlaysThemOnTime) {
  Connect();
  Open(R"(<CriClip start="0.5" end="0.6" FileName="barrier_damage"/>
          <CriClip start="3" end="4" FileName="battle_skill_arts_iroha" ResourceKind="JukeVoice"/>
          <CriClip start="3.2" end="4" FileName="battle_skill_arts_kaori" ResourceKind="JukeVoice"/>)");
  _director->Play();
  EXPECT_EQ(Loudest(0.5), 0);
  // All three are complete by 0.5, though the voices start only at 3 and 3.2, since the first
  // frame asks for the sheets of all clips.
  for (const char* sheet : {"barrier_damage", "voice_battle_iroha", "voice_battle_kaori"})
    EXPECT_TRUE(Sound().Loader().IsComplete(sheet));
  EXPECT_GT(Loudest(0.07), 0.02f);
  Pass(2.5);
  // It is 3.07 now, just past the start of the first voice. The next steps lead to 3.17 and 3.27,
  // before and after the second voice starts at 3.2.
  EXPECT_GT(Loudest(0.1), 0.02f);
  EXPECT_TRUE(Sound().Voice().IsPlayingCueSheet("voice_battle_iroha"));
  Pass(0.1);
  EXPECT_FALSE(Sound().Voice().IsPlayingCueSheet("voice_battle_iroha")) << "the next voice takes its place";
  EXPECT_TRUE(Sound().Voice().IsPlayingCueSheet("voice_battle_kaori"));
}

TEST_F(CriTrackTest, OnlyTheLastOfTwoVoicesThatWaitForTheirDownloadSounds) {
  Connect();
  Open(R"(<CriClip start="0" end="1" FileName="battle_skill_arts_iroha" ResourceKind="JukeVoice"/>
          <CriClip start="0.05" end="1" FileName="battle_skill_arts_kaori" ResourceKind="JukeVoice"/>)");
  _director->Play();
  bool isHeard = false;
  for (int frame = 0; frame < 60; frame++) {
    Steps(1);
    EXPECT_FALSE(Sound().Voice().IsPlayingCueSheet("voice_battle_iroha"));
    isHeard |= Sound().Voice().IsPlayingCueSheet("voice_battle_kaori");
  }
  EXPECT_TRUE(isHeard);
}

TEST_F(CriTrackTest, TheGameChoosesTheSoundOrMutesIt) {
  LoadTone("low", 400);
  LoadTone("high", 900);
  Open(R"(<CriClip start="0" end="1" FileName="low" ResourceKind="CueSe"/>
          <CriClip start="0.1" end="1" ResourceKind="CueSe"/>)");
  _track->SetMuted(true);
  _director->Play();
  EXPECT_EQ(Loudest(0.3), 0);
  _director->Stop();
  _track->SetMuted(false);
  // Reaches both clips, also the one that had no name, so 900 alone is heard.
  _track->SetSoundResource("high");
  _director->Play();
  _track->SetSoundResource("low");  // too late for this play
  EXPECT_EQ(Heard(0.5), Tones{900});
}

TEST_F(CriTrackTest, WhatIsNoSoundStaysSilent) {
  LoadTone("low", 400);
  // The activation clip ends the mixer's walk over its inputs, so "low" behind it stays silent
  // although it could be played.
  Open(R"(<CriClip start="0" end="1" FileName="nowhere"/>
          <CriClip start="0" end="1" FileName="landing" ResourceKind="JukeVoice"/>
          <ActivationClip start="0" end="1"/>
          <CriClip start="0" end="1" FileName="low" ResourceKind="CueSe"/>)");
  _director->Play();
  EXPECT_EQ(Loudest(0.5), 0);
  // Once for the preload and once for the play, not in each frame.
  _expectedErrors.assign(2, "error [undefined] undefined the location 'nowhere' in jukebox.");
}

}  // namespace
