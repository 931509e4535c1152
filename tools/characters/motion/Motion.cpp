/*
 * Turns a motion, which is a function from time to joints, into one track per bone for the engine,
 * and offers a wave that fits a loop. Sampled takes all poses first and then goes through them
 * bone by bone, leaving out bones that swing or are fixed. Tracks in which nothing moves shrink to
 * a single value.
 */
#include "tools/characters/motion/Motion.h"

#include "tools/characters/export/Export.h"

namespace characters {

namespace {

constexpr float PosesOfSecond = 30;

template <class T, class Gap>
void KeepOneIfStill(std::vector<T>& values, Gap gap) {
  // Measured against the first value rather than the one before, so a slow drift still counts as
  // movement.
  if (std::ranges::all_of(values, [&](const T& value) { return gap(value, values.front()) < 1e-5f; })) values.resize(1);
}

float GapOfPlaces(Vec3 a, Vec3 b) { return Distance(a, b); }
float GapOfTurns(Quat a, Quat b) { return std::abs(a.x - b.x) + std::abs(a.y - b.y) + std::abs(a.z - b.z); }

}  // namespace

engine::MotionData Sampled(const Motion& motion, const Skeleton& skeleton, const std::string& above) {
  auto steps = static_cast<int>(std::ceil(motion.Length * PosesOfSecond));
  std::vector<std::vector<Joint>> poses;
  // Both ends are included: a length of 2.65 gives 80 steps and 81 poses. The length must be above
  // 0, as steps divides.
  for (int step = 0; step <= steps; step++) poses.push_back(motion.Pose(motion.Length * step / steps));

  using Ending = engine::MotionData::Ending;
  engine::MotionData data{motion.Length, motion.Name.ends_with("_l") ? Ending::Loops : Ending::Stops};
  for (size_t i = 0; i < skeleton.Bones().size(); i++) {
    const Skeleton::Bone& bone = skeleton.Bones()[i];
    if (bone.Swings || bone.IsFixed) continue;
    engine::MotionBone track{above + skeleton.PathOf(static_cast<int>(i))};
    for (const std::vector<Joint>& pose : poses) {
      Joint joint = bone.Parent < 0 ? pose[i] : Relative(pose[i], pose[bone.Parent]);
      if (bone.Slides) track.Positions.push_back(InEngine(joint.Place));
      if (bone.Stretches) track.Scales.push_back(pose[i].Size);
      track.Rotations.push_back(InEngine(Normalize(joint.Turn)));
    }
    if (bone.Slides) KeepOneIfStill(track.Positions, GapOfPlaces);
    if (bone.Stretches) KeepOneIfStill(track.Scales, GapOfPlaces);
    KeepOneIfStill(track.Rotations, GapOfTurns);
    data.Bones.push_back(std::move(track));
  }
  return data;
}

float Cycle(float time, float length, float period, float delay) {
  // Whole turns make both ends meet: length 2.65 with period 1 gives 3.
  float turns = std::max(1.0f, std::round(length / period));
  return std::sin(2 * Pi * (turns * time / length - delay));
}

}  // namespace characters
