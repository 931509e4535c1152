/*
 * Tests how a director plays a timeline, how the real tracks act on their objects, and how
 * timeline files are read. Witness behaviours write each hook call as a short text into one shared
 * string; tests take it with Told and compare it whole, so the order of calls counts as much as
 * their content. The fixture starts the engine anew for each test and builds a small timeline with
 * a director that is moved by hand. Tests of self-running directors move the application clock
 * instead, and the file tests write into the content folder or hand text straight to the reader.
 */
#include <gtest/gtest.h>

#include "engine/animation/Animator.h"
#include "engine/engine.h"
#include "engine/files/Files.h"
#include "engine/files/TestFolder.h"
#include "engine/layout/LayoutFile.h"
#include "engine/math/Numbers.h"
#include "engine/render/Particles.h"
#include "engine/testing/ExpectedErrors.h"
#include "engine/timeline/ActivationTrack.h"
#include "engine/timeline/AnimationTrack.h"
#include "engine/timeline/ClipBehaviour.h"
#include "engine/timeline/ControlTrack.h"
#include "engine/timeline/Director.h"

using namespace engine;

namespace {

// What the behaviours were told since the last look.
std::string told;
// Lets a test act from inside a hook or notice, when a certain text is told.
std::function<void(const std::string&)> onTold;
// Appends before it calls onTold, so whatever the callback sets off is recorded after the text
// that caused it, as in "a@0 a:pause".
void Tell(const std::string& text) {
  told += (told.empty() ? "" : " ") + text;
  if (onTold) onTold(text);
}
std::string Told() { return std::exchange(told, ""); }

class Witness : public ClipBehaviour {
public:
  explicit Witness(std::string name) : _name(std::move(name)) {}
  void OnGraphStart(FrameInfo&) override { Tell(_name + "+"); }
  void OnPlay(FrameInfo& info) override {
    EXPECT_GT(info.Weight, 0);
    Tell(_name + ":play");
  }
  void OnFrame(FrameInfo& info) override {
    std::string inputs;
    for (auto& input : info.Inputs) {
      // An input plays exactly when it has weight; a mixer may go by either.
      EXPECT_EQ(input.IsPlaying, input.Weight > 0);
      inputs += input.IsPlaying ? '1' : '0';
    }
    Tell(_name + (inputs.empty() ? "" : "[" + inputs + "]") + "@" + ToText(static_cast<float>(info.LocalTime)));
  }
  void OnPause(FrameInfo&) override { Tell(_name + ":pause"); }
  void OnGraphStop(FrameInfo&) override { Tell(_name + "-"); }

private:
  std::string _name;
};

// Its behaviour gets a copy of Name when it is made, so a later change of the asset shows only in
// behaviours made afterwards.
class WitnessClip : public ClipAsset {
public:
  std::string Name;
  // No behaviour uses it; it lets a file name a clip that doesn't exist.
  Ref<Clip> Motion;
  double Length = Unbounded;
  std::shared_ptr<ClipBehaviour> CreateBehaviour(Director&) override { return std::make_shared<Witness>(Name); }
  double NaturalDuration() const override { return Length; }
  FIELDS(Name, Motion, Length)
};
REGISTER(WitnessClip);

// Each mixer is called M, so with several tracks only the order and the inputs tell them apart.
class WitnessTrack : public Track {
public:
  std::shared_ptr<ClipBehaviour> CreateMixer(Director&) override { return std::make_shared<Witness>("M"); }
};
REGISTER(WitnessTrack);

Ref<WitnessClip> AddClip(const Ref<Track>& track, const std::string& name, double start, double end) {
  Ref<WitnessClip> asset = new WitnessClip();
  asset->Name = name;
  TimelineClip clip;
  clip.SetDisplayName(name);
  clip.SetStart(start);
  clip.SetEnd(end);
  clip.SetAsset(asset);
  track->Clips().push_back(clip);
  return asset;
}

class TimelineTest : public testing::Test {
protected:
  void SetUp() override {
    App::Start({.ManualClock = true, .Seed = 1, .ContentPath = content.Path});
    // a plays from 1 to 2, b from 2 to 3; the second track has no clips.
    timeline = new Timeline();
    track = new WitnessTrack();
    a = AddClip(track, "a", 1, 2);
    AddClip(track, "b", 2, 3);
    timeline->AddOutput("first", track);
    object = SceneObject::New("director");
    director = object->Add<Director>();
    // Leaves all movement to Step, so that a test knows the exact time of each evaluation.
    director->SetMode(DirectorMode::Manual);
    director->SetTimeline(timeline);
    director->Stopped().Subscribe(*director, [] { Tell("STOPPED"); });
    // The text is global and outlives a test, so each one begins by emptying it.
    Told();
  }
  void TearDown() override {
    // Comes before the shutdown, which may still tell something: the callbacks refer to locals of
    // a test that has already returned.
    onTold = nullptr;
    App::Shutdown();
  }
  TestFolder content;
  Ref<Timeline> timeline;
  Ref<Track> track;
  Ref<WitnessClip> a;
  Ref<SceneObject> object;
  Ref<Director> director;
};

// A play as a list of calls: "p" plays, "s" stops, "=2" writes the time, a number steps by so much.
struct Play {
  const char* Name;
  std::vector<std::string> Calls;
  // Needs one entry for each call, as the loop reads both lists with the same index.
  std::vector<std::string> Told;
  double Time;
};

// With a from 1 to 2 and b from 2 to 3, a time belongs to a clip from its start up to, but not
// including, its end: at 2 a pauses and b begins with local time 0. Behaviours start, play,
// advance and stop with the clips first and their mixer after them. The mixer plays from the first
// evaluation on, even when no clip does.
TEST_F(TimelineTest, TellsEachBehaviourWhatItsTimeBrings) {
  const std::vector<Play> plays{
      {"play evaluates nothing, the first step does", {"p", "0"}, {"a+ b+ M+", "M:play M[00]@0"}, 0},
      {"a clip begins at its start and ends before its end",
       {"p", "1", "0.5", "0.5"},
       {"a+ b+ M+", "a:play M:play a@0 M[10]@1", "a@0.5 M[10]@1.5", "a:pause b:play b@0 M[01]@2"},
       2},
      {"nothing ends at the end", {"p", "3", "40"}, {"a+ b+ M+", "M:play M[00]@3", "M[00]@43"}, 43},
      {"stop pauses what plays",
       {"p", "1", "s"},
       {"a+ b+ M+", "a:play M:play a@0 M[10]@1", "a:pause M:pause a- b- M- STOPPED"},
       1},
      {"no pause for what never played", {"p", "s"}, {"a+ b+ M+", "a- b- M- STOPPED"}, 0},
      {"a stopped one doesn't move and tells nothing", {"s", "1"}, {"", ""}, 0},
      {"a second play goes on",
       {"p", "1", "p", "0.5"},
       {"a+ b+ M+", "a:play M:play a@0 M[10]@1", "", "a@0.5 M[10]@1.5"},
       1.5},
      {"a play after a stop is a new one at 0",
       {"p", "1", "s", "p", "0"},
       {"a+ b+ M+", "a:play M:play a@0 M[10]@1", "a:pause M:pause a- b- M- STOPPED", "a+ b+ M+", "M:play M[00]@0"},
       0},
      {"a written time counts with the next step, backwards too",
       {"p", "2", "=1.5", "0"},
       {"a+ b+ M+", "b:play M:play b@0 M[01]@2", "", "b:pause a:play a@0.5 M[10]@1.5"},
       1.5},
  };
  for (auto& play : plays) {
    SCOPED_TRACE(play.Name);
    // A stopped director keeps its time, so a case that never plays would otherwise depend on the
    // one before it.
    director->SetTime(0);
    for (size_t i = 0; i < play.Calls.size(); i++) {
      const std::string& call = play.Calls[i];
      if (call == "p") {
        director->Play();
      } else if (call == "s") {
        director->Stop();
      } else if (call[0] == '=') {
        director->SetTime(*ParseFloat(call.substr(1)));
        EXPECT_EQ(director->Time(), *ParseFloat(call.substr(1)));
      } else {
        director->Step(*ParseFloat(call));
      }
      EXPECT_EQ(Told(), play.Told[i]) << call;
    }
    EXPECT_DOUBLE_EQ(director->Time(), play.Time);
    // Many cases end in the middle of a play, and the next one would merely go on with it.
    director->Stop();
    Told();
  }
}

TEST_F(TimelineTest, TracksFollowEachOtherAfterAllEntries) {
  Ref<Track> second = new WitnessTrack();
  AddClip(second, "c", 0, 3);
  timeline->AddOutput("second", second);
  timeline->AddOutput("empty", new WitnessTrack());
  director->Play();
  Told();
  // All entries of all tracks come before the first frame. Then the frames go track by track, each
  // mixer after its own clips. The last M belongs to the track without clips, whose mixer runs all
  // the same.
  director->Step(1);
  EXPECT_EQ(Told(), "a:play M:play c:play M:play M:play a@0 M[10]@1 c@1 M[1]@1 M@1");
  director->Stop();

  track->SetMuted(true);
  Told();
  // The muted track gets no behaviours, not even a mixer: what is left are c with its mixer and
  // the mixer of the empty track.
  director->Play();
  EXPECT_EQ(Told(), "c+ M+ M+");
}

TEST_F(TimelineTest, APlayTakesTheValuesOfItsBeginning) {
  a->Name = "x";
  director->Play();
  a->Name = "y";
  // The asset is called y by now, but its behaviour was made by Play and still says x. Only the
  // play after the stop says y.
  director->Step(1);
  EXPECT_EQ(Told(), "x+ b+ M+ x:play M:play x@0 M[10]@1");
  director->Stop();
  Told();
  director->Play();
  EXPECT_EQ(Told(), "y+ b+ M+");
}

TEST_F(TimelineTest, ASelfRunningOneShowsItsStartAndStopsAtItsEnd) {
  director->SetMode(DirectorMode::Self);
  director->Play();
  Told();
  // The first step of the clock doesn't move the play but shows time 0, so that nothing at the
  // very start is skipped.
  App::Step(0.5f);
  EXPECT_EQ(Told(), "M:play M[00]@0");
  // Each step now moves by 0.5 * 2.5 = 1.25, to 1.25, 2.5 and 3.75. The last is cut to the end at
  // 3, where b pauses and the mixer gets one more frame before everything stops.
  Time::SetScale(2.5f);
  App::Step(0.5f);
  Told();
  App::Step(0.5f);
  EXPECT_EQ(Told(), "a:pause b:play b@0.5 M[01]@2.5");
  App::Step(0.5f);
  EXPECT_EQ(Told(), "b:pause M[00]@3 M:pause a- b- M- STOPPED");
  EXPECT_EQ(director->State(), DirectorState::Paused);
  EXPECT_EQ(director->Time(), 3);
}

TEST_F(TimelineTest, AJumpBackFromTheLastFrameGoesOn) {
  director->SetMode(DirectorMode::Self);
  director->Play();
  onTold = [&](const std::string& text) {
    if (text == "M[00]@3") director->SetTime(1);
  };
  // Shows time 0. The long step after it reaches the end at 3, and there the mixer's last frame
  // writes time 1. The play must then go on instead of stopping, so half a second later a is at
  // 0.5.
  App::Step(0.1f);
  App::Step(5);
  EXPECT_EQ(director->State(), DirectorState::Playing);
  Told();
  App::Step(0.5f);
  EXPECT_EQ(Told(), "a:play a@0.5 M[10]@1.5");
}

TEST_F(TimelineTest, OnlyTheEndOfAPlayIsToldAsStopped) {
  director->Play();
  director->Step(1);
  Told();
  Ref<Timeline> next = new Timeline();
  Ref<Track> other = new WitnessTrack();
  auto clip = AddClip(other, "n", 0, 1);
  next->AddOutput("first", other);
  director->SetTimeline(next);
  // The old behaviours are paused and stopped, but STOPPED is missing because the director still
  // plays.
  EXPECT_EQ(Told(), "a:pause M:pause a- b- M-");
  EXPECT_EQ(director->State(), DirectorState::Playing);
  EXPECT_EQ(director->Time(), 0);
  clip->Name = "m";  // is still in time
  // The director plays already, so this goes on. That m is told and not n shows that the
  // behaviours of the new timeline were not made by SetTimeline.
  director->Play();
  director->Step(0.5);
  EXPECT_EQ(Told(), "m+ M+ m:play M:play m@0.5 M[1]@0.5");

  object->SetActive(false);
  EXPECT_EQ(Told(), "m:pause M:pause m- M- STOPPED");
  director->Play();
  Told();
  // No step came since Play, so nothing is paused; taking the timeline away does end the play and
  // gives the notice.
  director->SetTimeline(nullptr);
  EXPECT_EQ(Told(), "m- M- STOPPED");
}

TEST_F(TimelineTest, BehavioursAndListenersMaySteerTheDirector) {
  engine::ExpectError("Director of director");
  // Do runs in the middle of a Step(1), at the moment when the text At is told.
  struct Case {
    const char* At;
    std::function<void()> Do;
    std::string Told;
    double Time;
  };
  // A stop cuts the evaluation short: after a@0 the mixer gets no frame, and after a:play it gets
  // no pause either, as it was never told to play. A written time or a nested step changes only
  // Time, to 0.25 or 1 + 1 = 2, while the running evaluation finishes at 1 and no second one
  // begins inside it. A behaviour that throws doesn't keep the others from their frames.
  const std::vector<Case> cases{
      {"a@0", [&] { director->Stop(); }, "a:play M:play a@0 a:pause M:pause a- b- M- STOPPED", 1},
      {"a:play", [&] { director->Stop(); }, "a:play a:pause a- b- M- STOPPED", 1},
      {"a@0", [&] { director->SetTime(0.25); }, "a:play M:play a@0 M[10]@1", 0.25},
      {"a@0", [&] { director->Step(1); }, "a:play M:play a@0 M[10]@1", 2},
      {"a@0", [] { throw std::runtime_error("broken"); }, "a:play M:play a@0 M[10]@1", 1},
  };
  for (auto& steered : cases) {
    director->Play();
    Told();
    onTold = [&](const std::string& text) {
      if (text == steered.At) steered.Do();
    };
    director->Step(1);
    onTold = nullptr;
    EXPECT_EQ(Told(), steered.Told);
    EXPECT_EQ(director->Time(), steered.Time);
    director->Stop();
    Told();
  }
  // The next one from inside the notice, as fly-throughs do.
  director->Play();
  // The director is already Paused when the notice comes, so Play from inside it begins a new play
  // instead of going on with the old one.
  onTold = [&](const std::string& text) {
    if (text == "STOPPED" && director->State() == DirectorState::Paused) director->Play();
  };
  director->Stop();
  EXPECT_EQ(Told(), "a+ b+ M+ a- b- M- STOPPED a+ b+ M+");
  EXPECT_EQ(director->State(), DirectorState::Playing);
}

TEST_F(TimelineTest, PlaysEachTimeItsObjectBecomesActive) {
  director->SetMode(DirectorMode::Self);
  director->SetPlayOnStart(true);
  for (int i = 0; i < 2; i++) {
    // In the first round nothing plays yet; in the second this stops the play of the first, and
    // its texts are dropped.
    object->SetActive(false);
    Told();
    object->SetActive(true);
    App::Step(0.1f);
    EXPECT_EQ(Told(), "a+ b+ M+ M:play M[00]@0");
  }
}

// A timeline of one track with one clip from 1 to 2.
template <class T>
Ref<Timeline> Single(Ref<Track> track, Ref<T> asset) {
  Ref<Timeline> timeline = new Timeline();
  TimelineClip clip;
  clip.SetStart(1);
  clip.SetEnd(2);
  clip.SetAsset(asset);
  track->Clips().push_back(clip);
  // Tests bind the target of the track by this name.
  timeline->AddOutput("track", track);
  return timeline;
}

TEST_F(TimelineTest, AnActivationTrackShowsItsObjectDuringTheClips) {
  auto shown = SceneObject::New("shown");
  director->SetTimeline(Single(new ActivationTrack(), Ref<ActivationClip>(new ActivationClip())));
  director->Bind("track", shown);
  director->Play();
  // The steps add up to 0.5, 1, 1.9 and 2.1: before the clip, exactly at its start, shortly before
  // its end and after it.
  for (auto [step, isActive] : {std::pair(0.5, false), {0.5, true}, {0.9, true}, {0.2, false}}) {
    director->Step(step);
    EXPECT_EQ(shown->IsActiveSelf(), isActive) << director->Time();
  }
  // Unbinding counts in the middle of a play. At 2.2 no clip plays, so a track still bound would
  // switch the object off again.
  director->Bind("track", nullptr);
  shown->SetActive(true);
  director->Step(0.1);
  EXPECT_TRUE(shown->IsActiveSelf());
}

TEST_F(TimelineTest, AControlTrackLeadsParticlesAndDirector) {
  auto effect = SceneObject::New("effect");
  effect->SetActive(false);
  auto particles = Ref<Particles>(effect->Add<Particles>());
  // Keeps the default mode Self, so it would run on the clock by itself if no clip led it.
  auto child = Ref<Director>(effect->Add<Director>());
  child->SetTimeline(timeline);
  Ref<ControlClip> clip = new ControlClip();
  clip->SetSource(ExposedRef<SceneObject>("effect"));
  director->SetTimeline(Single(new ControlTrack(), clip));
  director->SetReference("effect", effect);
  director->Play();
  director->Step(0.5);
  EXPECT_FALSE(effect->IsActive());
  // Reaches 1.25, which is 0.25 into the clip. The next step of the director makes it 0.75, for
  // the particles and the inner director alike.
  director->Step(0.75);
  EXPECT_TRUE(effect->IsActive());
  App::Step(0.125f);  // the leader alone moves them
  EXPECT_FLOAT_EQ(particles->Time(), 0.25f);
  director->Step(0.5);
  EXPECT_FLOAT_EQ(particles->Time(), 0.75f);
  EXPECT_DOUBLE_EQ(child->Time(), 0.75);
  // The clip is cut off at 1.75, and the effect must be as inactive as before it.
  director->Stop();
  EXPECT_FALSE(effect->IsActive());
  EXPECT_EQ(child->State(), DirectorState::Paused);
}

// Moves x linearly within one second, so x at a local time t is from + (to - from) * t; equal
// values hold it still.
Ref<Clip> Slide(float from, float to) {
  Ref<Clip> clip = new Clip();
  clip->SetLength(1);
  clip->AddTrack({"", "LocalPosition.x", Curve::Linear(0, from, 1, to), {}});
  return clip;
}

TEST_F(TimelineTest, AnAnimationTrackBlendsItsClipsOnTheAnimator) {
  auto figure = SceneObject::New("figure");
  auto& animator = figure->Add<Animator>();
  // Holds x at -5, which shows when the track leaves the animator to its own state.
  animator.AddState("own", Slide(-5, -5));
  Ref<AnimationClip> first = new AnimationClip();
  first->SetClip(Slide(0, 10));
  Ref<Track> moving = new AnimationTrack();
  director->SetTimeline(Single(moving, first));
  Ref<AnimationClip> second = new AnimationClip();
  second->SetClip(Slide(20, 20));
  TimelineClip late;
  late.SetStart(1.5);
  late.SetEnd(3);
  late.SetBlendIn(0.5);
  late.SetAsset(second);
  moving->Clips().push_back(late);
  director->Bind("track", animator);
  director->SetMode(DirectorMode::Self);
  director->Play();
  auto x = [&] { return figure->Transform()->LocalPosition().x; };
  // Only shows time 0, as the first step of a play; the quarter second isn't added.
  App::Step(0.25f);
  EXPECT_FLOAT_EQ(x(), -5);  // no clip yet
  // Reaches 1.25, where the first clip is at 0.25 of its way from 0 to 10.
  App::Step(1.25f);
  EXPECT_FLOAT_EQ(x(), 2.5f);
  // Reaches 1.75. The first clip is at 7.5, and the second, which began at 1.5, is halfway through
  // its blend of 0.5 seconds: 0.5 * 7.5 + 0.5 * 20 = 13.75.
  App::Step(0.5f);
  EXPECT_FLOAT_EQ(x(), 13.75f);  // 7.5 and 20 in equal parts
  // At 2.25 the first clip is over and the second counts alone.
  App::Step(0.5f);
  EXPECT_FLOAT_EQ(x(), 20);
}

// The closing clip has an event that names Ring, so "ring" among the texts means that it fired.
class AnimatorListener : public Component {
public:
  void Ring() { Tell("ring"); }
  FIELDS(METHOD(Ring))
};

TEST_F(TimelineTest, AnAnimatorShowsItsStates) {
  auto figure = SceneObject::New("figure");
  figure->Add<AnimatorListener>();
  auto& animator = figure->Add<Animator>();
  EXPECT_EQ(animator.CurrentState(), "");
  EXPECT_EQ(animator.FirstClipLength(), 0);
  Ref<Clip> closing = Slide(10, 0);
  closing->AddEvent({0.5f, "Ring", ""});
  animator.AddState("open", Slide(0, 10));
  animator.AddState("close", closing);
  animator.AddTrigger("Shut", "close");
  EXPECT_EQ(animator.FirstClipLength(), 1);
  auto x = [&] { return figure->Transform()->LocalPosition().x; };
  App::Step(0.5f);
  EXPECT_EQ(animator.CurrentState(), "open");
  EXPECT_FLOAT_EQ(x(), 5);
  // An unknown trigger is passed over without harm to the one set next.
  animator.SetTrigger("Nothing");
  animator.SetTrigger("Shut");
  animator.Restart();  // the trigger still counts
  animator.SetSpeed(2);
  // At double speed 0.4 seconds carry the closing clip to 0.8: x is 10 - 8 = 2, and the event at
  // 0.5 has been passed once.
  App::Step(0.4f);
  EXPECT_EQ(animator.CurrentState(), "close");
  EXPECT_FLOAT_EQ(x(), 2);
  EXPECT_EQ(Told(), "ring");
  // Runs far beyond the clip's length. The clip holds its last value and doesn't loop, so the
  // event doesn't fire again, while the normalized time keeps growing.
  App::Step(1);
  EXPECT_FLOAT_EQ(x(), 0);
  EXPECT_GT(animator.NormalizedTime(), 1);
  EXPECT_EQ(Told(), "");

  figure->SetActive(false);
  animator.SetNormalizedTime(0);
  EXPECT_EQ(animator.NormalizedTime(), 0);
  // Becoming active leads back to the first state, though the animator was in close before.
  figure->SetActive(true);
  EXPECT_EQ(animator.CurrentState(), "open");
}

TEST_F(TimelineTest, ReadsItsFile) {
  std::filesystem::create_directories(content.Path + "/Resources");
  WriteText(content.Path + "/Resources/skill.xml", R"(<Timeline>
  <WitnessTrack stream="Hits">
    <WitnessClip name="0" start="0.5" end="0.8" Name="hit"/>
    <WitnessClip name="1" start="1" blendIn="0.1" Length="2.5"/>
  </WitnessTrack>
  <ActivationTrack stream="Show" muted="true"/>
</Timeline>)");
  Ref<Timeline> read = Resources::Load<Timeline>("skill");
  ASSERT_TRUE(read);
  EXPECT_EQ(read->Name(), "skill");
  // The second clip has no end in the file, so it ends at its start 1 plus its natural duration
  // 2.5.
  EXPECT_EQ(read->Duration(), 3.5);
  ASSERT_EQ(read->Outputs().size(), 2u);
  EXPECT_EQ(read->Outputs()[0].StreamName(), "Hits");
  EXPECT_TRUE(read->Outputs()[1].Track()->Muted());
  auto& clips = read->Outputs()[0].Track()->Clips();
  ASSERT_EQ(clips.size(), 2u);
  EXPECT_EQ(clips[0].DisplayName(), "0");
  EXPECT_DOUBLE_EQ(clips[0].Duration(), 0.3);
  // The attribute name is the display name of the clip's place, while Name is a field of the
  // asset; the two don't mix.
  EXPECT_EQ(As<WitnessClip>(clips[0].Asset())->Name, "hit");
  EXPECT_EQ(clips[1].BlendIn(), 0.1);
  EXPECT_FALSE(Resources::Load<Timeline>("nothing"));
  EXPECT_TRUE(CheckLayouts().empty());
}

TEST_F(TimelineTest, ACopiedDirectorIsBoundToItsOwnParts) {
  std::filesystem::create_directories(content.Path + "/Resources");
  WriteText(content.Path + "/Resources/show.xml",
            "<Timeline><ActivationTrack stream='Show'><ActivationClip end='1'/></ActivationTrack></Timeline>");
  const detail::LayoutFile* layout = detail::ParseLayout("stage", R"(<Director Timeline="show" PlayOnStart="true">
  <Record id="Bindings[]" Stream="Show" Object="#shown"/>
  <Object name="shown" key="shown" active="false"/>
</Director>)");
  ASSERT_TRUE(layout);
  Ref<SceneObject> first = Clone(Ref<SceneObject>(layout->Root)), second = Clone(first);
  // If the binding of the second copy still pointed into the first or into the layout, its own
  // child would now stay inactive.
  DestroyNow(first);
  // The first step shows time 0, and the clip without a start plays from there.
  App::Step(0.1f);
  EXPECT_TRUE(second->Transform()->Find("shown")->SceneObject()->IsActiveSelf());
}

TEST_F(TimelineTest, RefusesAFileAndSaysWhereItIsWrong) {
  engine::ExpectError("[layout] skill:");
  // Each text holds a single fault and is otherwise complete, often with end='1', because exactly
  // one line is expected. A clip with neither end nor Length is a fault as well: its natural
  // duration is infinite.
  const std::vector<std::pair<std::string, std::string>> faults{
      {"<Unheard/>", "Unheard is no Track"},
      {"<Animator/>", "Animator is no Track"},
      {"<WitnessTrack Colour='1'/>", "WitnessTrack has no field Colour"},
      {"<WitnessTrack muted='perhaps'/>", "muted takes no \"perhaps\""},
      {"<WitnessTrack><WitnessTrack/></WitnessTrack>", "WitnessTrack is no ClipAsset"},
      {"<WitnessTrack><WitnessClip start='x' end='1'/></WitnessTrack>", "start takes no \"x\""},
      {"<WitnessTrack><WitnessClip start='-1' end='1'/></WitnessTrack>", "start takes no \"-1\""},
      {"<WitnessTrack><WitnessClip end='nan' Length='1'/></WitnessTrack>", "end takes no \"nan\""},
      {"<WitnessTrack><WitnessClip end='1' blendIn='inf'/></WitnessTrack>", "blendIn takes no \"inf\""},
      {"<WitnessTrack><WitnessClip end='1' Length='nan'/></WitnessTrack>", "Length takes no \"nan\""},
      {"<WitnessTrack><WitnessClip start='0' end='1e30'/></WitnessTrack>", "end takes no \"1e30\""},
      {"<WitnessTrack><WitnessClip start='2' end='1'/></WitnessTrack>", "the clip has no end after its start"},
      {"<WitnessTrack><WitnessClip/></WitnessTrack>", "the clip has no end after its start"},
      {"<WitnessTrack><WitnessClip end='1' Motion='gone'/></WitnessTrack>", "no engine::Clip at gone"},
  };
  for (auto& [text, line] : faults) {
    Log::ClearLines();
    EXPECT_FALSE(detail::ReadTimeline("skill", "<Timeline>\n" + text + "</Timeline>")) << text;
    ASSERT_EQ(Log::Lines().size(), 1u) << text;
    EXPECT_NE(Log::Lines()[0].find("skill:2: " + line), std::string::npos) << Log::Lines()[0];
  }
}

TEST_F(TimelineTest, RefusesAFileWhereverItIsCutOff) {
  engine::ExpectError("[layout] skill:");
  const std::string whole = "<Timeline><WitnessTrack><WitnessClip end='1'/></WitnessTrack></Timeline>";
  std::filesystem::create_directories(content.Path + "/Resources");
  // Goes from an empty file to one that lacks just the last character. Even a root tag cut to a
  // few letters must reach the reader, or the load would fail without a line.
  for (size_t length = 0; length < whole.size(); length++) {
    WriteText(content.Path + "/Resources/skill.xml", whole.substr(0, length));
    Log::ClearLines();
    EXPECT_FALSE(Resources::Load<Timeline>("skill")) << length;
    ASSERT_EQ(Log::Lines().size(), 1u) << length;
    EXPECT_NE(Log::Lines()[0].find("skill:1: "), std::string::npos) << Log::Lines()[0];
  }
}

}  // namespace
