/*
 * Feeds noise to the camera controller while a shake clip runs. Each frame samples both curves at
 * the clip's progress and passes the values on with the noise kind and gain copied at creation; a
 * pause stops the noise.
 */
#include "game/battle/direction/tracks/PlayableCameraShakeTrack.h"

#include "engine/timeline/Director.h"
#include "game/battle/direction/tracks/PlayableUtility.h"
#include "game/battle/flow/BattleUtility.h"
#include "game/stage/camera/CameraTimelineController.h"

REGISTER(PlayableCameraShakeClip);
REGISTER(PlayableCameraShakeTrack);

namespace {

struct PlayableCameraShakeBehaviour : engine::ClipBehaviour {
  engine::Ref<CameraTimelineController> Controller;
  std::string NoiseKind;
  int SkillGain = 0;
  engine::Curve AmplitudeCurve, FrequencyCurve;

  void OnFrame(engine::FrameInfo& info) override {
    if (!Controller) return;
    float progress = PlayableUtility::GetPlayableProgress(info);
    float share = BattleUtility::CameraMode() == Define::Battle::CameraMode::Dynamic ? 1 : 0.5f;
    // The share is applied before the clamp: a curve value of 0.8 gives 0.8 in the dynamic mode
    // and 0.4 otherwise, while 1.6 gives 1 and 0.8. Frequency does not depend on the mode.
    Controller->SetNoise(NoiseKind, engine::Clamp(share * AmplitudeCurve.At(progress), 0.0f, 1.0f),
                         engine::Clamp(FrequencyCurve.At(progress), 0.0f, 1.0f), SkillGain);
  }
  void OnPause(engine::FrameInfo&) override {
    if (Controller) Controller->StopNoise();
  }
};

}  // namespace

std::shared_ptr<engine::ClipBehaviour> PlayableCameraShakeClip::CreateBehaviour(engine::Director& director) {
  auto behaviour = std::make_shared<PlayableCameraShakeBehaviour>();
  behaviour->Controller = director.Resolve(Controller);
  behaviour->NoiseKind = NoiseKind;
  behaviour->SkillGain = SkillGain;
  behaviour->AmplitudeCurve = AmplitudeCurve;
  behaviour->FrequencyCurve = FrequencyCurve;
  return behaviour;
}
