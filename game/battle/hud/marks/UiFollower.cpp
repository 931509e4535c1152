/*
 * Turns a point of the world into screen pixels, then into a place in the parent, and moves the
 * element there. The limit kind decides what happens at the borders: the radius acts on the
 * pixels, the other limits on the local place. It updates late in each frame, or when a live
 * camera brain reports a move, and also at once when target, offset or lift change. Target, camera
 * and parent must be there, or the element stays where it is.
 */
#include "game/battle/hud/marks/UiFollower.h"

#include "engine/camera/CameraBrain.h"
#include "engine/math/Numbers.h"
#include "engine/render/Camera.h"
#include "engine/ui/PointerEvent.h"
#include "game/core/LogUtility.h"
#include "game/core/ScreenUtility.h"

REGISTER(UiFollower);

namespace {

engine::Vec2 ScreenSize() { return {ScreenUtility::Width(), ScreenUtility::Height()}; }

}  // namespace

void UiFollower::OnInitialization() {
  engine::EveryLateFrame().Subscribe(*this, [this] {
    // With a live brain the camera has yet to move in this frame, and the subscription to Moved
    // does the update instead. Updating here would trail the camera.
    if (!_brain || !_brain->IsLive()) UpdateUiPosition();
  });
}

void UiFollower::SetTarget(const engine::Ref<engine::Transform>& target, engine::Vec3 offset) {
  _targetObject = target;
  SetOffset(offset);
}

void UiFollower::SetOffset(engine::Vec3 offset) {
  _offset = offset;
  UpdateUiPosition();
}

void UiFollower::SetLift(float units) {
  _lift = units;
  UpdateUiPosition();
}

UiFollower& UiFollower::SetUiCamera(const engine::Ref<engine::Camera>& uiCamera) {
  _uiCamera = uiCamera;
  return *this;
}

UiFollower& UiFollower::SetCurrentCamera(const engine::Ref<engine::Camera>& currentCamera) {
  _currentCamera = currentCamera;
  // A brain moves its camera later in the frame.
  _brain = currentCamera ? currentCamera->SceneObject()->Get<engine::CameraBrain>() : nullptr;
  // Drops the former brain, also when the new camera has none.
  _cameraMoves.Clear();
  if (_brain) _cameraMoves.Subscribe(_brain->Moved(), *this, [this] { UpdateUiPosition(); });
  return *this;
}

engine::Ref<engine::RectTransform> UiFollower::ParentRectTransform() const {
  return engine::As<engine::RectTransform>(Transform()->Parent());
}

engine::Ref<engine::RectTransform> UiFollower::RangeObject() const {
  engine::Ref<engine::RectTransform> range = _rangeObject ? _rangeObject : ParentRectTransform();
  if (!range) LogUtility::Log("動ける範囲の親がありません.");
  return range;
}

bool UiFollower::Validate() const {
  // The methods behind UpdateUiPosition use these without looking again.
  return _targetObject && _currentCamera && RectTransform() && ParentRectTransform();
}

void UiFollower::UpdateUiPosition() {
  if (!Validate()) return;
  if (auto place = LocalPosition()) Transform()->SetLocalPosition({place->x, place->y, 0});
}

std::optional<engine::Vec2> UiFollower::LocalPosition() const {
  engine::Vec2 pixels = ScreenPosition();
  // Measured in pixels from the middle of the screen, before the change to local units.
  if (_limitKind == LimitKind::Radius && Length(pixels - ScreenSize() * 0.5f) >= _radius) pixels = FollowerPosition();
  engine::RectTransform& parent = *ParentRectTransform();
  auto place = _uiCamera ? parent.ScreenToLocal(pixels, _uiCamera) : engine::PointerIn(parent, pixels);
  if (!place) return {};
  if (_limitKind == LimitKind::ParentRect) return ClampLocalPosition(*place);
  // Put away by place, not by switching it off, so that it goes on updating and can return.
  // IsOverRect is true only when there is a range, so the range is not null here.
  if (_limitKind == LimitKind::HideOverParentRect && IsOverRect(*place)) return RangeObject()->Rect().Size() * -1;
  // Added after the test above, so a lift alone never hides the element.
  place->y += _lift;
  return _body ? KeepBodyIn(*place) : place;
}

engine::Vec2 UiFollower::KeepBodyIn(engine::Vec2 localPosition) const {
  engine::Ref<engine::RectTransform> rangeObject = RangeObject();
  if (!rangeObject) return localPosition;
  engine::Rect range = rangeObject->Rect(), body = _body->Rect();
  engine::Vec2 hook = _body->LocalPosition().XY();
  // The body's edges are its own rect plus its place in the element. Subtracting them turns limits
  // for the body into limits for the point: with the left edge at -569, a margin of 24 and the
  // body starting at -119, x may go down to -426.
  return {engine::Clamp(localPosition.x, range.X + _bodyMargins.x - body.X - hook.x,
                        range.Right() - _bodyMargins.z - body.Right() - hook.x),
          engine::Clamp(localPosition.y, range.Y + _bodyMargins.y - body.Y - hook.y,
                        range.Top() - _bodyMargins.w - body.Top() - hook.y)};
}

engine::Vec2 UiFollower::ScreenPosition() const {
  engine::Vec3 point = _isLocalOffset ? _targetObject->ToWorld(_offset) : _targetObject->Position() + _offset;
  engine::Vec3 seen = _currentCamera->WorldToScreen(point);
  // The depth is dropped, so a point behind the camera looks like any other here. IsOverRect tests
  // for that.
  return {seen.x, seen.y};
}

engine::Vec2 UiFollower::FollowerPosition() const {
  engine::Vec2 center = ScreenSize() * 0.5f;
  // Keeps the direction from the middle and sets the distance to the radius.
  return center + Normalize(ScreenPosition() - center) * _radius;
}

engine::Vec2 UiFollower::ClampLocalPosition(engine::Vec2 localPosition) const {
  engine::Ref<engine::RectTransform> rangeObject = RangeObject();
  if (!rangeObject) return localPosition;
  engine::Rect range = rangeObject->Rect(), own = RectTransform()->Rect();
  engine::Vec2 pivot = RectTransform()->Pivot();
  auto within = [](float place, float room, float size, float share) {
    // Takes the range as centred on zero. For a room of 1138 and a size of 100, a pivot of 0.5
    // allows -519 to 519, a pivot of 0 allows -569 to 469.
    return engine::Clamp(place, size * share - room / 2, room / 2 - size * (1 - share));
  };
  return {within(localPosition.x, range.Width, own.Width, pivot.x),
          within(localPosition.y, range.Height, own.Height, pivot.y)};
}

bool UiFollower::IsOverRect(engine::Vec2 localPosition) const {
  if (!RangeObject()) return false;
  // If clamping changes the place, part of the element would stick out.
  if (ClampLocalPosition(localPosition) != localPosition) return true;
  engine::Transform& camera = *_currentCamera->Transform();
  // Negative when the target lies behind the camera. This takes the target itself, without its
  // offset.
  return Dot(_targetObject->Position() - camera.Position(), camera.Forward()) < 0;
}
