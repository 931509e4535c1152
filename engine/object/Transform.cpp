/*
 * Keeps the tree of placed objects and works out a world matrix only when someone asks for it. A
 * setter changes local values and calls MarkMoved, which puts the cached matrices below out of
 * date; WorldMatrix then rebuilds them, parents first. RectTransform joins the same path by
 * overriding Measure, PlacedPosition and Place, so that its rectangle and position follow from
 * anchors in the parent's rectangle. A change of parent also goes through the World, which keeps
 * the lists of scene roots and runs the hooks that follow.
 */
#include "engine/object/Transform.h"

#include "engine/files/Log.h"
#include "engine/math/PlaneFrame.h"
#include "engine/object/SceneObject.h"
#include "engine/object/World.h"
#include "engine/render/Camera.h"

namespace engine {

REGISTER(Transform);
REGISTER(RectTransform);

const Mat4& Transform::WorldMatrix() const {
  if (!_isWorldCurrent) {
    Measure();
    Mat4 local = Mat4::Placement(PlacedPosition(), _rotation, _scale);
    _world = _parent ? _parent->WorldMatrix() * local : local;
    _isWorldCurrent = true;
  }
  return _world;
}

// A transform whose matrix is out of date has only such below it, so the walk ends early.
void Transform::MarkMoved() {
  if (auto object = SceneObject()) object->MarkChanged();
  // The object is reported as changed even when the walk stops here, because its values may be new
  // although its matrix was already stale.
  if (!_isWorldCurrent) return;
  _isWorldCurrent = false;
  for (engine::Transform* child : _children) child->MarkMoved();
}

void Transform::SetPosition(Vec3 position) { SetLocalPosition(_parent ? _parent->ToLocal(position) : position); }
Vec3 Transform::LocalPosition() const { return PlacedPosition(); }

void Transform::SetLocalPosition(Vec3 position) {
  Place(position);
  MarkMoved();
}

Quat Transform::Rotation() const { return _parent ? _parent->Rotation() * _rotation : _rotation; }

void Transform::SetRotation(Quat rotation) {
  // World rotation is parent * local, so the parent's inverse goes on the left to get the local
  // part back.
  SetLocalRotation(_parent ? Inverse(_parent->Rotation()) * rotation : rotation);
}

void Transform::SetLocalRotation(Quat rotation) {
  _rotation = Normalize(rotation);
  MarkMoved();
}

void Transform::SetLocalScale(Vec3 scale) {
  if (_scale == scale) return;
  _scale = scale;
  MarkMoved();
}

Vec3 Transform::ToLocal(Vec3 world) const { return Inverse(WorldMatrix()).Point(world); }

Ref<Transform> Transform::Parent() const { return _parent; }

Ref<Transform> Transform::Child(int index) const {
  return index >= 0 && index < ChildCount() ? _children[index] : nullptr;
}

int Transform::Depth() const {
  int depth = 0;
  for (const engine::Transform* above = _parent; above; above = above->_parent) depth++;
  return depth;
}

bool Transform::IsBelow(const engine::Transform& other) const {
  for (const engine::Transform* above = _parent; above; above = above->_parent) {
    if (above == &other) return true;
  }
  return false;
}

void Transform::SetParent(const Ref<engine::Transform>& newParent, bool keepWorld) {
  engine::Transform* parent = newParent.Get();
  // A loop in the tree would make Depth, IsBelow and other walks up the parents run forever.
  // IsBelow doesn't count an object as below itself, hence the first test.
  if (parent == this || (parent && parent->IsBelow(*this))) {
    Log::Error("an object can't lie below itself: " + _object->Name());
    return;
  }
  // Only a real parent ends the call here. A root given no parent goes on, since it may have to
  // move from another scene to the active one.
  if (parent == _parent && parent) return;
  // These three must be read before Detach, which clears _parent. The world scale is the own scale
  // times the lengths of the parent's axes: 2 below an axis of length 3 gives 6, and a new parent
  // with length 2 then gets a local 3.
  Mat4 world = WorldMatrix();
  Quat rotation = Rotation();
  Vec3 scale = _parent ? Scale(_scale, {Length(_parent->WorldMatrix().Direction({1, 0, 0})),
                                        Length(_parent->WorldMatrix().Direction({0, 1, 0})),
                                        Length(_parent->WorldMatrix().Direction({0, 0, 1}))})
                       : _scale;
  detail::World::Get().Detach(*_object);
  Attach(parent, 1 << 30);
  if (!parent) detail::World::Get().MoveToScene(*_object, detail::World::Get().Active());
  if (keepWorld) {
    if (parent) {
      const Mat4& above = parent->WorldMatrix();
      auto ratio = [](float value, Vec3 axis) {
        float length = Length(axis);
        // An axis scaled to zero can't be divided out, so the value stays as it is.
        return length > 0 ? value / length : value;
      };
      scale = {ratio(scale.x, above.Direction({1, 0, 0})), ratio(scale.y, above.Direction({0, 1, 0})),
               ratio(scale.z, above.Direction({0, 0, 1}))};
    }
    SetPosition(world.Translation());
    SetRotation(rotation);
    SetLocalScale(scale);
  }
  MarkMoved();
  // Comes last because it may run hooks, which should find the object at its final place.
  detail::World::Get().Moved(*_object);
}

// Doesn't leave the old parent; Detach has to come first. An index past the end, such as 1 << 30,
// appends.
void Transform::Attach(engine::Transform* parent, int index) {
  _parent = parent;
  if (parent) {
    auto& siblings = parent->_children;
    siblings.insert(siblings.begin() + std::min<size_t>(index, siblings.size()), this);
    parent->_object->MarkChanged();
  }
  // Whatever matrix a descendant holds was made below the old parent.
  _isWorldCurrent = true;
  // With the flag raised, MarkMoved goes on to the children instead of returning early.
  MarkMoved();
}

int Transform::SiblingIndex() const {
  if (!_parent) return 0;
  const auto& siblings = _parent->_children;
  return static_cast<int>(std::find(siblings.begin(), siblings.end(), this) - siblings.begin());
}

void Transform::MoveTo(int index) {
  if (!_parent) return detail::World::Get().MoveRoot(*_object, index);
  auto& siblings = _parent->_children;
  auto place = std::find(siblings.begin(), siblings.end(), this);
  siblings.erase(place);
  // The clamp counts without this transform: the last place among four siblings is index 3, as
  // three remain after the erase.
  siblings.insert(siblings.begin() + std::clamp(index, 0, static_cast<int>(siblings.size())), this);
  _object->MarkChanged();
}

Ref<Transform> Transform::Find(std::string_view path) const {
  const engine::Transform* at = this;
  while (!path.empty()) {
    // Without a slash, find gives npos and the rest of the path is the name. "a/b" yields "a",
    // drops two characters, then yields "b" and ends empty. An empty path returns this transform
    // itself.
    size_t end = std::min(path.find('/'), path.size());
    std::string_view name = path.substr(0, end);
    auto& children = at->_children;
    auto child = std::find_if(children.begin(), children.end(), [&](auto* c) { return c->_object->Name() == name; });
    if (child == children.end()) return {};
    at = *child;
    path.remove_prefix(std::min(end + 1, path.size()));
  }
  return const_cast<engine::Transform*>(at);
}

void Transform::LookAt(Vec3 point, Vec3 up) { SetRotation(Quat::LookRotation(point - Position(), up)); }
void Transform::LookAt(const Ref<engine::Transform>& target, Vec3 up) { LookAt(target->Position(), up); }

void Transform::Rotate(Vec3 axis, float degrees, Space space) {
  Quat turn = Quat::AxisAngle(axis, degrees);
  if (space == Space::Local) {
    // A turn on the right is about the object's own axes, one on the left about those of the
    // world.
    SetLocalRotation(_rotation * turn);
  } else {
    SetRotation(turn * Rotation());
  }
}

Rect RectTransform::ParentRect() const {
  auto* parent = dynamic_cast<const engine::RectTransform*>(ParentPointer());
  return parent ? parent->Rect() : engine::Rect();
}

void RectTransform::Measure() const {
  // With both anchors at 0.5 the span is 0 and _size is the real size. Anchors 0 and 1 in a parent
  // 800 wide with _size.x = -20 give 780, and a pivot of 0.5 puts the left edge at -390.
  Vec2 size = _size + Scale(_anchorMax - _anchorMin, ParentRect().Size());
  _rect = {-_pivot.x * size.x, -_pivot.y * size.y, size.x, size.y};
}

Vec2 RectTransform::AnchorPoint() const {
  engine::Rect parent = ParentRect();
  // The pivot picks the point between the anchors: 0 and 0.5 with pivot 0.5 give 0.25, which in a
  // parent reaching from -400 to 400 is -200.
  Vec2 anchor = _anchorMin + Scale(_anchorMax - _anchorMin, _pivot);
  return parent.Min() + Scale(parent.Size(), anchor);
}

Vec3 RectTransform::PlacedPosition() const { return Vec3(AnchorPoint() + _anchoredPosition, _position.z); }

// The inverse of PlacedPosition. Only z is kept in _position; x and y live on as the distance from
// the anchor point.
void RectTransform::Place(Vec3 localPosition) {
  _anchoredPosition = localPosition.XY() - AnchorPoint();
  _position.z = localPosition.z;
}

void RectTransform::SetAnchoredPosition(Vec2 position) {
  if (_anchoredPosition == position) return;
  _anchoredPosition = position;
  MarkMoved();
}

void RectTransform::SetSize(Vec2 size) {
  if (_size == size) return;
  _size = size;
  MarkMoved();
}

void RectTransform::SetPivot(Vec2 pivot) {
  _pivot = pivot;
  MarkMoved();
}

void RectTransform::SetAnchorMin(Vec2 anchor) {
  _anchorMin = anchor;
  MarkMoved();
}

void RectTransform::SetAnchorMax(Vec2 anchor) {
  _anchorMax = anchor;
  MarkMoved();
}

// The corners relative to the anchors.
Vec2 RectTransform::OffsetMin() const { return _anchoredPosition - Scale(_size, _pivot); }
Vec2 RectTransform::OffsetMax() const { return _anchoredPosition + Scale(_size, Vec2{1, 1} - _pivot); }

void RectTransform::SetOffsetMin(Vec2 offset) {
  // The opposite corner is read before the size changes, so that it stays put. Position 0, size
  // 100 and pivot 0.5 give corners -50 and 50; an offset of -70 makes the size 120 and the
  // position -10.
  Vec2 max = OffsetMax();
  _size = max - offset;
  _anchoredPosition = offset + Scale(_size, _pivot);
  MarkMoved();
}

void RectTransform::SetOffsetMax(Vec2 offset) {
  Vec2 min = OffsetMin();
  _size = offset - min;
  _anchoredPosition = min + Scale(_size, _pivot);
  MarkMoved();
}

std::optional<Vec3> RectTransform::ScreenToWorld(Vec2 pixels, const Ref<Camera>& camera) const {
  Ray ray = camera ? camera->ScreenRay(pixels) : Ray{Vec3(pixels), {0, 0, 1}};
  const Mat4& matrix = WorldMatrix();
  Vec3 normal = Cross(matrix.Direction({1, 0, 0}), matrix.Direction({0, 1, 0}));
  float along = Dot(normal, ray.Direction);
  // Zero means that the ray runs parallel to the plane, or that a collapsed axis left no normal.
  // The normal needs no unit length, since it cancels out in the division.
  if (along == 0) return {};
  float distance = Dot(normal, matrix.Translation() - ray.Origin) / along;
  // Behind a camera nothing is hit, but without one the plane may lie on either side of the
  // screen.
  if (camera && distance < 0) return {};
  return ray.At(distance);
}

std::optional<Vec2> RectTransform::ScreenToLocal(Vec2 pixels, const Ref<Camera>& camera) const {
  std::optional<Vec3> point = ScreenToWorld(pixels, camera);
  PlaneFrame frame(WorldMatrix());
  return point && frame.IsValid ? std::optional(frame(*point)) : std::nullopt;
}

}  // namespace engine
