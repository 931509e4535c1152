#pragma once
#include <optional>
#include <string_view>
#include <vector>

#include "engine/math/Vectors.h"
#include "engine/object/Component.h"

namespace engine {

class Camera;
enum class Space { World, Local };

class Transform : public Component {
public:
  Vec3 Position() const { return WorldMatrix().Translation(); }
  void SetPosition(Vec3 position);
  Vec3 LocalPosition() const;
  void SetLocalPosition(Vec3 position);
  Quat Rotation() const;
  void SetRotation(Quat rotation);
  Quat LocalRotation() const { return _rotation; }
  void SetLocalRotation(Quat rotation);
  Vec3 Euler() const { return Rotation().Euler(); }
  void SetEuler(Vec3 degrees) { SetRotation(Quat::FromEuler(degrees)); }
  Vec3 LocalEuler() const { return _rotation.Euler(); }
  void SetLocalEuler(Vec3 degrees) { SetLocalRotation(Quat::FromEuler(degrees)); }
  Vec3 LocalScale() const { return _scale; }
  void SetLocalScale(Vec3 scale);
  Vec3 Right() const { return Rotation() * Vec3{1, 0, 0}; }
  Vec3 Up() const { return Rotation() * Vec3{0, 1, 0}; }
  Vec3 Forward() const { return Rotation() * Vec3{0, 0, 1}; }

  Ref<engine::Transform> Parent() const;
  // None = the root of the active scene.
  void SetParent(const Ref<engine::Transform>& parent, bool keepWorld = true);
  int ChildCount() const { return static_cast<int>(_children.size()); }
  Ref<engine::Transform> Child(int index) const;
  int Depth() const;
  int SiblingIndex() const;
  // Among its siblings; the first is drawn beneath the others.
  void MoveFirst() { MoveTo(0); }
  void MoveLast() { MoveTo(1 << 30); }
  void MoveTo(int index);
  // "a/b": direct child by direct child, exact names, inactive ones too.
  Ref<engine::Transform> Find(std::string_view path) const;
  bool IsBelow(const engine::Transform& other) const;

  void LookAt(Vec3 point, Vec3 up = {0, 1, 0});
  void LookAt(const Ref<engine::Transform>& target, Vec3 up = {0, 1, 0});
  void Rotate(Vec3 axis, float degrees, Space space = Space::Local);
  Vec3 ToWorld(Vec3 local) const { return WorldMatrix().Point(local); }
  Vec3 ToLocal(Vec3 world) const;

  const Mat4& WorldMatrix() const;
  // For engine code that walks trees.
  const std::vector<engine::Transform*>& Children() const { return _children; }
  engine::Transform* ParentPointer() const { return _parent; }

  void OnFieldsSet() override { MarkMoved(); }
  FIELDS(AS(LocalPosition, _position), AS(LocalRotation, _rotation), AS(LocalScale, _scale))

protected:
  virtual void Measure() const {}
  virtual Vec3 PlacedPosition() const { return _position; }
  virtual void Place(Vec3 localPosition) { _position = localPosition; }
  void MarkMoved();

  Vec3 _position;
  Quat _rotation;
  Vec3 _scale{1, 1, 1};

private:
  friend class engine::SceneObject;
  friend class detail::World;
  friend class detail::Cloner;
  void Attach(engine::Transform* parent, int index);

  engine::Transform* _parent = nullptr;
  std::vector<engine::Transform*> _children;
  mutable Mat4 _world;
  mutable bool _isWorldCurrent = false;
};

// A rectangle of the user interface, placed by anchors in its parent's rectangle.
class RectTransform : public engine::Transform {
public:
  Vec2 AnchoredPosition() const { return _anchoredPosition; }
  void SetAnchoredPosition(Vec2 position);
  // Relative to the anchors: the real size where they coincide.
  Vec2 Size() const { return _size; }
  void SetSize(Vec2 size);
  void SetWidth(float width) { SetSize({width, _size.y}); }
  void SetHeight(float height) { SetSize({_size.x, height}); }
  Vec2 Pivot() const { return _pivot; }
  void SetPivot(Vec2 pivot);
  Vec2 AnchorMin() const { return _anchorMin; }
  void SetAnchorMin(Vec2 anchor);
  Vec2 AnchorMax() const { return _anchorMax; }
  void SetAnchorMax(Vec2 anchor);
  Vec2 OffsetMin() const;
  void SetOffsetMin(Vec2 offset);
  Vec2 OffsetMax() const;
  void SetOffsetMax(Vec2 offset);
  // The actual rectangle about its pivot, on templates too.
  const engine::Rect& Rect() const {
    WorldMatrix();
    return _rect;
  }

  // Pixels from the bottom left of the screen onto the plane of the rectangle; no camera = the screen itself.
  std::optional<Vec2> ScreenToLocal(Vec2 pixels, const Ref<Camera>& camera) const;
  std::optional<Vec3> ScreenToWorld(Vec2 pixels, const Ref<Camera>& camera) const;

  FIELDS_ON(Transform, AS(AnchoredPosition, _anchoredPosition), AS(Size, _size), AS(Pivot, _pivot),
            AS(AnchorMin, _anchorMin), AS(AnchorMax, _anchorMax))

protected:
  void Measure() const override;
  Vec3 PlacedPosition() const override;
  void Place(Vec3 localPosition) override;

private:
  engine::Rect ParentRect() const;
  Vec2 AnchorPoint() const;

  Vec2 _anchoredPosition, _size{100, 100}, _pivot{0.5f, 0.5f}, _anchorMin{0.5f, 0.5f}, _anchorMax{0.5f, 0.5f};
  mutable engine::Rect _rect;  // as current as the matrix
};

}  // namespace engine
