#pragma once
#include <array>
#include <vector>

#include "engine/object/Transform.h"
#include "engine/render/QuadBuffer.h"
#include "engine/render/ShaderProgram.h"

namespace engine::detail {

// What the masks above leave visible.
struct PaintArea {
  struct Plane {
    Vec3 Normal;  // to the visible side
    float Distance;
    bool operator==(const Plane&) const = default;
  };

  void Limit(const RectTransform& mask);
  // Whether all within these bounds is visible, or nothing of it.
  bool Holds(Vec2 min, Vec2 max) const {
    return IsUpright && min.x >= Min.x && min.y >= Min.y && max.x <= Max.x && max.y <= Max.y;
  }
  bool Misses(Vec2 min, Vec2 max) const {
    return IsUpright && (max.x <= Min.x || max.y <= Min.y || min.x >= Max.x || min.y >= Max.y);
  }
  // Cuts the quads from `first` on; what is left of a turned one becomes several.
  void Cut(std::vector<QuadVertex>& vertices, size_t first) const;
  bool operator==(const PaintArea&) const = default;

  std::vector<Plane> Planes;
  std::vector<ShapedMask> Shapes;
  // When no mask is turned, their common part in the world's x and y. Turned quads go by the planes alone.
  bool IsUpright = true;
  Vec2 Min{-1e30f, -1e30f}, Max{1e30f, 1e30f};
};

// How the pixels of the screen lie on an upright canvas.
struct PixelGrid {
  Vec2 ToPixels(Vec2 world) const { return Scale * world + Start; }
  Vec2 ToWorld(Vec2 pixels) const { return (pixels - Start) / Scale; }

  bool IsUpright = false;
  Vec2 Size;
  float Scale = 1;
  Vec2 Start;
  float Plane = 0;  // z of the canvas
};

// Which fields of a coarse net over a canvas are drawn on.
class Coverage {
public:
  struct Fields {
    int Left = 0, Right = Columns - 1, Bottom = 0, Top = Rows - 1;
  };
  static Fields Of(const PixelGrid& grid, Vec2 min, Vec2 max);
  bool Touches(const Fields& fields) const;
  void Add(const Fields& fields);

private:
  static constexpr int Columns = 128;
  static constexpr int Rows = 72;
  using Row = unsigned __int128;
  static Row Bits(const Fields& fields);
  std::array<Row, Rows> _rows{};
};

}  // namespace engine::detail
