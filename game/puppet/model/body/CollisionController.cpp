/*
 * Keeps the list of colliders that stand for the parts of a puppet's body, and switches them
 * together. Initialization comes first and fills the list; OrderWith then tells which part a
 * touched collider belongs to.
 */
#include "game/puppet/model/body/CollisionController.h"

#include "engine/physics/Body.h"
#include "engine/physics/Collider.h"

namespace Corvane::Core3d {

void CollisionController::Initialization(const Ref<engine::SceneObject>& root,
                                         const std::vector<ColliderHolder>& colliders) {
  // A body that is already on the root keeps its own settings and is not stored in _rigidbody, so
  // IsReady stays false in that case.
  if (!_rigidbody && !root->Get<engine::Body>()) {
    _rigidbody = root->Add<engine::Body>();
    _rigidbody->SetUseGravity(false);
    _rigidbody->SetIsKinematic(true);
  }
  for (const ColliderHolder& holder : colliders) AddCollision(holder.Collider, holder.Kind);
  SetActive(true);
}

void CollisionController::AddCollision(const Ref<engine::Collider>& collider, ColliderHolder::BodyPartsKind kind) {
  // Null colliders are dropped here, which lets SetActive and SetTrigger use the entries without a
  // check.
  if (collider && !Contains(collider)) _colliders.push_back({kind, collider});
}

void CollisionController::SetActive(bool active) {
  for (const ColliderHolder& holder : _colliders) holder.Collider->SetEnabled(active);
}

void CollisionController::SetTrigger(bool trigger) {
  for (const ColliderHolder& holder : _colliders) holder.Collider->SetIsTrigger(trigger);
}

const ColliderHolder* CollisionController::OrderWith(const Ref<engine::Collider>& collider) const {
  for (const ColliderHolder& holder : _colliders) {
    if (holder.Collider == collider) return &holder;
  }
  return nullptr;
}

void CollisionController::SetNotification(Notification notification) {
  CollisionNotification.Clear();
  CollisionNotification.Add(std::move(notification));
}

}  // namespace Corvane::Core3d
