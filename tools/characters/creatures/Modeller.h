#pragma once
#include "tools/characters/creatures/Creature.h"

namespace characters {

struct Egg {
  Vec3 Middle, Radii;
  // On it, looking out of it; degrees from the front and from the horizon.
  Mat4 On(float azimuth, float elevation) const;
};

// A sculpture with the shapes that creatures have in common.
class Modeller : public Sculpture {
public:
  // Changes the points that `add` adds.
  template <class Add, class Change>
  void Shaped(Add add, Change change) {
    const size_t first = Points().size();
    add();
    for (Point& point : PointsFrom(first)) change(point);
  }

  // Lighter towards that direction.
  void AddEgg(const Egg& egg, int rows, Tint tint, int bone, Vec3 lighter = {});
  // Its front shows the drawing, which is as wide and high as it.
  void AddDrawnEgg(const Egg& egg, int bone);
  // Of plain colour: no shade, no outline.
  void AddSpot(const Mat4& at, Vec3 middle, Vec3 radii, Tint tint, int bone);
  void AddSpike(const std::vector<Vec3>& path, float radius, Tint tint, const Influence& bones);
  // A leaf or a fin that looks along z.
  void AddFin(const std::vector<Vec3>& path, float width, Tint tint, const std::vector<int>& bones,
              Vec3 outside = {0, 0, 1});
  // Pressed flat, its dark ground is the line of a closed eye.
  void AddEye(const Mat4& at, int eye, int iris);
  // Eyes, cheeks and a mouth whose upper lip lies at its bone.
  void AddFace(const Creature& creature, const Egg& skull, float eyeSize = 1);
  // A ring of fluff.
  void AddRuff(Vec3 middle, float radius, float thickness, Tint tint, int bone);

  // Where a face has them on its skull.
  static Vec3 EyeOn(const Egg& skull) { return skull.On(30, 0).Translation(); }
  static Vec3 MouthOn(const Egg& skull) { return skull.On(0, -17).Translation(); }
};

}  // namespace characters
