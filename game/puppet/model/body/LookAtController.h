#pragma once
#include "engine/math/Curve.h"
#include "game/puppet/assets/LookAtData.h"
#include "game/puppet/model/base/RoutineSlot.h"
#include "game/puppet/model/fwd.h"

namespace Corvane::Core3d {

// A point to look at that moves with the puppet.
class LookAtTarget {
public:
  static constexpr const char* ObjectName = "LookAtTarget";

  Ref<engine::SceneObject> TargetObject;

  // It begins straight ahead.
  void Initialization(const Ref<engine::Transform>& rootTransform, const Ref<engine::Transform>& headTransform);
  // From the root, at the height that the head has now.
  void SetOffset(engine::Vec3 offset);

private:
  Ref<engine::Transform> _headTransform;
};

// Lets a facial puppet follow a target with eyes, head and body. A change of weights and one of the target may run
// together; one that is replaced never calls back.
class LookAtController : public engine::Component {
public:
  using Setting = engine::Rec<LookAtData::LookAtEntity>;

  static constexpr const char* TargetTransferObjectName = "TargetTransferObject";
  static constexpr const char* RootJointName = "Joint_root";
  static constexpr const char* HeadJointName = "head";
  static constexpr const char* SpineJointName = "spine";
  static constexpr const char* ChestJointName = "chest";
  static constexpr const char* NeckJointName = "neck";
  static constexpr const char* LookEyeRightGroupName = "look_eye_R_grp";
  static constexpr const char* LookEyeLeftGroupName = "look_eye_L_grp";

  Ref<engine::LookAtSolver> LookAtIk;
  Ref<engine::Transform> TargetTransferObject;  // is looked at on the way from one target to the next
  Ref<engine::Transform> LookAtTarget;
  engine::Curve ChangeSmooothCurve{{{0, 0, 0, 2}, {1, 1, 0, 0}}};
  Ref<engine::Transform> HeadJoint;

  // A new solver for a new face, with the weights of the old one. At the first call the body is in its rest pose.
  void InitializationLookAtIk(const Ref<engine::Transform>& bodyTransform, const Ref<engine::Transform>& headTransform);
  void Initialization(const Setting& setting);
  // She does not look until she glances.
  void InitializationForHome(const Setting& setting);

  // Nothing before an initialisation, and no callback.
  void SetWeight(const Setting& setting, float changeSecond, engine::Callback callback = {});
  void StopLookAt(float changeSecond, engine::Callback callback = {});
  void ChangeTarget(const Ref<engine::Transform>& target, float changeSecond, engine::Callback callback = {});
  // To an offset of her own point.
  void ChangeLookAtTargetPosition(engine::Vec3 position, float changeSecond, engine::Callback callback = {});

  // Turns to the target, waits and turns back; all three are seconds. Ignored during a glance.
  void StartLookAtForHome(const Ref<engine::Transform>& target, float turnSpeed, float returnSpeed, float waitTime,
                          engine::Callback callback = {});
  void StopLookAtForHome();

private:
  struct JointPose {
    Ref<engine::Transform> Joint;
    engine::Quat Rotation;
  };

  // Gives the pose that the joints had.
  static std::vector<JointPose> TakePose(std::vector<JointPose> pose);
  void BeginTransfer(const Ref<engine::Transform>& target);
  engine::Routine EaseWeights(Setting aims, float seconds, engine::Callback callback);
  engine::Routine EaseTarget(float seconds, engine::Callback callback);
  engine::Routine Glance(float turnSeconds, float returnSeconds, float waitSeconds, engine::Callback callback);
  engine::Routine EaseOverallWeight(float after, float seconds);

  Setting _current;                  // a copy
  std::vector<JointPose> _restPose;  // from the head down
  Core3d::LookAtTarget _lookAtTarget;
  RoutineSlot _weightChange, _targetChange, _homeLook;
};

}  // namespace Corvane::Core3d
