#pragma once
#include "engine/object/SceneObject.h"
#include "game/puppet/model/base/NoticeList.h"
#include "game/puppet/model/fwd.h"

namespace Corvane::Core3d {

struct ColliderHolder {
  enum class BodyPartsKind { None, Head, Body, ArmLeft, ArmRight, LegLeft, LegRight, HandLeft, HandRight, Bust, Hip };

  BodyPartsKind Kind = BodyPartsKind::None;
  Ref<engine::Collider> Collider;
  FIELDS(Kind, Collider)
};
ENUM_NAMES(ColliderHolder::BodyPartsKind, None, Head, Body, ArmLeft, ArmRight, LegLeft, LegRight, HandLeft, HandRight,
           Bust, Hip)

// The colliders by which a puppet is touched, and the part of the body that each stands for.
class CollisionController {
public:
  using Notification = engine::CallbackOf<engine::Collider&>;

  // Hear of the colliders that the puppet meets.
  NoticeList<engine::Collider&> CollisionNotification;

  // Gives the root a body that no force moves, unless it has one, and switches the colliders on.
  void Initialization(const Ref<engine::SceneObject>& root, const std::vector<ColliderHolder>& colliders);
  // One that it has already stays as it is.
  void AddCollision(const Ref<engine::Collider>& collider, ColliderHolder::BodyPartsKind kind);
  // For contacts: it has colliders and a body of its own.
  bool IsReady() const { return _rigidbody && !_colliders.empty(); }
  int Count() const { return static_cast<int>(_colliders.size()); }
  const std::vector<ColliderHolder>& Colliders() const { return _colliders; }

  void SetActive(bool active);
  void SetTrigger(bool trigger);
  bool Contains(const Ref<engine::Collider>& collider) const { return OrderWith(collider) != nullptr; }
  // Null for a collider of somebody else.
  const ColliderHolder* OrderWith(const Ref<engine::Collider>& collider) const;

  // In place of all others.
  void SetNotification(Notification notification);
  void Notice(engine::Collider& collider) const { CollisionNotification.Call(collider); }
  // The body stays on the root.
  void Clear() { *this = {}; }

private:
  std::vector<ColliderHolder> _colliders;
  Ref<engine::Body> _rigidbody;
};

}  // namespace Corvane::Core3d
