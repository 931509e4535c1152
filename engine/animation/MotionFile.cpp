/*
 * Turns motions into bytes and back. Writer and reader go through the same fields in the same
 * order, so a change to one needs the same change in the other. Values are checked only once all
 * bytes are read.
 */
#include "engine/animation/MotionFile.h"

#include <algorithm>
#include <cmath>

#include "engine/files/BinaryFile.h"

namespace engine {

namespace {

constexpr detail::BinaryFormat Format{"motion", "MOVE", 1};

// One sum tests all three: a NaN or infinity in any component makes the product non-finite, as do
// finite ones too large to square.
bool IsFinite(Vec3 v) { return std::isfinite(Dot(v, v)); }
bool IsRotation(Quat q) { return std::abs(Dot(q, q) - 1) < 0.01f; }

void Check(const MotionData& motion) {
  if (!std::isfinite(motion.Length) || motion.Length < 0) throw ParseError("a motion without a length");
  // The byte from the file can be anything up to 255; Holds is 2, so 3 and above are refused.
  if (motion.End > MotionData::Ending::Holds) throw ParseError("an unknown ending");
  for (const MotionBone& bone : motion.Bones) {
    if (!std::ranges::all_of(bone.Positions, IsFinite) || !std::ranges::all_of(bone.Scales, IsFinite) ||
        !std::ranges::all_of(bone.Rotations, IsRotation)) {
      throw ParseError("a bone that stands nowhere");
    }
  }
}

}  // namespace

std::string WriteMotion(const MotionData& motion) {
  detail::BinaryWriter writer(Format);
  writer.Value(motion.Length);
  writer.Value(motion.End);
  writer.Count(motion.Bones.size());
  for (const MotionBone& bone : motion.Bones) {
    writer.Text(bone.Path);
    writer.List(bone.Positions);
    writer.List(bone.Rotations);
    writer.List(bone.Scales);
  }
  return writer.Take();
}

MotionData ReadMotion(std::string_view bytes) {
  detail::BinaryReader reader(Format, bytes);
  MotionData motion;
  motion.Length = reader.Value<float>();
  motion.End = reader.Value<MotionData::Ending>();
  motion.Bones.resize(reader.Count(4 * sizeof(uint32_t)));
  for (MotionBone& bone : motion.Bones) {
    bone.Path = reader.Text();
    reader.List(bone.Positions);
    reader.List(bone.Rotations);
    reader.List(bone.Scales);
  }
  reader.End();
  Check(motion);
  return motion;
}

}  // namespace engine
