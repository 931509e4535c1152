#pragma once
#include "engine/math/Curve.h"
#include "game/puppet/assets/HandData.h"
#include "game/puppet/model/base/RoutineSlot.h"
#include "game/puppet/model/fwd.h"

namespace Corvane::Core3d {

// Poses the fingers of one hand, whatever the body plays.
class HandController {
public:
  using Pose = engine::Rec<HandData::Entity>;

  // One finger, from the palm outward. It may have fewer joints.
  struct JointHolder {
    Ref<engine::Transform> Joint1, Joint2, Joint3;

    // That share of the way from where it is.
    void CalculateRotationWith(const HandData::EntityUnit& unit, float rate) const;
    FIELDS(Joint1, Joint2, Joint3)
  };

  // The component that it is a member of.
  Ref<engine::Component> Behaviour;
  engine::Curve ChangeCurve = engine::Curve::EaseInOut(0, 0, 1, 1);
  JointHolder Thumb, Index, Middle, Ring, Little;

  // Inside the call without a duration. A change that is stopped or replaced never calls back.
  void Change(const Pose& entity, float duration, ErrorCallback callback);
  void Stop() { _change.Stop(); }
  void Close() { Stop(); }

private:
  void Blend(const HandData::Entity& pose, float rate) const;
  static engine::Routine Ease(engine::Component& behaviour, HandController* self, Pose pose, float duration,
                              ErrorCallback callback);

  RoutineSlot _change;
  FIELDS(ChangeCurve, Thumb, Index, Middle, Ring, Little)
};

struct BothHandsHolder {
  using Pose = HandController::Pose;

  HandController Left, Right;

  void Change(const Pose& entity, float duration, ErrorCallback callback);
  void ChangeLeft(const Pose& entity, float duration, ErrorCallback callback);
  void ChangeRight(const Pose& entity, float duration, ErrorCallback callback);
  void Stop();
  void Close() { Stop(); }
  FIELDS(Left, Right)
};

}  // namespace Corvane::Core3d
