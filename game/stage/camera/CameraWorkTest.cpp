/*
 * Plays the camera work of a skill in a running scene and checks where the battle camera looks,
 * how long a play takes and which callbacks arrive. Open builds the cameras and lets them rest,
 * Prepare chooses and aims the work, and SecondsToPlay runs it to its end. Callbacks leave words
 * in frameworkTrace and Taken hands them over for comparison, so a check counts on no words being
 * left from the one before.
 */
#include "engine/camera/CameraBrain.h"
#include "engine/render/Camera.h"
#include "engine/render/Particles.h"
#include "engine/testing/ExpectedErrors.h"
#include "game/audio/EffectManager.h"
#include "game/battle/direction/PlayableImpactEffect.h"
#include "game/battle/direction/camera/BattlePerlinNoiseComponent.h"
#include "game/battle/direction/camera/CameraEffectPlayer.h"
#include "game/battle/flow/BattleUtility.h"
#include "game/data/SettingManager.h"
#include "game/stage/CameraManager.h"
#include "game/stage/LightManager.h"
#include "game/stage/SceneryTest.h"
#include "game/stage/camera/CameraTimelineController.h"

namespace {

// A test calls Open before the other helpers, since it fills the fields they use.
class CameraWorkTest : public SceneryTest {
protected:
  using Puppet = Define::Puppet::PuppetKind;
  using Side = Define::Battle::PlayerKind;
  using Skill = Define::Timeline::DirectionSkillKind;
  using Opening = Define::Timeline::BattleStartCameraKind;
  // Seconds at game speed 1, which is 177 steps of a sixtieth.
  static constexpr float Length = 2.95f;  // of the camera work

  void Open() {
    _user = engine::SceneObject::New("user")->Transform();
    _target = engine::SceneObject::New("target")->Transform();
    _cameras = engine::Clone(engine::Resources::Load<CameraTimelineController>(Define::Timeline::CameraTimeline));
    _cameras->Initialization();
    _cameras->Show();
    _cameras->SetFixedPointCameraGroup(Opening::Humanoid);
    _cameras->FinishedSubject().Subscribe(*_cameras, [] { frameworkTrace.push_back("finished"); });
    _camera = Common::Camera().GetCamera("battle_camera");
    // One frame lets the resting camera take effect before a test reads where the camera stands.
    Steps(1);
  }
  // As the battle does before each skill.
  void Prepare(bool isDynamic = true) {
    _cameras->SetCameraTimeline(
        _cameras->GetCameraTimelineSetting({Side::Ally, Puppet::BurstPuppet}, Puppet::DrakePuppet, Skill::Magic),
        isDynamic);
    _cameras->SetLookAtAndFollow(_user, VirtualCameraGroupController::LookAtKind::User);
    _cameras->SetLookAtAndFollow(_target, VirtualCameraGroupController::LookAtKind::Target);
  }
  float SecondsToPlay() {
    double start = engine::Time::Now();
    _cameras->Play();
    // The first word of whatever kind ends the wait, so a fade action still set would cut it short
    // and fail the comparison below.
    StepUntil([] { return !frameworkTrace.empty(); });
    EXPECT_EQ(Taken(), Lines{"finished"});
    return static_cast<float>(engine::Time::Now() - start);
  }
  bool IsInMiddle(const engine::Ref<engine::Transform>& figure) const {
    // Takes a point one unit above the figure's origin. It must be 1 to 6 units deep and within 60
    // pixels of (569, 320), the centre of a 1138 by 640 picture.
    engine::Vec3 seen = _camera->WorldToScreen(figure->ToWorld({0, 1, 0}));
    return seen.z > 1 && seen.z < 6 && Distance(seen.XY(), {569, 320}) < 60;
  }

  engine::Ref<CameraTimelineController> _cameras;
  engine::Ref<engine::Camera> _camera;
  engine::Ref<engine::Transform> _user, _target;
};

TEST_F(CameraWorkTest, GoesFromTheCasterToHerTargetAndBack) {
  Open();
  auto background = LoadStage("stage--town");
  background->ChangeCharacterLight(Common::Light().GetLight("battle_light"));
  for (auto [place, figure] : {std::pair("ally_1", _user), {"enemy_1", _target}}) {
    background->SendEvent(BackgroundCore3d::AttachTransformParam(place, figure));
    engine::Clone(engine::Resources::Load<engine::SceneObject>("mannequin/figure"), figure);
  }
  engine::Vec3 rest = _camera->Transform()->Position();
  Prepare();
  EXPECT_FLOAT_EQ(_cameras->PuppetFadeParam().InDuration, 0.25f);
  _cameras->SetFadeAction([] { frameworkTrace.push_back("out"); }, [] { frameworkTrace.push_back("in"); });
  _cameras->Play();
  for (int shot = 0; shot < 6; shot++) {
    Steps(27);
    Save("camera_work" + std::to_string(shot));
    // The sixth picture is saved but not checked, because the last shot shows no figure by rule:
    // it is the resting camera.
    if (shot < 5) EXPECT_TRUE(IsInMiddle(shot < 3 ? _user : _target)) << shot;
  }
  // After 6 × 27 = 162 steps, 14 more make 176, or 2.93 s, just short of the end at 2.95 s. The 3
  // after that pass it and bring "finished".
  Steps(14);
  EXPECT_LT(Distance(_camera->Transform()->Position(), rest), 0.05f) << "its last shot is the resting camera";
  Steps(3);
  EXPECT_EQ(Taken(), (Lines{"out", "in", "finished"}));

  std::vector<uint8_t> plain = Picture();
  _cameras->CameraEffectPlayer()->PlayCriticalLine();
  Steps(6);
  Save("camera_work_critical");
  EXPECT_GT(Difference(plain, Picture()), 0.03f);
  Steps(30);
  EXPECT_FALSE(_camera->Transform()->Find("critical_line")->SceneObject()->IsActive());
}

TEST_F(CameraWorkTest, EachPlayTakesItsTimeAndReportsOnce) {
  Open();
  for (float speed : {1, 2, 3}) {
    BattleUtility::SetGameSpeed(speed, {.ImmediatelyNotify = true});
    Prepare();
    // Expects 2.95, 1.475 and 0.983 s; the tolerance is a little over two frames.
    EXPECT_NEAR(SecondsToPlay(), Length / speed, 0.04f);
  }
  // Three rounds of the same work share one group instead of cloning another each time.
  EXPECT_EQ(_cameras->SceneObject()->GetBelow<VirtualCameraGroupController>(true).size(), 1u);

  BattleUtility::SetGameSpeed(1, {.ImmediatelyNotify = true});
  const std::vector<PlayableImpactEffect> impacts{{.EffectName = "fx_healing_l1_v05"}};
  Prepare();
  _cameras->SetCameraSlow(impacts, 1.4f);
  // The slow speed is set once the effect has been preloaded and measured, so these frames must
  // pass before Play.
  Steps(20);
  EXPECT_NEAR(SecondsToPlay(), Length + 0.9f, 0.06f) << "its 0.5 s for the hits last as long as the skill's";
  Prepare(false);
  // With the camera mode not available the slow stretch is ignored, and the plain length returns.
  EXPECT_NEAR(SecondsToPlay(), Length, 0.04f);

  engine::ExpectError("no camera work");
  _cameras->SetCameraTimeline({}, true);
  // A setting without camera work still reports its finish, so that a caller waiting for it goes
  // on.
  EXPECT_LT(SecondsToPlay(), 0.04f);
}

TEST_F(CameraWorkTest, TheStaticCameraStaysAndOnlyShakes) {
  Open();
  engine::Vec3 rest = _camera->Transform()->Position();
  // Comes before Prepare, because the mode is read when the shots are bound and not while they
  // play.
  Common::Setting().SettingData.BattleCameraMode = static_cast<int>(Define::Battle::CameraMode::Static);
  Prepare();
  _cameras->Play();
  Steps(40);
  EXPECT_EQ(_camera->Transform()->Position(), rest);

  auto noise = _cameras->SetNoise("light", 0.8f, 1, 2).GetNoiseComponent(_cameras->CurrentFixedPointCamera());
  EXPECT_FLOAT_EQ(noise->AmplitudeGain, 0.8f);
  BattleUtility::SetGameSpeed(3);
  Steps(10);
  EXPECT_NEAR(noise->NoiseTime, 1, 0.001f) << "a sixth of a second, twice as loud, three times as fast";
  EXPECT_NE(_camera->Transform()->Position(), rest);
  // After StopNoise neither an unknown kind nor a volume below zero may move the camera.
  _cameras->StopNoise().SetNoise("unknown", 1, 1, 1).SetNoise("heavy", 1, 1, -3);
  Steps(1);
  EXPECT_EQ(_camera->Transform()->Position(), rest);
}

TEST_F(CameraWorkTest, TallScreensWidenItAndMissingRowsAreTold) {
  engine::Screen::SetResolution(1024, 768);
  Open();
  // 768 / 1024 = 0.75 against the layout's 0.5624 opens the field from 23.5 to about 31.3 degrees.
  EXPECT_NEAR(_camera->FieldOfView(), 23.5f * 0.75f / 0.5624f, 0.01f);
  engine::Screen::SetResolution(1300, 600);
  Steps(2);
  // 600 / 1300 = 0.46 is flatter than the layout, so the authored field comes back exactly,
  // without rounding.
  EXPECT_EQ(_camera->FieldOfView(), 23.5f);

  engine::ExpectError(
      "playerKind : Both + skillKind : Buff + trigger : Siren + target : Any "
      "カメラタイムラインの対応表見つからなかった");
  // The missing row is reported, yet the caller still gets a setting that can be played.
  EXPECT_TRUE(_cameras->GetCameraTimelineSetting({Side::Both, Puppet::SirenPuppet}, Puppet::BurstPuppet, Skill::Buff)
                  .Controller);
  engine::ExpectError("定点カメラが存在しない");
  _cameras->SetFixedPointCameraGroup(Opening::None);
  EXPECT_FALSE(_cameras->CurrentFixedPointCamera()->IsLive());
}

}  // namespace
