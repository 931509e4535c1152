/*
 * Turns the finger joints of a hand toward a stored pose, at once or over several frames. Change
 * picks the way; both end in Blend, which passes each finger its part of the pose. The slot in
 * _change lets one easing run per hand, so a new Change takes over from wherever the fingers are.
 */
#include "game/puppet/model/body/HandController.h"

#include "game/puppet/model/base/Pieces.h"

namespace Corvane::Core3d {

void HandController::JointHolder::CalculateRotationWith(const HandData::EntityUnit& unit, float rate) const {
  auto turn = [rate](const Ref<engine::Transform>& joint, engine::Vec3 degrees) {
    // The turn starts from the present rotation, not from that of the first frame, so shares add
    // up: two steps at 0.5 leave a quarter of the way. A rate of 1 reaches the pose from anywhere.
    if (joint) joint->SetLocalRotation(engine::NLerp(joint->LocalRotation(), engine::Quat::FromEuler(degrees), rate));
  };
  turn(Joint1, unit.First);
  // The second and third joints bend about one axis only, so one pair of angles serves both.
  turn(Joint2, {0, 0, unit.SecondThird.x});
  turn(Joint3, {0, 0, unit.SecondThird.y});
}

void HandController::Change(const Pose& entity, float duration, ErrorCallback callback) {
  // Only this path needs Behaviour, as the owner of the routine.
  if (duration > 0) return _change.Start(*Behaviour, Ease(*Behaviour, this, entity, duration, std::move(callback)));
  Stop();
  Blend(*entity, 1);
  callback("");
}

void HandController::Blend(const HandData::Entity& pose, float rate) const {
  Thumb.CalculateRotationWith(*pose.Thumb, rate);
  Index.CalculateRotationWith(*pose.Index, rate);
  Middle.CalculateRotationWith(*pose.Middle, rate);
  Ring.CalculateRotationWith(*pose.Ring, rate);
  Little.CalculateRotationWith(*pose.Little, rate);
}

engine::Routine HandController::Ease(engine::Component&, HandController* self, Pose pose, float duration,
                                     ErrorCallback callback) {
  for (FrameRamp ramp(duration); ramp.Step();) {
    self->Blend(*pose, self->ChangeCurve.At(ramp.Rate()));
    co_await engine::NextFrame();
  }
  // The callback may call Change again. Were the slot still taken, that would stop the very
  // routine that is calling back.
  self->_change.Release();
  callback("");
}

// The right one first: the callback may ask for the next pose of both.
void BothHandsHolder::Change(const Pose& entity, float duration, ErrorCallback callback) {
  ChangeRight(entity, duration, {});
  ChangeLeft(entity, duration, std::move(callback));
}

void BothHandsHolder::ChangeLeft(const Pose& entity, float duration, ErrorCallback callback) {
  Left.Change(entity, duration, std::move(callback));
}

void BothHandsHolder::ChangeRight(const Pose& entity, float duration, ErrorCallback callback) {
  Right.Change(entity, duration, std::move(callback));
}

void BothHandsHolder::Stop() {
  Left.Stop();
  Right.Stop();
}

}  // namespace Corvane::Core3d
