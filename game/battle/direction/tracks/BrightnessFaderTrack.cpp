/*
 * Drives the stage's brightness from a clip's curve. Creating the behaviour copies the curve and
 * resolves the controller; each frame then turns the clip's progress into a brightness, and a
 * pause puts 1 back.
 */
#include "game/battle/direction/tracks/BrightnessFaderTrack.h"

#include "engine/timeline/Director.h"
#include "game/battle/direction/tracks/PlayableUtility.h"
#include "game/stage/scenery/BackgroundController.h"

REGISTER(BrightnessFaderClip);
REGISTER(BrightnessFaderTrack);

namespace {

struct BrightnessFaderBehaviour : engine::ClipBehaviour {
  engine::Curve Curve;
  engine::Ref<BackgroundController> Controller;

  void OnFrame(engine::FrameInfo& info) override {
    // A curve without keys has no value to give, so the brightness stays as it is.
    if (!Controller || Curve.Keys().empty()) return;
    Controller->ChangeBrightness(Curve.At(PlayableUtility::GetPlayableProgress(info)));
  }
  void OnPause(engine::FrameInfo&) override {
    if (Controller) Controller->ChangeBrightness(1);
  }
};

}  // namespace

std::shared_ptr<engine::ClipBehaviour> BrightnessFaderClip::CreateBehaviour(engine::Director& director) {
  auto behaviour = std::make_shared<BrightnessFaderBehaviour>();
  behaviour->Curve = Curve;
  behaviour->Controller = director.Resolve(Controller);
  return behaviour;
}
