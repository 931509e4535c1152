/*
 * Keeps the list of active cameras and converts between the world and the pixels of a camera's
 * target. PixelRect turns the viewport into pixels, and the other conversions build on it.
 * WorldToScreen and ScreenToWorld undo each other for points ahead and have to agree with
 * Projection about lens and shift, so a change to one concerns all three.
 */
#include "engine/render/Camera.h"

#include "engine/render/Scenery.h"
#include "engine/render/Screen.h"

namespace engine {

REGISTER(Camera);

namespace {

// Plain pointers that own nothing; OnActivate and OnDeactivate keep them valid.
std::vector<Camera*> liveCameras;

// The scale is fixed at 1, so that of the camera's object does not change the picture.
Mat4 Viewpoint(const Transform& transform) {
  return Inverse(Mat4::Placement(transform.Position(), transform.Rotation(), {1, 1, 1}));
}

}  // namespace

void Camera::OnActivate() { liveCameras.push_back(this); }
void Camera::OnDeactivate() { std::erase(liveCameras, this); }

// Sorts a copy, which leaves the order of activation to Main. Cameras with a target come first, as
// false sorts before true; equal depths go by instance id.
std::vector<Camera*> detail::CamerasInOrder() {
  std::vector<Camera*> cameras = liveCameras;
  std::sort(cameras.begin(), cameras.end(), [](Camera* a, Camera* b) {
    return std::tuple(!a->Target(), a->Depth(), a->InstanceId()) <
           std::tuple(!b->Target(), b->Depth(), b->InstanceId());
  });
  return cameras;
}

Ref<Camera> Camera::Main() {
  auto isMain = [](Camera* camera) { return camera->SceneObject()->Tag() == "MainCamera"; };
  auto main = std::find_if(liveCameras.begin(), liveCameras.end(), isMain);
  return main == liveCameras.end() ? nullptr : *main;
}

Rect Camera::PixelRect() const {
  float width = static_cast<float>(_target ? _target->Width() : Screen::Width());
  float height = static_cast<float>(_target ? _target->Height() : Screen::Height());
  return {_viewport.X * width, _viewport.Y * height, _viewport.Width * width, _viewport.Height * height};
}

// With a shift of 0.5 and 800 pixels of width from 0, the axis lies at 400 + 0.5 * 400 = 600.
Vec2 Camera::PixelOfAxis() const {
  Rect pixels = PixelRect();
  return pixels.Center() + Scale(_shift, pixels.Size() / 2);
}

float Camera::Aspect() const {
  Rect pixels = PixelRect();
  // An empty rectangle counts as square, which avoids a division by zero.
  return pixels.Height > 0 ? pixels.Width / pixels.Height : 1;
}

void Camera::CopyFrom(const Ref<Camera>& other) {
  Transform()->SetPosition(other->Transform()->Position());
  Transform()->SetRotation(other->Transform()->Rotation());
  _depth = other->_depth;
  _clear = other->_clear;
  _background = other->_background;
  _cullingMask = other->_cullingMask;
  _orthographic = other->_orthographic;
  _orthographicSize = other->_orthographicSize;
  _fieldOfView = other->_fieldOfView;
  _shift = other->_shift;
  _near = other->_near;
  _far = other->_far;
  _viewport = other->_viewport;
}

void Camera::Render() { detail::DrawCamera(*this); }

Mat4 Camera::Projection() const {
  float height = _orthographicSize, width = height * Aspect();
  Mat4 lens = _orthographic ? Mat4::Orthographic(-width, width, -height, height, _near, _far)
                            : Mat4::Perspective(_fieldOfView, Aspect(), _near, _far);
  // Applied from right to left. The shift comes after the lens, so it moves near and far things
  // equally in the picture.
  return Mat4::Placement(Vec3(_shift), {}, {1, 1, 1}) * lens * Viewpoint(*Transform());
}

// Two points one unit of depth apart give the direction: parallel rays for an orthographic camera,
// spreading ones otherwise.
Ray Camera::ScreenRay(Vec2 pixels) const {
  Vec3 start = ScreenToWorld(pixels, _near);
  return {start, Normalize(ScreenToWorld(pixels, _near + 1) - start)};
}

Vec3 Camera::WorldToScreen(Vec3 point) const {
  Vec3 seen = Viewpoint(*Transform()).Point(point);
  // Half the height seen at that depth. At 60 degrees and 10 units it is 5.77, so 640 pixels make
  // about 55 per unit. The absolute value keeps the scale positive behind the camera.
  float height = _orthographic ? _orthographicSize : std::abs(seen.z) * std::tan(_fieldOfView * DegreesToRadians / 2);
  Rect pixels = PixelRect();
  // A point in the plane of a perspective camera has no scale to divide by.
  if (height == 0) return Vec3(PixelOfAxis(), seen.z);
  float scale = pixels.Height / (2 * height);
  return Vec3(PixelOfAxis() + seen.XY() * scale, seen.z);
}

Vec3 Camera::ScreenToWorld(Vec2 pixels, float distance) const {
  Rect rect = PixelRect();
  float height = _orthographic ? _orthographicSize : distance * std::tan(_fieldOfView * DegreesToRadians / 2);
  float scale = rect.Height > 0 ? 2 * height / rect.Height : 0;
  // The type needs its namespace here, because the method Transform hides the name.
  const engine::Transform& transform = *Transform();
  return transform.Position() + transform.Rotation() * Vec3((pixels - PixelOfAxis()) * scale, distance);
}

}  // namespace engine
