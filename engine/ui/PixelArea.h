#pragma once
#include <optional>

#include "engine/math/Vectors.h"

namespace engine {
class Camera;
class RectTransform;
class SceneObject;
}  // namespace engine

// Places of the user interface on the screen.
namespace engine::detail {

// Pixels from the bottom left.
struct PixelArea {
  Vec2 Min, Max;

  static constexpr PixelArea Boundless() { return {{-1e30f, -1e30f}, {1e30f, 1e30f}}; }
  Vec2 Size() const { return Max - Min; }
  Vec2 At(Vec2 share) const { return Min + Vec2{Size().x * share.x, Size().y * share.y}; }
  Vec2 Middle() const { return At({0.5f, 0.5f}); }
  // A line or a point is something.
  bool IsNothing() const { return Max.x < Min.x || Max.y < Min.y; }
  bool Meets(const PixelArea& other) const;
  bool Holds(Vec2 point) const { return !Cut({point, point}).IsNothing(); }
  bool Holds(const PixelArea& other) const { return Holds(other.Min) && Holds(other.Max); }
  PixelArea Cut(const PixelArea& other) const;
  PixelArea Grown(float pixels) const { return {Min - Vec2{pixels, pixels}, Max + Vec2{pixels, pixels}}; }
};

PixelArea WholeScreen();
// Around a rectangle given in units of `rect`, as that camera sees it; none for an overlay.
PixelArea AreaThrough(const Camera* camera, const RectTransform& rect, const Rect& local);
// Around a rectangle given in the object's own units. None for what lies on no canvas.
std::optional<PixelArea> AreaOf(const SceneObject& object, const Rect& local);
std::optional<PixelArea> AreaOf(const SceneObject& object);
// What the masks above leave open; boundless without one.
PixelArea OpeningOf(const SceneObject& object);

}  // namespace engine::detail
