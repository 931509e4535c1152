/*
 * Plays the openings, choosing cameras, close-ups, victories and captions of a battle on real
 * puppets and checks that they end and what they leave on the screen. Most tests stage a few
 * units, start one controller of the player, step until it tells of its end or reaches a state,
 * and then look at the puppets, the live camera or the effects in the scene. Those who stand aside
 * are recognised by their position, and sizes are measured as shares of the screen. Coarse steps
 * of a quarter second shorten the long waits.
 */
#include "engine/camera/CameraBrain.h"
#include "engine/camera/VirtualCamera.h"
#include "engine/render/Camera.h"
#include "engine/render/Screen.h"
#include "engine/ui/Canvas.h"
#include "game/battle/direction/DirectionTest.h"
#include "game/battle/direction/DirectionUtility.h"
#include "game/battle/direction/camera/SidereonDynamicTimelineController.h"
#include "game/battle/direction/camera/SpecialPickupTimelineController.h"
#include "game/battle/direction/end/BattleDefeatDirectionController.h"
#include "game/battle/direction/end/BattleVictoryTimelineController.h"
#include "game/battle/direction/start/BattleStartMetamorphosisController.h"
#include "game/battle/direction/start/BattleStartTimelineController.h"
#include "game/battle/direction/start/PvPStartDirectionController.h"
#include "game/battle/flow/BattleUtility.h"
#include "game/core/ScreenUtility.h"
#include "game/core/define/BattleEffect.h"
#include "game/core/define/Name.h"
#include "game/puppet/model/base/PuppetBase.h"
#include "game/puppet/model/body/FootShadowBase.h"
#include "game/stage/CameraManager.h"

namespace {

using DirectionsEndTest = DirectionTest;

TEST_F(DirectionsEndTest, EachOpeningOfAWaveEnds) {
  StageDuel();
  BattleStartTimelineController& start = *_player->BattleStartTimelineController();
  start.SetInitializeWave("", 1, 3);
  using CameraKind = Define::Timeline::BattleStartCameraKind;
  for (auto kind : engine::EnumValues<CameraKind>()) {
    // None has no camera group of its own, so the one that Stage chose stays for it.
    if (kind != CameraKind::None) Hub().SetFixedPointCameraGroup(kind);
    for (bool hasWarning : {false, true}) {
      start.SetTimeline(kind).SetStartEffect(hasWarning).Play();
      // The lower bound catches an opening that tells of its end at once, without having played.
      // Two steps of 0.25 seconds would only reach 0.5, so at least three are needed.
      EXPECT_GT(SecondsUntil(start.OnFinishAsObservable(), 0.25f), 0.5f) << engine::NameOf(kind);
    }
  }
}

TEST_F(DirectionsEndTest, ATransformationLeavesAllDressedAndShown) {
  BattleStartMetamorphosisController& direction = *_player->BattleStartMetamorphosisController();
  for (auto kind : engine::EnumValues<StartMetamorphosisKind>()) {
    // Staged for each kind, since the round before left both in their new costumes and there would
    // be nothing to change.
    Stage({Heroine("iroha", "c_unw01"), Heroine("ao", "c_unw06")}, {Enemy("en01", "en_imp01")});
    direction.SetRandom(false, kind, 0, 2)
        .SetDirection({{_allies[0], "", "c_mag01"}, {_allies[1], "", "c_mag06"}}, _rivals,
                      Define::Timeline::BattleStartCameraKind::None)
        .Play();
    SecondsUntil(direction.OnFinished());
    // The two ids are joined so that one comparison covers both heroines.
    EXPECT_EQ(_allies[0]->CostumeId() + _allies[1]->CostumeId(), "c_mag01c_mag06");
    for (const auto& puppet : _setup->BattlePuppets()) EXPECT_TRUE(puppet->IsShown());
  }
}

TEST_F(DirectionsEndTest, WhoGivesUpDuringTheTransformationIsSeenWhenSheHasChanged) {
  Stage({Heroine("iroha", "c_unw01"), Heroine("ao", "c_unw06")}, {Enemy("en01", "en_imp01")});
  _player->BattleStartMetamorphosisController()
      ->SetRandom(false, StartMetamorphosisKind::Multiple, 0, 2)
      .SetDirection({{_allies[0], "", "c_mag01"}, {_allies[1], "", "c_mag06"}}, _rivals,
                    Define::Timeline::BattleStartCameraKind::None)
      .Play();
  auto isWhite = [](const auto& puppet) { return puppet->Ipuppet()->IsMetamorphosing(); };
  // The battle is broken off in the middle of the change, at the first frame in which the first
  // heroine is white.
  SecondsUntil([&] { return isWhite(_allies[0]); });
  _player->StopAll();
  _player->BattleDefeatDirectionController()->Play();
  SecondsUntil([&] {
    // The check stands inside the condition and so runs at every frame of the wait: a heroine who
    // is still changing must not be visible in any of them. The wait itself ends when both are
    // shown.
    for (const auto& ally : _allies) EXPECT_FALSE(isWhite(ally) && ally->IsShown());
    return _allies[0]->IsShown() && _allies[1]->IsShown();
  });
}

TEST_F(DirectionsEndTest, AFaceOffCoversTheFieldUntilTheOpeningBegins) {
  PvPStartDirectionController& faceOff = *_player->PvPStartDirectionController();
  SecondsUntil(faceOff.LoadPuppet({.Costume = "c_mag01"}, {.Costume = "c_mag01"}));
  faceOff.Play();
  SecondsUntil(faceOff.OnFinishedAsObserverable());
  // At the notice the cover is still there, and it is gone one step later. This leaves the opening
  // the time to begin beneath it, so the bare field is not seen in between.
  EXPECT_TRUE(engine::Find("versus"));
  engine::App::Step();
  EXPECT_FALSE(engine::Find("versus"));
}

TEST_F(DirectionsEndTest, TheChoosingCameraGoesOnUntilItIsStopped) {
  StageDuel();
  SidereonDynamicTimelineController& camera = *_player->SidereonDynamicTimelineController();
  camera.SetRandom(true).PlayRandomSequenceCameraWork(_allies, _rivals, 1);
  using enum SidereonTimelineKind;
  // Each wait ends at the first step in which the kind is the current one, so the list proves that
  // close-ups and wide shots take turns.
  for (auto kind : {Single, Multiple, Single, Multiple, Single})
    SecondsUntil([&] { return camera.CurrentKind() == kind; }, 0.25f);
  camera.Stop();
  auto last = camera.CurrentKind();
  // Forty steps of a quarter second are 10 seconds in which the shot must not change any more.
  for (int i = 0; i < 40; i++) {
    engine::App::Step(0.25f);
    ASSERT_EQ(camera.CurrentKind(), last);
  }
}

TEST_F(DirectionsEndTest, TheRestingCameraDoesNotFlashUpBetweenTwoShotsOfTheChoice) {
  StageDuel();
  SidereonDynamicTimelineController& camera = *_player->SidereonDynamicTimelineController();
  const engine::CameraBrain& brain = *DirectionUtility::BattleBrain();
  camera.SetRandom(true).PlayRandomSequenceCameraWork(_allies, _rivals, 1);
  for (int shots = 0; shots < 3;) {
    auto kind = camera.CurrentKind();
    engine::App::Step(0.1f);
    // Adds 1 whenever the step has changed the kind of shot, so the loop ends after three changes.
    shots += camera.CurrentKind() != kind;
    bool isResting = camera.CurrentKind() == SidereonTimelineKind::None;
    // Exactly one of the two must hold: the live camera belongs to the controller, or the
    // controller is at rest. A frame in which the resting camera shows during a shot makes both
    // false and fails.
    EXPECT_NE(brain.Live()->Transform()->IsBelow(*camera.Transform()), isResting) << engine::NameOf(kind);
  }
}

TEST_F(DirectionsEndTest, FriendsStandAsideForACloseUpOnly) {
  Stage({Heroine("iroha", "c_mag01"), Heroine("ao", "c_mag06")}, {Enemy("en01", "en_imp01")});
  SidereonDynamicTimelineController& camera = *_player->SidereonDynamicTimelineController();
  // Her place before any camera work, against which every later check compares.
  const engine::Vec3 place = _allies[1]->Transform()->Position();
  auto isThere = [&] {
    bool isThere = _allies[1]->Transform()->Position() == place;
    // Three puppets cast three shadows. The friend who stands aside takes hers with her, so two
    // are left; a shadow that stayed behind would give her away.
    EXPECT_EQ(engine::FindAll<Corvane::Core3d::FootShadowBase>().size(), isThere ? 3u : 2u);
    return isThere;
  };
  camera.SetRandom(true).PlayRandomSequenceCameraWork(_allies, _rivals, 1);
  EXPECT_FALSE(isThere());
  SecondsUntil([&] { return camera.CurrentKind() == SidereonTimelineKind::Multiple; }, 0.25f);
  EXPECT_TRUE(isThere());
  SecondsUntil([&] { return camera.CurrentKind() == SidereonTimelineKind::Single; }, 0.25f);
  EXPECT_FALSE(isThere());
  camera.Stop();
  EXPECT_TRUE(isThere());
  // A change in the menu while nobody chooses, and one during a choice.
  BattleUtility::SendNotifyCameraMode(Define::Battle::CameraMode::Dynamic);
  // Without a choice going on, the change to the dynamic camera must not send anybody away.
  EXPECT_TRUE(isThere());
  camera.SetRandom(true).PlayRandomSequenceCameraWork(_allies, _rivals, 1);
  // Static and back to Dynamic in the same frame: the friend must be away afterwards, as if
  // nothing had been switched.
  for (auto mode : {Define::Battle::CameraMode::Static, Define::Battle::CameraMode::Dynamic}) {
    BattleUtility::SendNotifyCameraMode(mode);
  }
  EXPECT_FALSE(isThere());
  // She also has to come back by herself after the switching, which shows that her real place was
  // not lost.
  SecondsUntil([&] { return _allies[1]->Transform()->Position() == place; });
  EXPECT_TRUE(isThere());
  camera.Stop();

  // Before a critical hit.
  SpecialPickupTimelineController& pickup = *_player->SpecialPickupTimelineController();
  auto pickUp = [&](Define::Battle::CameraMode mode) {
    pickup.SetTimeline(_allies[0], mode, Element::Fire, true).Play();
    // The close-up gets two steps to take effect before anybody is looked for.
    Step(2);
  };
  pickUp(Define::Battle::CameraMode::Static);
  EXPECT_TRUE(isThere());
  pickUp(Define::Battle::CameraMode::Dynamic);
  EXPECT_FALSE(isThere());
  SecondsUntil(pickup.OnFinishedAsObserverable());
  // The end of the close-up does not bring her back at once, since its picture stays until the
  // skill takes over. She returns a little later, without another call.
  EXPECT_FALSE(isThere());
  SecondsUntil([&] { return _allies[1]->Transform()->Position() == place; });
  EXPECT_TRUE(isThere());
}

// Wholly in that part of the screen, and so large; shares of it.
void ExpectIn(engine::Rect free, float height, const std::vector<engine::Ref<BattlePuppet>>& figures) {
  // The rectangle is given as left, bottom, width and height, with y growing upwards: {0.53, 0.1,
  // 0.44, 0.83} reaches from 0.53 to 0.97 across and from 0.1 to 0.93 up. Sideways only the feet
  // are tested. The top of a figure is taken from the offset of its vital HUD.
  engine::Camera& camera = *Common::Camera().GetCamera(Define::Name::Camera::Battle);
  for (const auto& figure : figures) {
    engine::Vec3 feet = camera.WorldToScreen(figure->Transform()->Position());
    engine::Vec3 top = camera.WorldToScreen(figure->Transform()->Position() + figure->GetVitalHudOffset());
    EXPECT_GT(feet.x, ScreenUtility::Width() * free.X);
    EXPECT_LT(feet.x, ScreenUtility::Width() * free.Right());
    EXPECT_GT(feet.y, ScreenUtility::Height() * free.Y);
    EXPECT_LT(top.y, ScreenUtility::Height() * free.Top());
    EXPECT_GT(top.y - feet.y, ScreenUtility::Height() * height);
  }
}

TEST_F(DirectionsEndTest, TheWinnersAreSeenBesideTheResult) {
  BattleVictoryTimelineController& victory = *_player->BattleVictoryTimelineController();
  // One, three and four winners, since the camera has to fit each number into the same free part
  // of the screen.
  for (size_t count : {1, 3, 4}) {
    SCOPED_TRACE(count);
    Stage(Units(count, Heroine("iroha", "c_mag01")), {Enemy("en01", "en_imp01")});
    victory.SetRandom(false, VictoryDirectionKind::Single, 0, 1).SetVictoryCameraWork(_allies).Play();
    SecondsUntil(victory.OnFinishedAsObserverable());
    // The picture is measured well after the notice, as the player sees it beside the result.
    Step(150);
    ExpectIn({0.53f, 0.1f, 0.44f, 0.83f}, 0.35f, _allies);
    victory.Stop();
  }
}

TEST_F(DirectionsEndTest, ADefeatLeavesTheFieldAsItIs) {
  StageDuel();
  _allies[0]->PlayAntiReviveLoop();
  // The effect does not appear at once. Without this wait it could be missing from the first
  // snapshot and make the comparison fail for no reason.
  SecondsUntil([] { return engine::Find(Define::Battle::Effect::AntiReviveLoop) != nullptr; });
  const engine::CameraBrain& brain = *DirectionUtility::BattleBrain();
  const auto field = [&] {
    // All that a defeat must not touch, in one tuple: the live camera, the place of the heroine,
    // who is shown, and the running effect.
    return std::tuple(brain.Live(), _allies[0]->Transform()->Position(), _allies[0]->IsShown(), _rivals[0]->IsShown(),
                      engine::Find(Define::Battle::Effect::AntiReviveLoop) != nullptr);
  };
  const auto before = field();
  _player->BattleDefeatDirectionController()->Play();
  Step(60);
  EXPECT_EQ(field(), before);
}

TEST_F(DirectionsEndTest, InATallWindowTheWinnersStandBelowTheResult) {
  // Taller than wide, so the winners cannot stand beside the result and have to fit into a strip
  // below it.
  engine::Screen::SetResolution(800, 1200);
  Stage({Heroine("iroha", "c_mag01"), Heroine("ao", "c_mag06")}, {Enemy("en01", "en_imp01")});
  BattleVictoryTimelineController& victory = *_player->BattleVictoryTimelineController();
  victory.SetRandom(false, VictoryDirectionKind::Single, 0, 1).SetVictoryCameraWork(_allies).Play();
  SecondsUntil(victory.OnFinishedAsObserverable());
  Step(150);
  // The strip reaches from 0.12 to 0.43 of the height, and each figure must fill at least 0.2 of
  // it all, which is 240 of 1200 pixels.
  ExpectIn({0, 0.12f, 1, 0.31f}, 0.2f, _allies);
}

TEST_F(DirectionsEndTest, InATallWindowAllAreLargeWhileThePlayerChooses) {
  engine::Screen::SetResolution(800, 1200);
  Stage({Heroine("iroha", "c_mag01"), Heroine("ao", "c_mag06")},
        {Enemy("en01", "en_imp01"), Enemy("en01", "en_imp01")});
  SidereonDynamicTimelineController& camera = *_player->SidereonDynamicTimelineController();
  using enum SidereonTimelineKind;
  for (auto kind : {Single, Multiple}) {
    // Chance is switched off so that the kind is the one under test; random choice is what the
    // running sequence uses.
    camera.SetRandom(false).SetTimelineKind(kind).SetPosition(1).SetCameraWork(_allies, _rivals).Play();
    Step(30);
    ExpectIn({0, 0.36f, 1, 0.56f}, 0.12f, _rivals);
    // In the close-up the one who chooses must be at least 240 pixels tall of 1200; in the wide
    // shot 144 are enough, as for the rivals.
    ExpectIn({0, 0.36f, 1, 0.56f}, kind == Single ? 0.2f : 0.12f, {_allies[0]});
    camera.Stop();
  }
}

TEST_F(DirectionsEndTest, ACloseUpLastsUntilTheSkillTakesOver) {
  StageDuel();
  SpecialPickupTimelineController& pickup = *_player->SpecialPickupTimelineController();
  bool hasEnded = false;
  for (float speed : {1, 2, 3}) {
    BattleUtility::SetGameSpeed(speed);
    // The game speed and the controller are set separately; the close-up has to learn of the new
    // speed before it plays.
    pickup.NotifyChangeSpeed(speed);
    for (float frame : {1 / 60.f, 1 / 30.f, 1 / 15.f}) {
      SCOPED_TRACE(testing::Message() << "at speed " << speed << ", frames of " << frame);
      hasEnded = false;
      pickup.SetTimeline(_allies[0], Define::Battle::CameraMode::Dynamic, Element::Fire, true).Play();
      pickup.OnFinishedAsObserverable().Subscribe(pickup, [&] { hasEnded = true; });
      // The slowest machine needs four frames until the skill begins.
      for (int left = 4; left > 0; left -= hasEnded) {
        engine::App::Step(frame);
        // The count of four only begins to fall in the step in which the end is told. So the
        // close-up must hold the picture through all of its own time, that step, and three more,
        // at any speed and frame length.
        ASSERT_TRUE(DirectionUtility::BattleBrain()->Live()->Transform()->IsBelow(*pickup.Transform()));
      }
    }
  }
  // The speed is set through BattleUtility and not held by the fixture, so it goes back to normal
  // for whatever runs next.
  BattleUtility::SetGameSpeed(1);
}

TEST_F(DirectionsEndTest, PickUpsVictoriesAndCaptionsEnd) {
  StageDuel();
  SpecialPickupTimelineController& pickup = *_player->SpecialPickupTimelineController();
  for (const auto& unit : _setup->BattlePuppets()) {
    pickup.SetTimeline(unit, Define::Battle::CameraMode::Dynamic, Element::Fire, true).Play();
    // The time that was waited has to match the length the controller gives, within 0.15 seconds,
    // which are nine steps of 1/60.
    EXPECT_NEAR(SecondsUntil(pickup.OnFinishedAsObserverable()), pickup.Duration(), 0.15f);
  }
  BattleVictoryTimelineController& victory = *_player->BattleVictoryTimelineController();
  for (auto kind : engine::EnumValues<VictoryDirectionKind>()) {
    victory.SetRandom(false, kind, 0, 1)
        .SetVictoryCameraWork(_allies)
        .BindFixedPointCamera(Hub().CurrentFixedPointCamera())
        .Play();
    EXPECT_GT(SecondsUntil(victory.OnFinishedAsObserverable()), 2);
    // Stopped before the next kind is set, as the controller is the same for all of them.
    victory.Stop();
  }
  for (const auto& caption : {_player->BattleDefeatDirectionController(), _player->BattleDrawDirectionController(),
                              _player->BattleResultDirectionController()}) {
    caption->Play();
    EXPECT_GT(SecondsUntil(caption->OnFinishedAsObserverable()), 0.5f);
    // The first canvas group below the caption is the one that darkens the field.
    const engine::CanvasGroup& veil = *caption->SceneObject()->GetBelow<engine::CanvasGroup>().front();
    Step(120);
    // The veil has to outlast the notice of the end: after 120 more steps it is still opaque. Only
    // Leave takes it away, and 60 steps must be enough for that.
    EXPECT_EQ(veil.Alpha(), 1) << "the field lights up before the result has come";
    caption->Leave();
    Step(60);
    EXPECT_EQ(veil.Alpha(), 0);
  }
}

}  // namespace
