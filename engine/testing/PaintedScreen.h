#pragma once
#include <optional>
#include <vector>

#include "engine/math/Vectors.h"

namespace engine {
class Camera;
class Graphic;
class SceneObject;
}  // namespace engine

// Where the parts of the user interface lie, found without drawing anything.
namespace engine::detail {

// Pixels from the bottom left.
struct PixelArea {
  Vec2 Min, Max;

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
// Around a rectangle given in the object's own units. None for what lies on no canvas.
std::optional<PixelArea> AreaOf(const SceneObject& object, const Rect& local);
std::optional<PixelArea> AreaOf(const SceneObject& object);
// What the masks above leave open; boundless without one.
PixelArea OpeningOf(const SceneObject& object);

struct PaintedGraphic {
  engine::Graphic* Graphic;
  const engine::Camera* Offstage;  // the camera that draws it into a texture, none for the screen
  PixelArea Area, Opening;
  float GroupAlpha;
  bool TakesTouches;  // with the consent of its canvas and groups

  const SceneObject& Object() const;
  float Alpha() const;
  // What masks and the edges of the picture leave of it.
  PixelArea Shown() const;
  bool IsVisible() const;
};
// All live graphics, the one that is painted first at the front. Valid until the next frame.
std::vector<PaintedGraphic> PaintedGraphics();

}  // namespace engine::detail
