/*
 * Steps a director by hand through small timelines written as text and checks what their clips
 * bring about. Open builds a director with a single track, the test attaches its callbacks or
 * binds an object, and Play restarts and steps. Callbacks write words to frameworkTrace, which
 * Play gathers after each step, so an expected string shows both the order of events and the step
 * in which they came.
 */
#include "engine/render/Particles.h"
#include "engine/testing/ExpectedErrors.h"
#include "engine/timeline/Director.h"
#include "game/battle/direction/tracks/PlayableEventTrack.h"
#include "game/battle/direction/tracks/PlayableHitTrack.h"
#include "game/battle/direction/tracks/PlayableHudTrack.h"
#include "game/battle/direction/tracks/PlayableTransportTrack.h"
#include "game/battle/direction/tracks/TimeMachineTrack.h"
#include "game/battle/direction/tracks/TimelineUtility.h"
#include "game/framework/FrameworkTest.h"

namespace {

class BattleTracksTest : public FrameworkTest {
protected:
  // The kind serves as the element's name and the clips as its content. Each call replaces
  // _director, so a track from an earlier call no longer belongs to the director that Play steps.
  engine::Ref<engine::Track> Open(const std::string& kind, const std::string& clips) {
    _director = engine::SceneObject::New("director")->Add<engine::Director>();
    _director->SetTimeline(engine::detail::ReadTimeline(
        "test", "<Timeline><" + kind + R"( stream="track">)" + clips + "</" + kind + "></Timeline>"));
    return TimelineUtility::GetTrack(*_director, "track");
  }
  // What each step has brought, with a bar after it.
  std::string Play(const std::vector<double>& steps) {
    std::string heard;
    // Each call starts the timeline over, so the steps add up from 0 and not from where the last
    // play ended.
    _director->Stop();
    _director->Play();
    for (double step : steps) {
      _director->Step(step);
      for (const std::string& word : Taken()) heard += word;
      heard += "|";
    }
    return heard;
  }

  engine::Ref<engine::Director> _director;
};

TEST_F(BattleTracksTest, HitClipsBeginHitAndEnd) {
  const std::string clips[]{R"(<PlayableHitClip start="1" end="1.5"/>)",
                            R"(<PlayableHitClip start="2" end="2.5" HitEventKind="WithoutHud"/>)",
                            R"(<PlayableHitClip start="3" end="3.5"/>)"};
  // A lone clip brings 5, 6 and 7 in the step that enters it. With several, the first by start
  // time brings 56, the middle one here 8 and the last 7, whatever their order in the text: the
  // fourth case lists the clip at 3 first and still hears it last.
  const std::tuple<std::string, std::vector<double>, const char*> cases[]{
      {"", {1, 1}, "||"},
      {clips[0], {0.5, 0.5, 0.1, 1}, "|567|||"},
      {clips[0] + clips[1], {1, 1, 1}, "56|7||"},
      {clips[2] + clips[0] + clips[1], {1, 1, 1}, "56|8|7|"},
      {clips[0] + clips[1] + clips[2], {9}, "5687|"},
      {clips[0] + clips[1] + clips[2], {1, 2, 1}, "56|7||"}};  // the last one ends what a long step has skipped
  auto hear = [](Define::Timeline::EventState state) {
    frameworkTrace.push_back(std::to_string(static_cast<int>(state)));
  };
  for (const auto& [layout, steps, expected] : cases) {
    for (const auto& clip : Open("PlayableHitTrack", layout)->Clips()) {
      engine::As<PlayableHitClip>(clip.Asset())->SetController(hear, clip.Start(), clip.End());
    }
    EXPECT_EQ(Play(steps), expected) << layout;
    // The same clips again: what they remember of one play must not silence the next.
    EXPECT_EQ(Play(steps), expected) << "in each play";
  }
}

TEST_F(BattleTracksTest, EventClipsCallOnceEvenWhenTheyAreSkipped) {
  auto track = Open("PlayableEventTrack",
                    R"(<PlayableEventClip name="b" start="1.5" end="4"/> <PlayableEventClip name="a" start="1" end="2"/>
                                             <PlayableEventClip name="silent" start="0" end="0.1"/>)");
  for (std::string name : {"a", "b"}) {
    engine::TimelineClip* clip = TimelineUtility::GetClip(track, name);
    engine::As<PlayableEventClip>(clip->Asset())
        ->SetAction({*_director, [name] { frameworkTrace.push_back(name); }}, clip->End());
  }
  // The times reached are 0.5, 1.6, 1.7, 2.2 and 11.2. At 1.6 both clips have begun but only a
  // calls; b follows at 2.2, once a has ended at 2. The clip without an action stays silent.
  EXPECT_EQ(Play({0.5, 1.1, 0.1, 0.5, 9}), "|a||b||") << "the later of two waits for the earlier";
  // One step over everything still calls both, by start time and not by their order in the text.
  EXPECT_EQ(Play({9}), "ab|");
}

TEST_F(BattleTracksTest, HudClipsTellOnceAndNeverCatchUp) {
  auto track = Open("PlayableHudTrack", R"(<PlayableHudClip start="1" end="2" HudKind="Hit"/>
    <PlayableHudClip start="3" end="4" HudKind="Counter"/>)");
  for (const auto& clip : track->Clips()) {
    engine::As<PlayableHudClip>(clip.Asset())->SetController({*_director, [](PlayableHudClip::Kind kind) {
                                                                frameworkTrace.emplace_back(engine::NameOf(kind));
                                                              }});
  }
  // At 1.25 the first clip tells, at 1.5 it is still running and stays quiet, and at 3.5 the
  // second tells.
  EXPECT_EQ(Play({1.25, 0.25, 2}), "Hit||Counter|");
  // The step to 2.5 passes over the first clip entirely, and its Hit is not made up for.
  EXPECT_EQ(Play({2.5, 1}), "|Counter|");
}

TEST_F(BattleTracksTest, ATransportRestsAtTheEndOfEachWay) {
  auto track = Open("PlayableTransportTrack", R"(<PlayableTransportClip start="1" end="2" EasingKind="Linear"/>
    <PlayableTransportClip start="3" end="4" EasingKind="Linear"/>)");
  float from = 0;
  for (const auto& clip : track->Clips()) {
    auto way = engine::As<PlayableTransportClip>(clip.Asset());
    way->Trigger.Position.x = from;
    // The ways join up: the first goes from 0 to 8, the second from 8 back to 0.
    way->Target.Position.x = from = 8 - from;
    way->EndTime = clip.End();
  }
  auto unit = engine::SceneObject::New("unit")->Transform();
  _director->Bind("track", unit);
  // At 1.25 a quarter of the first way is done, 2 of 8. Between the clips the unit rests at 8,
  // even when one step to 2.5 has skipped the way there. At 3.25 a quarter of the way back leaves
  // 6.
  const std::pair<std::vector<double>, float> cases[]{
      {{0.5}, 0}, {{1.25}, 2}, {{1.25, 1.25}, 8}, {{2.5}, 8}, {{3.25}, 6}};
  for (const auto& [steps, x] : cases) {
    Play(steps);
    EXPECT_FLOAT_EQ(unit->Position().x, x);
    _director->Stop();
    EXPECT_EQ(unit->Position().x, 0) << "a stop brings it home";
  }
}

TEST_F(BattleTracksTest, ParticlesPlayForTheirClipAndMayRunOut) {
  for (bool runsOut : {false, true}) {
    Open("PlayableParticleTrack", std::string(R"(<PlayableParticleClip start="1" end="2" IsReverberation=")") +
                                      (runsOut ? "true" : "false") + R"("/>)");
    engine::Ref<engine::Particles> sparks = engine::SceneObject::New("sparks")->Add<engine::Particles>();
    // Starts inactive, so playing can only come from the track.
    sparks->SceneObject()->SetActive(false);
    _director->Bind("track", sparks);
    // The times are 0.5 before the clip, 1.5 inside it and 2.5 after it. Only the last depends on
    // IsReverberation, which lets the particles play on past the clip's end.
    const std::pair<std::vector<double>, bool> cases[]{{{0.5}, false}, {{0.5, 1}, true}, {{0.5, 1, 1}, runsOut}};
    for (const auto& [steps, isPlaying] : cases) {
      Play(steps);
      EXPECT_EQ(sparks->IsPlaying(), isPlaying) << steps.size() << " steps, runs out: " << runsOut;
    }
  }
}

TEST_F(BattleTracksTest, ASectionRepeatsUntilTheGameJumpsOut) {
  auto track = engine::As<TimeMachineTrack>(Open("TimeMachineTrack", R"(
    <TimeMachineClip start="1" end="1.1" MarkerLabel="wait"/> <TimeMachineClip start="1.5" end="1.6" MarkerLabel="wait"/>
    <TimeMachineClip start="2" end="3" IsJump="true" Action="JumpToMarker" MarkerToJump="wait"/>
    <TimeMachineClip start="3" end="5" MarkerLabel="on"/>)"));
  // Reaching 2.25 enters the jump clip and returns to 1, the first of the two clips marked "wait".
  // Another 1.25 reaches 2.25 again and jumps once more, and 0.25 then gives 1.25. A jump to the
  // second mark would end at 1.75.
  Play({2.25, 1.25, 0.25});
  EXPECT_EQ(_director->Time(), 1.25);
  // The jump clip has no name in the text; it is found under one made from its target.
  EXPECT_EQ(TimelineUtility::GetClipStart(track, "jump_to_wait"), 2);
  track->MixerBehaviour()->ForceJump("on");
  // An unknown marker leaves the time where the jump before it went, at 3.
  track->MixerBehaviour()->ForceJump("nowhere");
  EXPECT_EQ(_director->Time(), 3);
  EXPECT_EQ(track->MixerBehaviour()->GetMarkerStartTime("nowhere"), 0);

  // With the timeline gone, the lookup logs the two errors and the chain ends in an empty result.
  _director->SetTimeline({});
  engine::ExpectError("PlayableAssetが存在しない");
  engine::ExpectError("Trackが存在しない");
  EXPECT_FALSE(TimelineUtility::GetClip(TimelineUtility::GetTrack(*_director, "track"), "on"));
}

}  // namespace
