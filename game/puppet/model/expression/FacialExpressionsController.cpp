/*
 * Joins the parts of a living face: shapes, clips and eyes. The start and the end of a clip are
 * passed on to the blend shapes, so that both do not move the lids at once.
 */
#include "game/puppet/model/expression/FacialExpressionsController.h"

namespace Corvane::Core3d {

void FacialExpressionsController::OnCreate() {
  _blendShape.Initialization(*this);
  _motion.Initialization(*this, {*this, [this] { YieldToClip(); }}, {*this, [this] { _blendShape.ResumeBlink(); }});
  _eyes.Initialization(*this);
}

void FacialExpressionsController::ChangeFacialExpression(
    const engine::Rec<FacialExpressionsBlendShape::FaceEntity>& faceEntity, float duration, ChangeKind kind,
    engine::Callback callback) {
  if (faceEntity.Has()) _blendShape.Change(*faceEntity, duration, kind, std::move(callback));
}

std::optional<FacialExpressionsBlendShape::BlinkPace> FacialExpressionsController::Blinking() const {
  // The pace in this form can be handed to Blink of another controller.
  return IsBlink() ? std::optional(_blendShape.Pace()) : std::nullopt;
}

void FacialExpressionsController::Blink(const FacialExpressionsBlendShape::BlinkPace& pace) {
  _blendShape.SetBlinkSetting(pace);
  _blendShape.Blink();
}

void FacialExpressionsController::YieldToClip() {
  _blendShape.Reset();
  _blendShape.PauseBlink();
  if (!IsSpeak()) return;
  // Reset has shut the mouth. A restarted loop sets an opening at once instead of after the rest
  // of its wait.
  StopSpeak();
  Speak();
}

}  // namespace Corvane::Core3d
