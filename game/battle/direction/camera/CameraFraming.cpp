#include "game/battle/direction/camera/CameraFraming.h"

#include <algorithm>
#include <limits>

namespace CameraFraming {
namespace {

constexpr float Infinity = std::numeric_limits<float>::infinity();

// How far before the camera something stands that takes up as many units as it measures metres.
float FocalLength(const Lens& lens) {
  return lens.Canvas.y / 2 / std::tan(lens.FieldOfView * engine::DegreesToRadians / 2);
}

// A subject along one axis of the picture, and the slopes at which the camera may see it.
struct Sight {
  float Place, Depth;
  float Least, Most;
};

// The least retreat from which every pair of subjects fits between its edges.
float DepthFor(const std::vector<Sight>& sights) {
  float depth = Infinity;
  for (const Sight& high : sights) {
    for (const Sight& low : sights) {
      float way = low.Place - low.Least * low.Depth - high.Place + high.Most * high.Depth;
      depth = std::min(depth, way / (high.Most - low.Least));
    }
  }
  return depth;
}

// Where it may stand at that depth: at that share of the way between the ends.
float PlaceAt(float depth, const std::vector<Sight>& sights, float share) {
  float least = -Infinity, most = Infinity;
  for (const Sight& sight : sights) {
    least = std::max(least, sight.Place - sight.Most * (sight.Depth - depth));
    most = std::min(most, sight.Place - sight.Least * (sight.Depth - depth));
  }
  return engine::Lerp(least, most, share);
}

}  // namespace

engine::Vec3 PlaceFor(const Lens& lens, const std::vector<Subject>& subjects) {
  const engine::Vec3 right = lens.Rotation * engine::Vec3{1, 0, 0}, up = lens.Rotation * engine::Vec3{0, 1, 0},
                     forward = lens.Rotation * engine::Vec3{0, 0, 1};
  const float focus = FocalLength(lens);
  std::vector<Sight> across, upwards;
  for (const Subject& subject : subjects) {
    float depth = Dot(subject.Place, forward);
    across.push_back({Dot(subject.Place, right), depth, (lens.Free.X + subject.Left) / focus,
                      (lens.Free.Right() - subject.Right) / focus});
    upwards.push_back(
        {Dot(subject.Place, up), depth, (lens.Free.Y + subject.Down) / focus, (lens.Free.Top() - subject.Up) / focus});
  }
  float depth = std::min(DepthFor(across), DepthFor(upwards));
  // From high up: the sky may stay empty, the ground may not.
  return right * PlaceAt(depth, across, 0.5f) + up * PlaceAt(depth, upwards, 0.8f) + forward * depth;
}

engine::Vec2 Project(const Lens& lens, engine::Vec3 camera, engine::Vec3 point) {
  engine::Vec3 seen = engine::Inverse(lens.Rotation) * (point - camera);
  return engine::Vec2{seen.x, seen.y} * (FocalLength(lens) / seen.z);
}

}  // namespace CameraFraming
