#pragma once
#include <functional>
#include <vector>

#include "engine/math/Vectors.h"

namespace engine {

class Camera;
class Canvas;
class RenderTexture;

namespace detail {

// What a camera sees, or the screen itself for overlay canvases.
struct View {
  const engine::Camera* Camera = nullptr;
  Mat4 Projection;  // from the world to the picture, whose top row comes first
  Vec3 Position, Forward{0, 0, 1};
  int Mask = -1;
};

// Everything visible enters one list a camera. It is drawn by layer and order, then far before near, then by place.
struct DrawEntry {
  int Layer = 0;
  int Order = 0;
  float Distance = 0;
  int Place = 0;
  bool NeedsDepth = false;
  std::function<void(const View&)> Draw;
  engine::Canvas* Canvas = nullptr;  // touches follow the same order
};
using DrawList = std::vector<DrawEntry>;

// A component that a camera may see.
class DrawSource {
public:
  // Adds what there is to draw for that view, in any order.
  virtual void Collect(const View& view, DrawList& list) = 0;

protected:
  ~DrawSource() = default;
  // While the component is live.
  void EnterScenery();
  void LeaveScenery();
};

// Sorted, the first to be drawn first.
DrawList CollectDrawList(const View& view);

}  // namespace detail
}  // namespace engine
