#pragma once
#include "tools/characters/shaping/Sculpture.h"
#include "tools/content/Picture.h"

namespace stages {

using engine::Mat4;
using engine::Vec2;
using engine::Vec3;

// Each runs from a dark tone to a light one, in a row of the picture that all props share.
enum class Paint {
  Violet,
  Gold,
  Iron,
  Flame,
  Bark,
  Needles,
  Grass,
  Stone,
  Moss,
  Stem,
  RedCap,
  BlueCap,
  Petal,
  Rose,
  Teal,
  Cloth,
  Water,
  Wood,
  Crystal,
  Count
};
content::Picture PaintColors();

// A shape that is turned about the upright axis.
struct Turning {
  struct Ring {
    float Radius = 0, Height = 0;
    float Tone = 0.5f;  // 0…1 within the paint
    float Ripple = 0;   // share of the radius by which every second column lies further in …
    float Lift = 0;     // … and how much higher
  };
  stages::Paint Paint = Paint::Stone;
  int Columns = 8;
  std::vector<Ring> Rings;  // from the bottom up
  float Roughness = 0;      // share by which each point strays
  float Line = 1;           // share of the outline's width
  float Light = 0;          // added to the light that falls on it
  float Arc = 1;            // share of the whole turn
};

constexpr Vec3 Upright{0, 1, 0}, Ahead{0, 0, 1}, Sideways{1, 0, 0};
constexpr float Shines = 1.5f;  // light that leaves no shade

// Standing there, leaning sideways by so many degrees.
Mat4 Standing(Vec3 place, float size, float lean = 0, float turn = 0);

// A prop in the making, in metres. It stands on y 0 and shows its best side to +z.
class Model {
public:
  void Add(const Turning& turning, const Mat4& place = {});
  void AddBall(Paint paint, Vec3 middle, Vec3 radii, float light = 0);
  void AddBox(Paint paint, Vec3 middle, Vec3 size, float tone = 0.5f, const Mat4& place = {});
  // It shines, and shows its five points to +z.
  void AddStar(Vec3 middle, float radius);
  // A round rod along the path that tapers from one radius to the other.
  void AddRod(Paint paint, const std::vector<Vec3>& path, float from, float to);

  const engine::MeshData& Mesh() const { return _mesh; }

private:
  void Take(const characters::Sculpture& sculpture, Paint paint);

  engine::MeshData _mesh;
};

}  // namespace stages
