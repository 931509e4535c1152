/*
 * Blends the bone motion of several clips into one pose. Find gives each bone of a clip a place in
 * a list shared by all clips, Add lays weighted samples on those places, and Show writes the
 * averages to the transforms and empties the sums. Places hold for the BoneBlend that gave them,
 * so they must be looked up again when it is replaced.
 */
#include "engine/animation/BoneBlend.h"

namespace engine::detail {

namespace {

Vec4 Numbers(Vec3 v) { return {v.x, v.y, v.z, 0}; }
Vec4 Numbers(Quat q) { return {q.x, q.y, q.z, q.w}; }

// A rotation and its negative are the same, and only the nearer of the two leads the short way.
Vec4 Beside(Vec4 rotation, Vec4 other) {
  return rotation.x * other.x + rotation.y * other.y + rotation.z * other.z + rotation.w * other.w < 0 ? rotation * -1
                                                                                                       : rotation;
}

// `part` is that of the clip's length.
template <class T>
Vec4 Sample(const std::vector<T>& values, float part) {
  if (values.size() == 1) return Numbers(values[0]);
  // The values are spread evenly over the clip. With 5 values and part 0.6 the place is 2.4: 0.6
  // of value 2 and 0.4 of value 3. Part 1 gives index 3 and rest 1, the last value.
  float place = part * static_cast<float>(values.size() - 1);
  size_t index = std::min(static_cast<size_t>(place), values.size() - 2);
  float rest = place - static_cast<float>(index);
  Vec4 from = Numbers(values[index]), to = Numbers(values[index + 1]);
  if constexpr (std::is_same_v<T, Quat>) to = Beside(to, from);
  return from * (1 - rest) + to * rest;
}

}  // namespace

BoneBlend::Places BoneBlend::Find(const Transform& root, const Clip& clip) {
  Places places;
  for (const MotionBone& bone : clip.Bones()) {
    Ref<Transform> transform = root.Find(bone.Path);
    auto known = std::ranges::find(_bones, transform, &Bone::Transform);
    // A bone that is not found gets a place too, so places and Bones() keep the same indices. Show
    // skips it.
    places.push_back(static_cast<int>(known - _bones.begin()));
    if (known == _bones.end()) _bones.push_back({transform});
  }
  return places;
}

void BoneBlend::Add(const Clip& clip, const Places& places, float time, float weight) {
  float part = time / clip.Length();
  // Written so that a clip of length 0 works: 0 / 0 fails the comparison and gives 0.
  part = part > 0 ? std::min(part, 1.0f) : 0;
  auto add = [&]<class T>(Sum& sum, const std::vector<T>& values) {
    if (values.empty()) return;
    Vec4 value = Sample(values, part);
    // Opposite signs of nearly the same rotation would cancel out in the sum. The first one meets
    // a sum of zeros and stays as it is.
    if constexpr (std::is_same_v<T, Quat>) value = Beside(value, sum.Value);
    sum.Value = sum.Value + value * weight;
    sum.Weight += weight;
  };
  for (size_t i = 0; i < places.size(); i++) {
    Bone& bone = _bones[places[i]];
    add(bone.Position, clip.Bones()[i].Positions);
    add(bone.Rotation, clip.Bones()[i].Rotations);
    add(bone.Scale, clip.Bones()[i].Scales);
  }
}

void BoneBlend::Show(float share) {
  auto average = [](const Sum& sum) { return Vec3(sum.Value.x, sum.Value.y, sum.Value.z) / sum.Weight; };
  for (Bone& bone : _bones) {
    Sum position = std::exchange(bone.Position, {}), rotation = std::exchange(bone.Rotation, {}),
        scale = std::exchange(bone.Scale, {});
    Transform* transform = bone.Transform.Get();
    if (!transform) continue;
    auto towards = [&](Vec3 from, Vec3 to) { return share < 1 ? Lerp(from, to, share) : to; };
    // Without weight no clip had positions for this bone, and it stays where it is.
    if (position.Weight > 0) transform->SetLocalPosition(towards(transform->LocalPosition(), average(position)));
    if (scale.Weight > 0) transform->SetLocalScale(towards(transform->LocalScale(), average(scale)));
    if (rotation.Weight <= 0) continue;
    Vec4 turn = rotation.Value * (1 / rotation.Weight);
    Quat goal{turn.x, turn.y, turn.z, turn.w};
    transform->SetLocalRotation(share < 1 ? NLerp(transform->LocalRotation(), Normalize(goal), share) : goal);
  }
}

}  // namespace engine::detail
