/*
 * Builds trees of bones as a flat list in which a bone is known by its index, and from it the one
 * skeleton that bodies share. Places are those of the whole figure at rest, not offsets from the
 * parent. A parent is added before its children, since Add needs its index, and the skirt comes
 * after the limbs because its ribbons read their sides.
 */
#include "tools/characters/shaping/Skeleton.h"

namespace characters {

Joint Relative(const Joint& joint, const Joint& to) {
  // Undoes the other joint's turn after taking away its place, so the result is expressed along
  // that joint's own axes. Size is left at 1.
  Quat back = Inverse(to.Turn);
  return {back * (joint.Place - to.Place), back * joint.Turn};
}

int Skeleton::Add(const std::string& name, int parent, Vec3 place) {
  _bones.push_back({name, parent, place});
  return static_cast<int>(_bones.size()) - 1;
}

std::vector<int> Skeleton::AddChain(const std::string& name, int parent, const std::vector<Vec3>& path, int count) {
  std::vector<int> chain;
  for (int i = 0; i < count; i++) {
    // Each new bone becomes the parent of the next. Dividing by `count` leaves the end of the path
    // free: two bones start at 0 and 0.5, and the last one keeps the end of the path as its End.
    // `count` must be at least 1.
    parent = Add(name + "_" + std::to_string(i + 1), parent, Along(path, static_cast<float>(i) / count));
    chain.push_back(parent);
  }
  _bones.back().End = path.back();
  return chain;
}

std::vector<int> Skeleton::AddSwingingChain(const std::string& name, int parent, const std::vector<Vec3>& path,
                                            int count) {
  std::vector<int> chain = AddChain(name, parent, path, count);
  for (int bone : chain) _bones[bone].Swings = true;
  return chain;
}

std::string Skeleton::PathOf(int bone) const {
  return (_bones[bone].Parent < 0 ? "" : PathOf(_bones[bone].Parent) + "/") + _bones[bone].Name;
}

Joint Skeleton::Following(const std::vector<Joint>& joints, int bone, Quat further) const {
  // Only for bones with a parent, whose joint must already be worked out in `joints`.
  int above = _bones[bone].Parent;
  const Joint& parent = joints[above];
  // The offset at rest is the difference of the two places, carried round by the parent's turn.
  // The bone's own Turn at rest plays no part.
  return {parent.Place + parent.Turn * (_bones[bone].Place - _bones[above].Place), parent.Turn * further};
}

BodySkeleton::BodySkeleton() {
  Hips = Add("hips", -1, {0, 1.27f, 0});
  Edit(Hips).Slides = true;
  Spine = Add("spine", Hips, {0, 1.42f, -0.01f});
  Chest = Add("chest", Spine, {0, 1.64f, -0.015f});
  Neck = Add("neck", Chest, {0, 1.99f, -0.02f});
  Head = Add("head", Neck, {0, 2.13f, -0.01f});
  for (int i = 0; i < 2; i++) {
    Sides[i].Side = i == 0 ? 1 : -1;
    // About 42 degrees below level. This and the back of the hand are unit vectors at right
    // angles, so the factors in AddArm are true lengths.
    Sides[i].ArmDirection = {Sides[i].Side * 0.743f, -0.669f, 0};
    Sides[i].BackOfHand = {Sides[i].Side * 0.669f, 0.743f, 0};
    AddArm(Sides[i], i == 0 ? "_L" : "_R");
    AddLeg(Sides[i], i == 0 ? "_L" : "_R");
  }
  AddSkirt();
}

void BodySkeleton::AddSkirt() {
  for (int i = 0; i < 8; i++) {
    // Steps of 45 degrees: 0 is the front, 2 the left and 4 the back, which is why the ribbons
    // hang on root 4.
    float angle = 2 * Pi * i / 8;
    Vec3 out{std::sin(angle), 0, std::cos(angle)}, top = Vec3(0, 1.42f, 0) + out * 0.18f;
    std::string name = "skirt_" + std::to_string(i + 1);
    SkirtRoots[i] = Add(name, Hips, top);
    // The first swinging bone starts at the same place as its root, so motions can turn the root
    // while the chain below swings by itself.
    Skirt[i] = AddSwingingChain(name, SkirtRoots[i], {top, Vec3(0, 0.90f, 0) + out * 0.46f}, 2);
  }
  for (int i = 0; i < 2; i++) {
    float side = Sides[i].Side;
    std::vector<Vec3> path{{side * 0.03f, 1.45f, -0.19f}, {side * 0.10f, 0.98f, -0.42f}};
    Ribbon[i] = AddSwingingChain(i == 0 ? "ribbon_L" : "ribbon_R", SkirtRoots[4], path, 2);  // they lie on the skirt
  }
}

void BodySkeleton::AddArm(Limbs& limbs, const std::string& suffix) {
  Vec3 start{limbs.Side * 0.205f, 1.925f, -0.015f}, along = limbs.ArmDirection;
  limbs.Shoulder = Add("shoulder" + suffix, Chest, {limbs.Side * 0.07f, 1.93f, -0.015f});
  limbs.UpperArm = Add("upper_arm" + suffix, limbs.Shoulder, start);
  limbs.Forearm = Add("forearm" + suffix, limbs.UpperArm, start + along * 0.35f);
  limbs.Hand = Add("hand" + suffix, limbs.Forearm, start + along * 0.66f);
  limbs.Holder = Add("weapon" + suffix, limbs.Hand, start + along * 0.745f);
  Edit(limbs.Holder).Slides = true;
  for (int i = 0; i < 5; i++) AddFinger(limbs, i, FingerNames[i] + suffix);
  limbs.Breast = Add("breast" + suffix, Chest, {limbs.Side * 0.09f, 1.74f, 0.11f});
  Edit(limbs.Breast).IsFixed = true;
}

// One pose serves both hands. So x runs along a left finger and y out of its back, and the axes of a right one are
// all three the opposite of their mirror image.
void BodySkeleton::AddFinger(Limbs& limbs, int finger, const std::string& name) {
  const Vec3 wrist = (*this)[limbs.Hand], along = limbs.ArmDirection, front{0, 0, 1};
  // From 1.5 for the index finger to -1.5 for the little one, so they spread evenly to the front
  // and back of the middle of the hand. The thumb gets its own root and way below.
  const float aside = 2.5f - finger;
  Vec3 root = wrist + along * 0.085f + front * (aside * 0.0235f);
  Vec3 way = Normalize(along + front * (aside * 0.11f)) * (finger == 1 || finger == 4 ? 0.066f : 0.076f);
  if (finger == 0) {
    root = wrist + along * 0.018f + front * 0.032f;
    way = Normalize(along * 0.7f + front * 0.62f - limbs.BackOfHand * 0.25f) * 0.078f;
  }
  // For a finger straight along the arm, z comes out as the front on the left and as the back on
  // the right.
  const Vec3 x = Normalize(way) * limbs.Side, z = Normalize(Cross(x, limbs.BackOfHand * limbs.Side));
  const int base = Add(name, limbs.Hand, root);
  limbs.Fingers[finger] = AddChain(name, base, {root, root + way}, 3);
  // Relies on Add numbering bones without gaps: the base and its three chain bones follow each
  // other, so nothing else may be added in between.
  for (int bone = base; bone <= limbs.Fingers[finger].back(); bone++) {
    Edit(bone).Turn = Quat::LookRotation(z, Cross(z, x));
    Edit(bone).IsFixed = true;
  }
}

void BodySkeleton::AddLeg(Limbs& limbs, const std::string& suffix) {
  limbs.Thigh = Add("thigh" + suffix, Hips, {limbs.Side * 0.105f, 1.20f, 0});
  limbs.Shin = Add("shin" + suffix, limbs.Thigh, {limbs.Side * 0.112f, 0.66f, 0.012f});
  limbs.Foot = Add("foot" + suffix, limbs.Shin, {limbs.Side * 0.116f, 0.13f, -0.012f});
  limbs.Stamp = Add("foot_stamp" + suffix, limbs.Foot, {limbs.Side * 0.116f, 0, 0.02f});
  Edit(limbs.Stamp).IsFixed = true;
}

const BodySkeleton& SkeletonOfBodies() {
  // Built at the first call and shared from then on, so callers must not change it.
  static const BodySkeleton skeleton;
  return skeleton;
}

}  // namespace characters
