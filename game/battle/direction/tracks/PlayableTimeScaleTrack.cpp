/*
 * Drives the game's time scale from a clip's curve. Each frame samples the curve at the clip's
 * progress and passes the value with the clip itself to the controller; a pause resets the
 * controller.
 */
#include "game/battle/direction/tracks/PlayableTimeScaleTrack.h"

#include "engine/timeline/Director.h"
#include "game/battle/direction/tracks/PlayableUtility.h"
#include "game/battle/flow/BattleTimeScaleController.h"

REGISTER(PlayableTimeScaleClip);
REGISTER(PlayableTimeScaleTrack);

namespace {

struct PlayableTimeScaleBehaviour : engine::ClipBehaviour {
  // The curve is read through the asset and not copied, so a change to the asset's curve shows in
  // a running play.
  engine::Ref<PlayableTimeScaleClip> Clip;
  engine::Ref<BattleTimeScaleController> Controller;

  void OnFrame(engine::FrameInfo& info) override {
    if (!Controller || Clip->TimeScaleCurve.Keys().empty()) return;
    Controller->ChangeTimeScale(Clip->TimeScaleCurve.At(PlayableUtility::GetPlayableProgress(info)), Clip);
  }
  void OnPause(engine::FrameInfo&) override {
    if (Controller) Controller->Reset();
  }
};

}  // namespace

std::shared_ptr<engine::ClipBehaviour> PlayableTimeScaleClip::CreateBehaviour(engine::Director& director) {
  auto behaviour = std::make_shared<PlayableTimeScaleBehaviour>();
  behaviour->Clip = this;
  behaviour->Controller = director.Resolve(Controller);
  return behaviour;
}
