#pragma once
#include "game/framework/component/CorvaneBehaviour.h"

// Keeps its element of the user interface over a point of the world.
class UiFollower : public CorvaneBehaviour {
public:
  enum class LimitKind {
    ParentRect,  // sticks to the edges of the range
    Radius,      // stays within a circle about the middle of the screen
    None,
    HideOverParentRect  // is put away while it would leave the range
  };

  void OnInitialization() override;

  // These three move it at once.
  void SetTarget(const engine::Ref<engine::Transform>& target, engine::Vec3 offset);
  void SetOffset(engine::Vec3 offset);
  // Above its point, to leave room for another. It still stays within the range.
  void SetLift(float units);
  // Without one it goes by the camera of its canvas.
  UiFollower& SetUiCamera(const engine::Ref<engine::Camera>& uiCamera);
  // The one that looks at the target.
  UiFollower& SetCurrentCamera(const engine::Ref<engine::Camera>& currentCamera);

  // What can be seen of the element, one of its children: stays within the range as a whole while the element is there.
  void SetBody(const engine::Ref<engine::RectTransform>& body) { _body = body; }

  const engine::Ref<engine::Transform>& TargetObject() const { return _targetObject; }
  engine::Vec3 Offset() const { return _offset; }
  engine::Ref<engine::RectTransform> ParentRectTransform() const;
  // Its parent, unless the layout names another.
  engine::Ref<engine::RectTransform> RangeObject() const;

  bool Validate() const;
  void UpdateUiPosition();

  // Pixels: of the target, and of the circle's point in that direction.
  engine::Vec2 ScreenPosition() const;
  engine::Vec2 FollowerPosition() const;
  // So that all of the element lies in the range.
  engine::Vec2 ClampLocalPosition(engine::Vec2 localPosition) const;
  // Also when the target is behind the camera.
  bool IsOverRect(engine::Vec2 localPosition) const;

private:
  std::optional<engine::Vec2> LocalPosition() const;
  engine::Vec2 KeepBodyIn(engine::Vec2 localPosition) const;

  engine::Ref<engine::Transform> _targetObject;
  engine::Vec3 _offset;
  float _lift = 0;
  LimitKind _limitKind = LimitKind::ParentRect;
  bool _isLocalOffset = true;  // turns and grows with the target
  float _radius = 0;           // pixels
  engine::Ref<engine::RectTransform> _rangeObject;
  engine::Vec4 _bodyMargins;  // to the edges of the range: left, below, right, above
  engine::Ref<engine::RectTransform> _body;
  engine::Ref<engine::Camera> _uiCamera;
  engine::Ref<engine::Camera> _currentCamera;
  engine::Ref<engine::CameraBrain> _brain;
  engine::SubscriptionSlot _cameraMoves;
  FIELDS_ON(CorvaneBehaviour, _targetObject, _offset, _limitKind, _isLocalOffset, _radius, _rangeObject, _bodyMargins)
};
ENUM_NAMES(UiFollower::LimitKind, ParentRect, Radius, None, HideOverParentRect)
