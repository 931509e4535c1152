/*
 * Turns a posture into places and turns of bones in the space of the figure. Poser fills one array
 * of joints from the hips outwards, because a bone is placed from the finished joint of its
 * parent: trunk first, then arms and legs, and the skirt last, as it reads the thighs. Hands and
 * feet are given as goals, from which elbows and knees are worked out. Hair and wand are then
 * fitted to joints that are already posed.
 */
#include "tools/characters/Posing.h"

namespace characters {

namespace {

Quat Euler(Vec3 degrees) { return Quat::FromEuler(degrees); }
Quat About(Vec3 axis, float degrees) { return Quat::AxisAngle(axis, degrees); }

class Poser {
public:
  Poser(const BodySkeleton& skeleton, const Posture& posture)
      : _skeleton(skeleton), _posture(posture), _joints(skeleton.Bones().size()) {}

  std::vector<Joint> Pose();

private:
  const Joint& ParentOf(int bone) const { return _joints[_skeleton.Bones()[bone].Parent]; }
  // Follows its parent, turned further.
  void Turn(int bone, Quat further = {});
  void PoseTrunk();
  void PoseArm(int side);
  void PoseLeg(int side);
  void PoseSkirt();
  // Bends a limb of two bones so that the third reaches the goal; the middle joint points to `towards`.
  void Reach(int upper, int lower, int end, Vec3 goal, Vec3 towards, Quat start);

  const BodySkeleton& _skeleton;
  const Posture& _posture;
  std::vector<Joint> _joints;
};

// The resting offset from the parent is carried along by the parent's turn, so the parent has to
// be posed before. `further` acts in the parent's axes.
void Poser::Turn(int bone, Quat further) {
  const Joint& parent = ParentOf(bone);
  Vec3 way = _skeleton[bone] - _skeleton[_skeleton.Bones()[bone].Parent];
  _joints[bone] = {parent.Place + parent.Turn * way, parent.Turn * further};
}

void Poser::PoseTrunk() {
  _joints[_skeleton.Hips] = {_skeleton[_skeleton.Hips] + _posture.Shift, Euler(_posture.Hips)};
  Turn(_skeleton.Spine, Euler(_posture.Spine));
  Turn(_skeleton.Chest, Euler(_posture.Chest));
  Turn(_skeleton.Neck, Euler(_posture.Neck));
  Turn(_skeleton.Head, Euler(_posture.Head));
}

// Solves the triangle of root, middle and end by the law of cosines. `along` is how far the middle
// joint lies on the straight way to the goal and `aside` how far off it: with a = b = 0.5 and a
// distance of 0.8 they are 0.4 and 0.3. The place of the upper bone must be set before; the turn
// of the end is left to the caller.
void Poser::Reach(int upper, int lower, int end, Vec3 goal, Vec3 towards, Quat start) {
  Vec3 root = _joints[upper].Place, first = _skeleton[lower] - _skeleton[upper],
       second = _skeleton[end] - _skeleton[lower];
  float a = Length(first), b = Length(second);
  // A goal too far or too near is moved along its line from the root, so that the triangle exists
  // and the limb keeps a slight bend.
  float distance = std::clamp(Distance(goal, root), std::abs(a - b) + 0.01f, (a + b) * 0.9985f);
  Vec3 way = Normalize(goal - root);
  float along = (a * a - b * b + distance * distance) / (2 * distance);
  float aside = std::sqrt(std::max(0.0f, a * a - along * along));
  Vec3 bend = Normalize(towards - way * Dot(towards, way));
  Vec3 middle = root + way * along + bend * aside;
  _joints[upper].Turn = Quat::FromTo(start * first, middle - root) * start;
  Quat carried = _joints[upper].Turn;
  _joints[lower] = {middle, Quat::FromTo(carried * second, root + way * distance - middle) * carried};
  _joints[end].Place = root + way * distance;
}

void Poser::PoseArm(int side) {
  const BodySkeleton::Limbs& limbs = _skeleton.Sides[side];
  const Joint& hips = _joints[_skeleton.Hips];
  Turn(limbs.Shoulder, Euler({0, 0, limbs.Side * _posture.Shrug[side]}));
  Turn(limbs.UpperArm);
  // The hand is given in the coordinates of the resting figure and carried along by the hips
  // alone; a bent spine does not move the goal.
  Vec3 goal = hips.Place + hips.Turn * (_posture.Hand[side] - _skeleton[_skeleton.Hips]);
  Reach(limbs.UpperArm, limbs.Forearm, limbs.Hand, goal, _posture.Elbow[side], _joints[limbs.Shoulder].Turn);
  Vec3 wrist = _posture.Wrist[side];
  _joints[limbs.Hand].Turn = _joints[limbs.Forearm].Turn * About(limbs.ArmDirection, wrist.x) *
                             About({0, 0, 1}, wrist.y * limbs.Side) * About({0, 1, 0}, wrist.z * limbs.Side);
  Turn(limbs.Holder);
  for (int finger = 0; finger < 5; finger++) {
    float bend = _posture.Fingers[side] * (finger == 0 ? 0.3f : 1);
    for (int bone : limbs.Fingers[finger]) Turn(bone, About({0, 0, 1}, -limbs.Side * bend));
  }
  Turn(limbs.Breast);
}

void Poser::PoseLeg(int side) {
  const BodySkeleton::Limbs& limbs = _skeleton.Sides[side];
  Quat out = About({0, 1, 0}, _posture.FootOut[side]);
  Turn(limbs.Thigh);
  // Unlike the hand's, this goal is used as it is, so the feet stay in place when the hips shift
  // or turn.
  Reach(limbs.Thigh, limbs.Shin, limbs.Foot, _posture.Foot[side], out * Vec3(0, 0, 1), out);
  _joints[limbs.Foot].Turn = out * Euler({_posture.FootDown[side], 0, 0});
  Turn(limbs.Stamp);
}

// Blown by the wind and pushed by the thighs.
void Poser::PoseSkirt() {
  for (int i = 0; i < 8; i++) {
    float angle = 2 * Pi * i / 8, push = 0;
    Vec3 out{std::sin(angle), 0, std::cos(angle)}, axis{out.z, 0, -out.x};
    for (const BodySkeleton::Limbs& limbs : _skeleton.Sides) {
      Vec3 thigh = _joints[limbs.Thigh].Turn * Vec3(0, -1, 0);
      // A thigh raised straight forward gives the front chain a push of 45, which makes 36 degrees
      // for its first bone and 9 for the second. Starting at 0 and taking the greater keeps a
      // thigh on the far side from pulling the cloth in.
      push = std::max(push, Dot(Vec3(thigh.x, 0, thigh.z), out) * 45);
    }
    float wind = Dot(_posture.Wind, out);
    const std::vector<int>& chain = _skeleton.Skirt[i];
    Turn(chain[0]);
    Quat upright = engine::Slerp(_joints[_skeleton.Hips].Turn, {}, 0.5f);
    // Turn has set the place; the turn is replaced by one halfway between the hips and upright.
    // This must happen before the second bone, which builds on it.
    _joints[chain[0]].Turn = upright * About(axis, -push * 0.8f - wind * 0.6f);
    Turn(chain[1], About(axis, -push * 0.2f - wind));
  }
  for (const std::vector<int>& chain : _skeleton.Ribbon) {
    for (int bone : chain) Turn(bone);
  }
}

std::vector<Joint> Poser::Pose() {
  PoseTrunk();
  for (int side = 0; side < 2; side++) {
    PoseArm(side);
    PoseLeg(side);
  }
  PoseSkirt();
  return std::move(_joints);
}

}  // namespace

std::vector<Joint> PoseBody(const BodySkeleton& skeleton, const Posture& posture) {
  return Poser(skeleton, posture).Pose();
}

std::vector<Joint> PoseHair(const HairModel& hair, const Joint& head, const Joint& chest, Vec3 wind) {
  wind *= 0.55f;
  float strength = Length(wind);
  Vec3 axis = strength > 0.01f ? Normalize(Vec3(wind.z, 0, -wind.x)) : Vec3(0, 0, 1);
  std::vector<Joint> joints(hair.Bones.Bones().size());
  Quat toHead = Inverse(head.Turn);
  for (const std::vector<int>& chain : hair.Swinging) {
    Quat before = engine::Slerp(head.Turn, chest.Turn, 0.55f);
    for (size_t i = 0; i < chain.size(); i++) {
      const Skeleton::Bone& bone = hair.Bones.Bones()[chain[i]];
      const Joint& parent = joints[bone.Parent];
      // `before` holds the turn of the previous bone, so the angles add up: with a strength of 10
      // and head and chest upright, three bones stand at 3, 13 and 28 degrees. The first would
      // have 5, but is drawn back towards the head.
      Quat turn = About(axis, strength * (0.5f + 0.5f * i)) * before;
      if (i == 0) turn = engine::Slerp(head.Turn, turn, 0.6f);
      joints[chain[i]] = {parent.Place + parent.Turn * (bone.Place - hair.Bones[bone.Parent]), toHead * turn};
      before = turn;
    }
  }
  return joints;
}

Joint PoseWand(const BodySkeleton& skeleton, const std::vector<Joint>& body, const Posture& posture) {
  const BodySkeleton::Limbs& limbs = skeleton.Sides[posture.WandHand];
  const Joint& hand = body[limbs.Hand];
  Vec3 palm = limbs.ArmDirection * 0.085f - Vec3(limbs.Side * 0.669f, 0.743f, 0) * 0.040f;
  Quat turn = Euler(posture.Wand);
  // The wand's turn comes from the posture alone, not from the hand. Its place is chosen so that
  // the point at height Grip on the wand falls into the palm.
  return {hand.Place + hand.Turn * palm - turn * Vec3(0, posture.Grip, 0), turn};
}

Joint Relative(const Joint& joint, const Joint& to) {
  Quat back = Inverse(to.Turn);
  return {back * (joint.Place - to.Place), back * joint.Turn};
}

}  // namespace characters
