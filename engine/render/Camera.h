#pragma once
#include "engine/math/Color.h"
#include "engine/object/Component.h"
#include "engine/render/RenderTexture.h"

namespace engine {

namespace detail {
struct View;
}

enum class CameraClear { Nothing, Depth, Color, Sky };

class Camera : public Component {
public:
  // Those of lower depth draw first.
  float Depth() const { return _depth; }
  void SetDepth(float depth) { _depth = depth; }
  // Without a sky the background colour is one.
  CameraClear Clear() const { return _clear; }
  void SetClear(CameraClear clear) { _clear = clear; }
  Color Background() const { return _background; }
  void SetBackground(Color color) { _background = color; }
  // A bit for each layer of scene objects. The canvases that hang on this camera are always drawn.
  int CullingMask() const { return _cullingMask; }
  void SetCullingMask(int mask) { _cullingMask = mask; }
  bool Orthographic() const { return _orthographic; }
  void SetOrthographic(bool orthographic) { _orthographic = orthographic; }
  // Half the height of the view.
  float OrthographicSize() const { return _orthographicSize; }
  void SetOrthographicSize(float size) { _orthographicSize = size; }
  // From bottom to top, in degrees.
  float FieldOfView() const { return _fieldOfView; }
  void SetFieldOfView(float degrees) { _fieldOfView = degrees; }
  float Near() const { return _near; }
  void SetNear(float distance) { _near = distance; }
  float Far() const { return _far; }
  // How far the picture lies right and up of the middle, in halves of the view. Unlike a turn it distorts nothing.
  Vec2 Shift() const { return _shift; }
  void SetShift(Vec2 shift) { _shift = shift; }
  // Part of the target, 0…1 from the bottom left.
  Rect Viewport() const { return _viewport; }
  void SetViewport(Rect part) { _viewport = part; }
  // None = the screen.
  const Ref<RenderTexture>& Target() const { return _target; }
  void SetTarget(const Ref<RenderTexture>& target) { _target = target; }

  // Width by height.
  float Aspect() const;
  // What it covers of its target, in pixels from the bottom left.
  Rect PixelRect() const;
  // Where it shows what lies straight ahead.
  Vec2 PixelOfAxis() const;

  // Its place in the world and all values above but the target.
  void CopyFrom(const Ref<Camera>& other);
  // Once, now, also while inactive.
  void Render();

  // Pixels from the bottom left of the target.
  Ray ScreenRay(Vec2 pixels) const;
  // z = the distance ahead, negative behind the camera.
  Vec3 WorldToScreen(Vec3 point) const;
  Vec3 ScreenToWorld(Vec2 pixels, float distance) const;

  // The active one tagged "MainCamera".
  static Ref<Camera> Main();

  // For drawing code: from the world to the view's cube, y up.
  Mat4 Projection() const;

  void OnActivate() override;
  void OnDeactivate() override;
  FIELDS(AS(Depth, _depth), AS(Clear, _clear), AS(Background, _background), AS(CullingMask, _cullingMask),
         AS(Orthographic, _orthographic), AS(OrthographicSize, _orthographicSize), AS(FieldOfView, _fieldOfView),
         AS(Shift, _shift), AS(Near, _near), AS(Far, _far), AS(Viewport, _viewport), AS(Target, _target))

private:
  float _depth = 0;
  CameraClear _clear = CameraClear::Sky;
  Color _background = Color::Black();
  int _cullingMask = -1;
  bool _orthographic = false;
  float _orthographicSize = 5;
  float _fieldOfView = 60;
  Vec2 _shift;
  float _near = 0.3f;
  float _far = 1000;
  Rect _viewport{0, 0, 1, 1};
  Ref<RenderTexture> _target;
};
ENUM_NAMES(CameraClear, Nothing, Depth, Color, Sky)

}  // namespace engine
