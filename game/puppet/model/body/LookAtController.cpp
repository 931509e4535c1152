/*
 * Turns the head, spine and eyes of a puppet toward a target by means of a solver, and eases
 * changes over several frames. InitializationLookAtIk has to come first, because it makes the
 * solver and the target objects that the other methods use unchecked; Initialization then supplies
 * the setting. Separate slots run the change of the setting's weights, the move to another target
 * and the home glance, so that one kind does not stop another. During a move the solver follows a
 * helper object that slides from the old target to the new one.
 */
#include "game/puppet/model/body/LookAtController.h"

#include "engine/physics/LookAtSolver.h"
#include "game/puppet/assets/Dresser.h"
#include "game/puppet/assets/LookAtRack.h"
#include "game/puppet/model/base/Pieces.h"

namespace Corvane::Core3d {

void LookAtTarget::Initialization(const Ref<engine::Transform>& rootTransform,
                                  const Ref<engine::Transform>& headTransform) {
  TargetObject = engine::SceneObject::New(ObjectName, rootTransform);
  _headTransform = headTransform;
  SetOffset({0, 0, 1});
}

void LookAtTarget::SetOffset(engine::Vec3 offset) {
  Ref<engine::Transform> point = TargetObject->Transform();
  // Makes the height count from the head, though the point hangs below the root. With the head at
  // 1.5 and the root at 0.1, an offset of 0 becomes 1.4. Without a head it counts from the root.
  if (_headTransform) offset.y += _headTransform->Position().y - point->Parent()->Position().y;
  point->SetLocalPosition(offset);
}

void LookAtController::InitializationLookAtIk(const Ref<engine::Transform>& bodyTransform,
                                              const Ref<engine::Transform>& headTransform) {
  // Read before the old solver is destroyed, so that the new one can be left in the same state.
  const bool wasEnabled = LookAtIk && LookAtIk->Enabled();
  engine::DestroyNow(LookAtIk);
  LookAtIk = SceneObject()->Add<engine::LookAtSolver>();
  HeadJoint = FindNode(bodyTransform, HeadJointName);
  TargetTransferObject = FindNode(bodyTransform, TargetTransferObjectName);
  if (!TargetTransferObject)
    TargetTransferObject = engine::SceneObject::New(TargetTransferObjectName, bodyTransform)->Transform();
  // Happens once. Later calls keep the target object and the rest pose, which is taken from the
  // joints as they stand at the first call.
  if (!_lookAtTarget.TargetObject) {
    Ref<engine::Transform> root = FindNode(bodyTransform, RootJointName);
    _lookAtTarget.Initialization(root ? root : bodyTransform, HeadJoint);
    for (auto joint = HeadJoint; joint && joint != bodyTransform; joint = joint->Parent())
      _restPose.push_back({joint, joint->LocalRotation()});
  }
  LookAtTarget = _lookAtTarget.TargetObject->Transform();
  LookAtIk->SetTarget(LookAtTarget);

  // The solver learns from the pose where each bone faces, and a transformation comes in the middle of a motion.
  LookAtIk->SetHeadBone({});  // takes the old solver's turns back, which are no part of the pose
  std::vector<JointPose> present = TakePose(_restPose);
  LookAtIk->SetHeadBone(HeadJoint);
  LookAtIk->SetSpineBones({FindNode(bodyTransform, SpineJointName), FindNode(bodyTransform, ChestJointName),
                           FindNode(bodyTransform, NeckJointName)});
  LookAtIk->SetEyeBones(
      {FindNode(headTransform, LookEyeRightGroupName), FindNode(headTransform, LookEyeLeftGroupName)});
  // Puts the joints back as the animation had them; the rest pose that comes out of the swap is
  // not needed.
  TakePose(present);

  LookAtIk->SetEnabled(wasEnabled);
  // The new solver knows nothing of the setting in use. At the first call there may be none yet.
  if (_current.Has()) _current->SetWeightWith(*LookAtIk);
}

auto LookAtController::TakePose(std::vector<JointPose> pose) -> std::vector<JointPose> {
  // Swaps the two: the joint takes the stored rotation, and the entry takes what the joint had.
  // Passing the result in again therefore undoes the call.
  for (auto& [joint, rotation] : pose) joint->SetLocalRotation(std::exchange(rotation, joint->LocalRotation()));
  return pose;
}

void LookAtController::Initialization(const Setting& setting) {
  // A copy, since EaseWeights edits _current on every frame and the caller's setting should not
  // change with it.
  _current = setting->Replicate();
  _current->SetWeightWith(*LookAtIk);
  LookAtIk->SetEnabled(true);
}

void LookAtController::InitializationForHome(const Setting& setting) {
  Initialization(setting);
  // The solver is on but has no pull until Glance raises the weight.
  LookAtIk->SetWeight(0);
}

void LookAtController::SetWeight(const Setting& setting, float changeSecond, engine::Callback callback) {
  // Without an earlier Initialization nothing starts, and the callback is not called either.
  if (_current.Has()) _weightChange.Start(*this, EaseWeights(setting, changeSecond, std::move(callback)));
}

engine::Routine LookAtController::EaseWeights(Setting aims, float seconds, engine::Callback callback) {
  // The start values are kept apart because _current is overwritten on each frame. Every step
  // blends from this fixed start, so the curve is followed exactly.
  const LookAtData::LookAtEntity from = *_current;
  for (FrameRamp ramp(seconds); ramp.Step();) {
    _current.Edit().Renew(from, *aims, ChangeSmooothCurve.At(ramp.Rate())).SetWeightWith(*LookAtIk);
    co_await engine::NextFrame();
  }
  _weightChange.Release();
  callback();
}

void LookAtController::StopLookAt(float changeSecond, engine::Callback callback) {
  auto switchOff = [this, callback] {
    callback();
    LookAtIk->SetEnabled(false);
  };
  // The solver goes off only when the easing has run to its end. A SetWeight in the meantime
  // replaces the routine, and the solver then stays on.
  SetWeight(Reference::Dresser().LookAt().PickUpDefault(), changeSecond, {*this, switchOff});
}

void LookAtController::ChangeTarget(const Ref<engine::Transform>& target, float changeSecond,
                                    engine::Callback callback) {
  BeginTransfer(target);
  _targetChange.Start(*this, EaseTarget(changeSecond, std::move(callback)));
}

void LookAtController::ChangeLookAtTargetPosition(engine::Vec3 position, float changeSecond,
                                                  engine::Callback callback) {
  // Has to come before SetOffset. If the solver already looks at this very object, its old
  // position must be noted before it moves, or the gaze would jump.
  BeginTransfer(_lookAtTarget.TargetObject->Transform());
  _lookAtTarget.SetOffset(position);
  _targetChange.Start(*this, EaseTarget(changeSecond, std::move(callback)));
}

void LookAtController::BeginTransfer(const Ref<engine::Transform>& target) {
  LookAtTarget = target;
  // During a running move the solver's target is the helper itself, so a new move goes on from the
  // point reached so far.
  Ref<engine::Transform> from = LookAtIk->Target() ? LookAtIk->Target() : _lookAtTarget.TargetObject->Transform();
  TargetTransferObject->SetPosition(from->Position());
  LookAtIk->SetTarget(TargetTransferObject);
}

engine::Routine LookAtController::EaseTarget(float seconds, engine::Callback callback) {
  const engine::Vec3 from = TargetTransferObject->Position();
  // The target's position is read anew on each frame, so a moving target is met where it is. If it
  // disappears, the loop ends early, the solver is left without a target, and the callback still
  // comes.
  for (FrameRamp ramp(seconds); ramp.Step() && LookAtTarget;) {
    TargetTransferObject->SetPosition(engine::Lerp(from, LookAtTarget->Position(), ChangeSmooothCurve.At(ramp.Rate())));
    co_await engine::NextFrame();
  }
  LookAtIk->SetTarget(LookAtTarget);
  _targetChange.Release();
  callback();
}

// Despite their names, turnSpeed and returnSpeed are durations in seconds: a larger value turns
// the head more slowly.
void LookAtController::StartLookAtForHome(const Ref<engine::Transform>& target, float turnSpeed, float returnSpeed,
                                          float waitTime, engine::Callback callback) {
  // A glance in progress is not disturbed: the new target is ignored and its callback is dropped.
  if (_homeLook.IsRunning()) return;
  LookAtTarget = target;
  LookAtIk->SetTarget(target);
  _homeLook.Start(*this, Glance(turnSpeed, returnSpeed, waitTime, std::move(callback)));
}

void LookAtController::StopLookAtForHome() {
  _homeLook.Stop();
  // The easing back is cut off with the routine, so the weight has to be set to 0 here.
  LookAtIk->SetWeight(0);
}

engine::Routine LookAtController::Glance(float turnSeconds, float returnSeconds, float waitSeconds,
                                         engine::Callback callback) {
  // The three stages run one after another: with 0.5 to turn, 2 to wait and 0.5 to return, the
  // callback comes after about three seconds.
  co_await EaseOverallWeight(1, turnSeconds);
  co_await engine::Seconds(waitSeconds);
  co_await EaseOverallWeight(0, returnSeconds);
  _homeLook.Release();
  callback();
}

engine::Routine LookAtController::EaseOverallWeight(float after, float seconds) {
  // Starting from the present weight avoids a jump when it is not at 0 or 1.
  const float before = LookAtIk->Weight();
  for (FrameRamp ramp(seconds); ramp.Step();) {
    LookAtIk->SetWeight(engine::Lerp(before, after, ChangeSmooothCurve.At(ramp.Rate())));
    co_await engine::NextFrame();
  }
}

}  // namespace Corvane::Core3d
