/*
 * Tests how skills are staged, by casting them, stepping time and checking what was told and where
 * the units end up. The fixture collects the hub's timeline events in _events, and _finishes
 * counts the ends. The cases go from drawing order and camera choice through hits, timeline
 * content, places and lengths to skills that cannot play and a set-up that fails. Game speed
 * outlives a single test, so TearDown puts it back.
 */
#include "engine/render/Camera.h"
#include "engine/testing/ExpectedErrors.h"
#include "engine/ui/Canvas.h"
#include "game/battle/direction/DirectionTest.h"
#include "game/battle/direction/skill/BattleTimelineAsset.h"
#include "game/battle/direction/tracks/PlayableHudTrack.h"
#include "game/battle/flow/BattleUtility.h"
#include "game/core/define/Name.h"
#include "game/core/define/Timeline.h"
#include "game/framework/Common.h"
#include "game/stage/CameraManager.h"

namespace {

class SkillStagingTest : public DirectionTest {
protected:
  using Event = TimelineController::EventState;

  void SetUp() override {
    DirectionTest::SetUp();
    // The subscription belongs to _player, so the base set-up has to run first.
    Hub().SkillTimelineEventTrigger().Subscribe(*_player, [this](Event event) { _events.push_back(event); });
  }
  void TearDown() override {
    BattleUtility::SetGameSpeed(1, {.Save = false});
    DirectionTest::TearDown();
  }
  float SecondsUntilFinished(float frame) {
    _finishes = 0;
    float seconds = SecondsUntil([&] { return _finishes > 0; }, frame);
    // Two more steps give a second finish the chance to arrive. Without them the count of 1 would
    // hold trivially, as the wait stops at the first.
    Step(2);
    EXPECT_EQ(_finishes, 1);
    return seconds;
  }

  std::vector<Event> _events;
};

TEST_F(SkillStagingTest, NothingThatIsStagedLiesOverThePopups) {
  auto uiCamera = Common::Camera().GetCamera(Define::Name::Camera::BattleUi);
  auto lines = Common::Camera().GetCamera(Define::Name::Camera::Battle)->SceneObject()->GetBelow<engine::Canvas>(true);
  // An empty list would let the loop below pass without checking a single canvas.
  EXPECT_FALSE(lines.empty());
  auto captions = _player->SceneObject()->GetBelow<engine::Canvas>(true);
  EXPECT_FALSE(captions.empty());
  for (const auto& canvases : {lines, captions}) {
    for (const auto& canvas : canvases) {
      // Orders can be compared only among canvases of one camera, so the camera is checked along
      // with the order. A negative order then lies below canvases at 0 or above.
      EXPECT_EQ(canvas->Root().Camera(), uiCamera) << canvas->SceneObject()->Name();
      EXPECT_LT(canvas->Order(), 0) << canvas->SceneObject()->Name();
    }
  }
}

TEST_F(SkillStagingTest, TheCameraWorkGoesByTheBodyWhateverItsSize) {
  Stage({Heroine("iroha", "c_mag01")},
        {Enemy("drake", "eu_dra01", Kind::DrakePuppet, 0.75f), Enemy("drake", "eu_dra02", Kind::DrakePuppet, 1.3f)});
  auto work = [&](const auto& puppet) {
    return Hub()
        .GetCameraTimelineSetting(*puppet, Kind::BurstPuppet, Define::Timeline::DirectionSkillKind::Arts)
        .Controller;
  };
  // Both rivals are of the same puppet kind and differ in size, 0.75 against 1.3, yet must get the
  // same camera controller.
  EXPECT_EQ(work(_rivals[0]), work(_rivals[1]));
}

TEST_F(SkillStagingTest, EachKindOfSkillEndsItsHitsOnceAndLeavesItsUnitAtHome) {
  Stage({Heroine("iroha", "c_mag01")},
        {Enemy("en01", "en_imp01"), Enemy("drake", "eu_dra02", Kind::DrakePuppet, 1.3f)});
  for (std::string id : {"arts_dark", "multi_arts_water", "multi_arts_fire", "magic_light", "heal_light", "debuff_dark",
                         "sweep_fire", "comet_light", "bolt_water", "starfall_dark", "breath_fire", "passive_buff"}) {
    // Units of both sides cast, so each skill is also tried from the rivals' side with the allies
    // as its targets.
    for (const auto& unit : _setup->BattlePuppets()) {
      for (float frame : {0.1f, 0.3f}) {
        SCOPED_TRACE(id + " of " + unit->UnifiedName() + " in frames of " + std::to_string(frame));
        // Frames of the slowest machine at the highest speed.
        float speed = frame < 0.2f ? Define::Battle::Const::NormalSpeed : Define::Battle::Const::HighSpeed;
        BattleUtility::SetGameSpeed(speed, {.ImmediatelyNotify = true, .Save = false});
        // The place is taken before the cast, as a dash moves the unit. The last check of the
        // round compares with it, so a unit that does not come all the way back fails.
        engine::Vec3 home = unit->Transform()->Position();
        // Events of the round before would otherwise be counted again below.
        _events.clear();
        // The flag is set only in the rounds with frames of 0.1, so each skill and unit is tried
        // both with and without it.
        EXPECT_GT(Cast(id, unit, unit == _allies[0] ? _rivals : _allies, /*isDynamic=*/frame < 0.2f), 1);
        SecondsUntilFinished(frame);
        EXPECT_EQ(std::ranges::count(_events, Event::Hit), 1);
        EXPECT_EQ(std::ranges::count(_events, Event::AfterHit), 1);
        EXPECT_LT(engine::Distance(unit->Transform()->Position(), home), 0.001f);
      }
    }
  }
}

// A log is applied at the one Hit. That track does not catch up on what a step leaps over, and one is 0.25 s at most.
TEST_F(SkillStagingTest, EachTimelineTellsTheHudOfOneHitAndThenOfCounters) {
  StageDuel();
  const auto& timelines = _setup->PuppetSetup()->TimelineDict();
  for (const std::string& scene : Common::Master().SkillDirection->GetAllSceneIds()) {
    // Each scene that the master data names needs a downloaded timeline of the same name, or a
    // cast would have to fall back on a local one.
    EXPECT_TRUE(timelines.contains(scene)) << scene;
  }
  for (const auto& [name, asset] : timelines) {
    SCOPED_TRACE(name);
    EXPECT_LE(asset->SkillTimeline()->Duration(), 3);
    EXPECT_TRUE(asset->SoundTimeline());
    std::vector<PlayableHudClip::Kind> phases;
    for (const auto& output : asset->SkillTimeline()->Outputs()) {
      if (output.StreamName() != Define::Timeline::BindName::PlayableHudTrack) continue;
      for (const engine::TimelineClip& clip : output.Track()->Clips()) {
        phases.push_back(engine::As<PlayableHudClip>(clip.Asset())->HudKind);
        // A clip of half a second spans two of the longest steps, so no step can leap over it. The
        // bound is slightly below 0.5 to leave room for rounding.
        EXPECT_GT(clip.Duration(), 0.499);
      }
    }
    // Comparing the whole list checks the order and the number at once: a second Hit, a missing
    // Counter or the two exchanged would all fail.
    EXPECT_EQ(phases, (std::vector{PlayableHudClip::Kind::Hit, PlayableHudClip::Kind::Counter}));
  }
}

TEST_F(SkillStagingTest, WhoSweepsStopsBetweenHerPartyAndTheTargets) {
  for (const CharacterSet& rival : {Enemy("en01", "en_imp01"), Heroine("kaori", "c_mag02")}) {
    SCOPED_TRACE(rival.UnifiedName);
    Stage({Heroine("iroha", "c_mag01")}, {rival});
    float theirs = _rivals[0]->Transform()->Position().x;
    // The stopping places of the two sides are not mirror images, so each has its own number. With
    // the margin of 0.06 the ally may stop anywhere from 0.79 to 0.91.
    EXPECT_NEAR(_allies[0]->GetMultiArtsTransportPos(*_rivals[0], _rivals, {}).x, 0.85f, 0.06f) << theirs;
    EXPECT_NEAR(_rivals[0]->GetMultiArtsTransportPos(*_allies[0], _allies, {}).x, 0.7f, 0.06f);
  }
}

TEST_F(SkillStagingTest, ASkillTakesItsLengthAtTheGameSpeed) {
  StageDuel();
  for (float speed : {1.0f, Define::Battle::Const::HighSpeed}) {
    BattleUtility::SetGameSpeed(speed, {.ImmediatelyNotify = true, .Save = false});
    float length = Cast("arts_fire", _allies[0], _rivals);
    // The cast gives its length in timeline seconds, which pass faster at a higher speed: 3
    // seconds at speed 2 would be over after 1.5.
    EXPECT_NEAR(SecondsUntilFinished(1 / 30.0f), length / speed, 0.2f);
  }
}

TEST_F(SkillStagingTest, WhatCannotPlayStillEnds) {
  StageDuel();
  Hub().ForceSkipNotifier();
  // The end must come with a later step and not inside the call, or a caller that subscribes
  // afterwards would miss it.
  EXPECT_EQ(_finishes, 0) << "its caller does not listen yet";
  EXPECT_LT(SecondsUntilFinished(0.02f), 0.05f);

  // The unknown name fails twice, first among the downloads and then among the local assets, and
  // each lookup logs its own error.
  engine::ExpectError("ダウンロードしたTimelineAsset名前存在しない");
  engine::ExpectError("LocalにTimelineAssetが存在しない");
  EXPECT_EQ(_player->SetTimeline({.Trigger = _allies[0], .Targets = _rivals, .Optional = "nowhere"}).Play(), 0);
  SecondsUntilFinished(0.02f);
  // Even a skill without a timeline tells its hit and what follows it, once each and in this
  // order.
  EXPECT_EQ(_events, (std::vector{Event::Hit, Event::AfterHit}));
}

TEST_F(SkillStagingTest, AUnitWithoutMotionsFailsTheSetUp) {
  CharacterSet nobody = Heroine("nobody", "");
  nobody.PositionNumber = 1;
  _setup->SetupPuppet({nobody});
  // The failure arrives through the observable and not from the call to SetupPuppet, so the test
  // has to wait for it.
  EXPECT_EQ(Await(_setup->FailedAsObservable()), "there is no motion group of nobody");
}

}  // namespace
