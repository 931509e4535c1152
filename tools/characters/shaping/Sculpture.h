#pragma once
#include <functional>
#include <span>
#include <vector>

#include "engine/render/MeshFile.h"
#include "tools/characters/shaping/Shaping.h"

namespace characters {

using engine::Influence;

Influence On(int bone);
Influence Between(int first, int second, float t);
// From the first to the last bone of a chain, t 0…1.
Influence OnChain(const std::vector<int>& chain, float t);
// Of both, as far as four bones can carry it.
Influence Blended(const Influence& first, const Influence& second, float t);

// Each has a row in the picture of a character's colours.
enum class Tint {
  Skin,
  Dress,
  Second,
  White,
  Trim,
  Gold,
  Stone,
  Legs,  // trousers, and at the tip the tights below them
  Shoe,
  Glove,
  Ribbon,
  Sole,
  Rod,
  Flower,
  Coat,
  Hair,  // has a material of its own
  Drawn  // shows a drawing, at the place `Across`
};
constexpr int TintCount = static_cast<int>(Tint::Hair);

struct Point {
  Vec3 Place;
  Influence Bones;
  float Tip = 0;  // 0 the colour itself, 1 that of the hem or the tip
  engine::VertexLook Look;
  Vec2 Across;  // in the grid: -1…1 from side to side, 0…1 along
  Vec3 Normal;  // made by the sculpture
  characters::Tint Tint = characters::Tint::Skin;
};

// A leaf-shaped sweep along a path: locks of hair, tails of ribbons.
struct Strand {
  std::vector<Vec3> Path;
  float Width = 0.1f, Thickness = 0.03f;  // half the width
  Profile Outline{{0, 0.35f}, {0.2f, 0.85f}, {0.6f, 1}, {0.85f, 0.74f}, {1, 0}};
  characters::Tint Tint = characters::Tint::Hair;
  std::vector<int> Bones{0};
  float BonesFrom = 0;        // share of the length that hangs on the first bone alone
  Vec3 Middle{0, 0, -0.03f};  // it turns its outside away from here …
  Vec3 Outside{};             // … unless this says where it looks …
  std::vector<Vec3> Core{};   // … or it lies around this path
  float Hug = 1;              // how far its edges bend inwards
  int Rows = 8;
  float Density = 0;  // above 1 the rows are closer at the root
  float TipFrom = 0.5f, Tip = 0;
  float EdgeShade = 0;  // of one edge: the seam to the next one
  float Wave = 0, Phase = 0;
  float LineFrom = -1;         // share of the length without outline, where it grows out of others
  std::vector<int> Stripes{};  // rows in white
};

// A puffed shape in the x-y plane with a rim of its own colour.
struct Plate {
  std::vector<Vec2> Outline;
  std::vector<Vec2> Ridge{{0, 0}};  // it rises from each point of the outline to the nearest of these
  float Size = 1, Depth = 0.02f;
  characters::Tint Tint = characters::Tint::Stone, Rim = characters::Tint::Gold;
  float Inset = 0.72f;  // where the rim begins
  bool HasTwoFaces = false;
};

// A surface in the making.
class Sculpture {
public:
  enum class Side { Out, In, AsGiven };
  using Shape = std::function<Point(int row, int column)>;
  using Tints = std::function<characters::Tint(int row)>;

  // All that follows stands there.
  void SetPlace(const Mat4& place) { _place = place; }
  const Mat4& Place() const { return _place; }

  // Points in rows. Closed: the last column meets the first, and the surface is turned outwards or inwards. Its
  // normals are smooth, those of neighbouring grids are not.
  void Grid(int rows, int columns, bool isClosed, const Shape& shape, const Tints& tint, Side side = Side::Out);
  void Tube(int rows, int columns, const std::function<Vec3(float)>& path, const std::function<float(float)>& radius,
            const std::function<Influence(float)>& bones, const Tints& tint, Side side = Side::Out,
            engine::VertexLook look = {});
  // The axes are the columns of `turn`.
  void Ball(Vec3 middle, Vec3 radii, int rows, int columns, characters::Tint tint, const Influence& bones,
            const Mat4& turn = {});
  void Ring(Vec3 middle, Vec3 axis, float inner, float outer, float height, characters::Tint tint,
            const Influence& bones);
  // A wire on one bone.
  void Cord(const std::vector<Vec3>& path, const Profile& radius, int rows, int columns, characters::Tint tint,
            const Influence& bones);
  // With rounded edges.
  void Box(Vec3 middle, Vec3 radii, characters::Tint tint, const Influence& bones, float edge = 0.02f);
  // Turned about the y axis; the section gives radius and height.
  void Lathe(const std::vector<Vec2>& section, int columns, const Tints& tint, const Influence& bones);
  // An open sheet with a lining. Seen from outside its rows run downwards and its columns to the right.
  void Cloth(int rows, int columns, const Shape& shape, const Tints& tint, characters::Tint lining);
  void Add(const Plate& plate, const Influence& bones);
  void Add(const Strand& strand);

  // Moves the triangles of that tint into a sculpture of their own.
  Sculpture Take(characters::Tint tint);

  // Those made since there were so many.
  std::span<Point> PointsFrom(size_t first) { return std::span(_points).subspan(first); }
  std::vector<Point>& Points() { return _points; }
  const std::vector<Point>& Points() const { return _points; }
  std::vector<int>& Triangles() { return _triangles; }
  const std::vector<int>& Triangles() const { return _triangles; }

private:
  int Push(Point point, characters::Tint tint);
  void AddTriangle(int a, int b, int c);
  void Turn(size_t firstTriangle, Side side);
  void SmoothNormals(size_t firstPoint, size_t firstTriangle);

  Mat4 _place;
  std::vector<Point> _points;
  std::vector<int> _triangles;
};

// For rows that are all alike.
inline Sculpture::Tints All(Tint tint) {
  return [tint](int) { return tint; };
}

// While it lives, all that is added stands there.
class PlaceScope {
public:
  PlaceScope(Sculpture& sculpture, const Mat4& at) : _sculpture(sculpture), _before(sculpture.Place()) {
    sculpture.SetPlace(_before * at);
  }
  ~PlaceScope() { _sculpture.SetPlace(_before); }

private:
  Sculpture& _sculpture;
  Mat4 _before;
};

}  // namespace characters
