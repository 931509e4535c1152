#include "game/puppet/model/swing/SwingWorkDynamicBone.h"

#include "game/puppet/model/swing/SwingDynamicBone.h"

using engine::Quat;
using engine::Vec3;

namespace {

constexpr Vec3 Gravity{0, -0.01f, 0};  // for a step and a mass of 1
constexpr float Stride = 0.025f;       // units that somebody walks in a step

}  // namespace

SwingWorkDynamicBone::SwingWorkDynamicBone(SwingDynamicBone& bone)
    : SwingWorkDynamicBone(bone, bone.CollisionType, bone.Radius) {}

SwingWorkDynamicBone::SwingWorkDynamicBone(SwingDynamicBone& bone, Shape shape, float radius)
    : SwingWorkBone(bone, shape, radius), DynamicBone(bone), IgnoreBack(bone.IgnoreBack) {}

void SwingWorkDynamicBone::InitializeDynamicBone(SwingWorkDynamicBone* child, SwingWorkDynamicBone* parent,
                                                 const engine::Ref<engine::Transform>& parentTransform) {
  IsDynamic = true;
  ParentTransform = parentTransform;
  ParentBone = parent;
  ChildBone = child;
  Position = TransformPosition = Transform->Position();
  if (child) {
    ChildTransform = child->Transform;
    Position = ChildTransform->Position();
    BoneLength = Distance(TransformPosition, Position);
    BoneAxis = Normalize(ChildTransform->LocalPosition());
  } else if (parentTransform) {
    BoneLength = Distance(parentTransform->Position(), Position);
    BoneAxis = Normalize(Transform->LocalPosition());
  }
  PrevPosition = Position;
  NoteRide(Transform->ParentPointer());
  _startLocalRotation = _appliedLocalRotation = Transform->LocalRotation();
  UpdateDynamicCollider();
}

Vec3 SwingWorkDynamicBone::SideOf(const SwingWorkBone& target, Vec3 position) const {
  return Cross(position - TransformPosition, position - target.Position);
}

void SwingWorkDynamicBone::InitializeCheckList(std::span<const SwingWorkStaticBone> check) {
  _checkCrossList.clear();
  if (!IgnoreBack) return;
  for (const SwingWorkStaticBone& target : check) _checkCrossList[IdOf(target.Bone)] = SideOf(target, Position);
}

bool SwingWorkDynamicBone::CheckBackPosition(const SwingWorkBone& target, Vec3 position) const {
  if (!IgnoreBack) return false;
  auto rest = _checkCrossList.find(IdOf(target.Bone));
  return rest != _checkCrossList.end() && Dot(SideOf(target, position), rest->second) < 0;
}

// Asks the parent alone and leaves the joint to ApplyDynamic: so each matrix is made once, and is the one that is
// drawn.
bool SwingWorkDynamicBone::UpdateDynamic(Vec3 outerForce, float stiffnessScale) {
  const engine::Transform* parent = Transform->ParentPointer();
  Vec3 joint = Transform->LocalPosition();
  _parentRotation = {};
  if (parent) {
    joint = parent->ToWorld(joint);
    _parentRotation = ParentBone && ParentTransform == parent ? ParentBone->Rotation : parent->Rotation();
  }
  NoteRide(parent);
  if (!HasTip()) {
    Position = joint;
    TransformPosition = parent ? parent->Position() : joint;
    return false;
  }
  TransformPosition = joint;
  Rotation = _parentRotation * _startLocalRotation;
  Follow();
  const SwingDynamicBone& bone = *DynamicBone;
  Vec3 speed = Position - PrevPosition;
  Vec3 force = Rotation * (BoneAxis * (bone.StiffnessForce * stiffnessScale)) - speed * bone.DragForce +
               Gravity * bone.Mass + outerForce;
  PrevPosition = Position;
  UpdateDynamicPosition(Position + speed + force);
  UpdateDynamicCollider();
  return true;
}

void SwingWorkDynamicBone::NoteRide(const engine::Transform* parent) {
  if (ParentBone) {
    _ride = ParentBone->_ride;
    return;
  }
  const engine::Mat4 place = parent ? parent->WorldMatrix() : engine::Mat4();
  _ride = place * Inverse(std::exchange(_carrier, place));
}

// A step knows no time and no limit. Whoever leaps, dashes, turns about or had a long frame takes the tip along, or her
// clothes would be flung up: the faster she is, the less of her way it feels.
void SwingWorkDynamicBone::Follow() {
  Vec3 way = _ride.Point(Position) - Position;
  float strides = Length(way) / Stride;
  if (strides <= 1) return;
  Vec3 speed = Position - PrevPosition;
  UpdateDynamicPosition(Position + way * (1 - 1 / (strides * strides)));
  PrevPosition = Position - speed;
}

void SwingWorkDynamicBone::UpdateDynamicPosition(Vec3 position) {
  Vec3 way = position - TransformPosition;
  float length = Length(way);
  // Without a direction it takes that of the rest pose, which also ends a not-a-number that would stay for ever.
  Position = TransformPosition + (std::isnormal(length) ? way / length : Rotation * BoneAxis) * BoneLength;
}

void SwingWorkDynamicBone::UpdateDynamicCollision(const SwingColliderBase::SwingCollision& collision) {
  UpdateDynamicPosition(collision.Position);
}

void SwingWorkDynamicBone::SetHitFlag(bool hit) {
  IsHit = hit;
  if (ChildBone) ChildBone->IsHit = hit;
}

// In the frame of the parent.
void SwingWorkDynamicBone::ApplyDynamic(float ratio) {
  Quat before = HasTip() ? _startLocalRotation : Transform->LocalRotation();
  Quat turn = Quat::FromTo(before * BoneAxis, Inverse(_parentRotation) * (Position - TransformPosition));
  if (ratio < 1) turn = Slerp({}, turn, ratio);
  Turn(turn * before);
  Rotation = _parentRotation * _appliedLocalRotation;
  UpdateDynamicCollider();
}

void SwingWorkDynamicBone::Turn(Quat localRotation) {
  Transform->SetLocalRotation(localRotation);
  _appliedLocalRotation = Transform->LocalRotation();
}

void SwingWorkDynamicBone::ResetForce() {
  TransformPosition = Transform->Position();
  NoteRide(Transform->ParentPointer());
  Turn(_startLocalRotation);
  Rotation = Transform->Rotation();
  if (ChildTransform) UpdateDynamicPosition(ChildTransform->Position());
  PrevPosition = Position;
  UpdateDynamicCollider();
}

void SwingWorkDynamicBone::Release() {
  if (Transform && Transform->LocalRotation() == _appliedLocalRotation) Turn(_startLocalRotation);
}
