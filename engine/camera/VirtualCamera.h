#pragma once
#include <cstdint>

#include "engine/math/Vectors.h"
#include "engine/object/Component.h"

namespace engine {

// What a camera needs to show a virtual one.
struct CameraView {
  Vec3 Position;
  Quat Rotation;
  float FieldOfView = 60;
  Vec2 Shift;
};

// A place to look from. Those with a CameraBrain show the active one of highest priority, the later activated among
// equals.
class VirtualCamera : public Component {
public:
  int Priority() const { return _priority; }
  void SetPriority(int priority) { _priority = priority; }
  // It goes along with that, at the offset; none = it stays.
  const Ref<engine::Transform>& Follow() const { return _follow; }
  void SetFollow(const Ref<engine::Transform>& target) { _follow = target; }
  // From the followed target, which faces along z and stands upright however it leans; in the axes of the world for a
  // camera that does not turn with it.
  Vec3 FollowOffset() const { return _followOffset; }
  void SetFollowOffset(Vec3 offset) { _followOffset = offset; }
  // It turns towards that; none = it keeps its rotation.
  const Ref<engine::Transform>& LookAt() const { return _lookAt; }
  void SetLookAt(const Ref<engine::Transform>& target) { _lookAt = target; }
  // From bottom to top, in degrees.
  float FieldOfView() const { return _fieldOfView; }
  void SetFieldOfView(float degrees) { _fieldOfView = degrees; }
  // As that of a camera.
  Vec2 Shift() const { return _shift; }
  void SetShift(Vec2 shift) { _shift = shift; }
  // Seconds until 99 % of a way or turn are done, sideways and up or down. 0 = at once, as in the first frame after a
  // rest.
  void SetDampX(float seconds) { _dampX = seconds; }
  void SetDampY(float seconds) { _dampY = seconds; }

  // For camera brains. The first call in a frame moves it, also while inactive: shots use hidden ones.
  const CameraView& View();
  // Moves all active ones and gives the one to show.
  static Ref<VirtualCamera> MoveAll();

  void OnActivate() override;
  void OnDeactivate() override;
  FIELDS(AS(Priority, _priority), AS(Follow, _follow), AS(FollowOffset, _followOffset), AS(LookAt, _lookAt),
         AS(LookAtOffset, _lookAtOffset), AS(FieldOfView, _fieldOfView), AS(Shift, _shift), AS(DampX, _dampX),
         AS(DampY, _dampY), AS(TurnsWithTarget, _turnsWithTarget))

private:
  void GoAlong(float seconds, bool isFresh);
  void Aim(float seconds, bool isFresh);

  int _priority = 10;
  Ref<engine::Transform> _follow;
  Vec3 _followOffset;
  bool _turnsWithTarget = true;
  Ref<engine::Transform> _lookAt;
  Vec3 _lookAtOffset;  // from that target, in the axes of the world: a character's place is at its feet
  float _fieldOfView = 60;
  Vec2 _shift;
  float _dampX = 0;
  float _dampY = 0;
  static constexpr int64_t never = -2;
  int64_t _movedIn = never;  // frame
  CameraView _view;
};

}  // namespace engine
