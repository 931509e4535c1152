/*
 * Turns a posture into a place and a turn for each bone, working outward from the hips. The
 * results gather in one vector, indexed by bone, which later steps read: limbs start from the
 * trunk, what a hand holds from the hand, and the skirt from the thighs. Hands aim at points
 * carried by the hips, feet at points of the room. The spin of the whole figure comes last, so the
 * steps before it may take +z as the front.
 */
#include "tools/characters/motion/Posing.h"

namespace characters {

namespace {

constexpr int WandSide = 1;

Quat Euler(Vec3 degrees) { return Quat::FromEuler(degrees); }
Quat About(Vec3 axis, float degrees) { return Quat::AxisAngle(axis, degrees); }

class Poser {
public:
  Poser(const BodySkeleton& skeleton, const Posture& posture)
      : _skeleton(skeleton), _posture(posture), _joints(skeleton.Bones().size()) {}

  std::vector<Joint> Pose();

private:
  void Turn(int bone, Quat further = {}) { _joints[bone] = _skeleton.Following(_joints, bone, further); }
  void PoseTrunk();
  void PoseArm(int side);
  Vec3 PalmOf(const BodySkeleton::Limbs& limbs) const;
  void HoldWand();
  void PoseLeg(int side);
  void PoseSkirt();
  // Bends a limb of two bones so that the third reaches the goal; the middle joint points to `towards`.
  void Reach(int upper, int lower, int end, Vec3 goal, Vec3 towards, Quat start);

  const BodySkeleton& _skeleton;
  const Posture& _posture;
  std::vector<Joint> _joints;
};

void Poser::PoseTrunk() {
  _joints[_skeleton.Hips] = {_skeleton[_skeleton.Hips] + _posture.Shift, Euler(_posture.Hips)};
  Turn(_skeleton.Spine, Euler(_posture.Spine));
  Turn(_skeleton.Chest, Euler(_posture.Chest));
  Turn(_skeleton.Neck, Euler(_posture.Neck));
  Turn(_skeleton.Head, Euler(_posture.Head));
}

// The law of cosines gives how far along the way the middle joint lies, and how far aside. With
// bones of 3 and 4 and a goal at 5, along is (9 - 16 + 25) / 10 = 1.8 and aside is 2.4. Of the end
// only the place is set; its turn is left to the caller.
void Poser::Reach(int upper, int lower, int end, Vec3 goal, Vec3 towards, Quat start) {
  Vec3 root = _joints[upper].Place, first = _skeleton[lower] - _skeleton[upper],
       second = _skeleton[end] - _skeleton[lower];
  float a = Length(first), b = Length(second);
  // A goal out of reach is approached, not met: the limb stops just short of straight, or of
  // folded flat, which also keeps the division below off zero.
  float distance = std::clamp(Distance(goal, root), std::abs(a - b) + 0.01f, (a + b) * 0.9985f);
  Vec3 way = Normalize(goal - root);
  float along = (a * a - b * b + distance * distance) / (2 * distance);
  float aside = std::sqrt(std::max(0.0f, a * a - along * along));
  Vec3 bend = Normalize(towards - way * Dot(towards, way));
  Vec3 middle = root + way * along + bend * aside;
  // The shortest turn from start, so the twist about the bone comes from start and not from the
  // goal.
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
  Vec3 goal = hips.Place + hips.Turn * (_posture.Hand[side] - _skeleton[_skeleton.Hips]);
  // An elbow cannot point where the hand goes, and would flip as the hand passes there: it gives way to the back.
  Vec3 elbow = Normalize(_posture.Elbow[side]);
  elbow += Vec3(0, -0.3f, -1) * Smooth(0.4f, 1, Dot(elbow, Normalize(goal - _joints[limbs.UpperArm].Place)));
  Reach(limbs.UpperArm, limbs.Forearm, limbs.Hand, goal, elbow, _joints[limbs.Shoulder].Turn);
  Vec3 wrist = _posture.Wrist[side];
  _joints[limbs.Hand].Turn = _joints[limbs.Forearm].Turn * About(limbs.ArmDirection, wrist.x) *
                             About({0, 0, 1}, wrist.y * limbs.Side) * About({0, 1, 0}, wrist.z * limbs.Side);
  if (side == WandSide) return HoldWand();
  // What the other hand holds stays upright, be it a cup.
  _joints[limbs.Holder] = {PalmOf(limbs), Euler({0, _posture.Hips.y, 0})};
}

Vec3 Poser::PalmOf(const BodySkeleton::Limbs& limbs) const {
  const Joint& hand = _joints[limbs.Hand];
  return hand.Place + hand.Turn * (limbs.ArmDirection * 0.080f - limbs.BackOfHand * 0.034f);
}

// The hand rolls until the thumb points along the rod, which lies in its palm.
void Poser::HoldWand() {
  const BodySkeleton::Limbs& limbs = _skeleton.Sides[WandSide];
  Joint& hand = _joints[limbs.Hand];
  // The roll is applied first, about the rod itself, so it does not change where the rod points.
  Quat turn = Euler(_posture.Wand) * About({0, 1, 0}, _posture.Roll);
  Vec3 rod = turn * Vec3(0, 1, 0), arm = hand.Turn * limbs.ArmDirection, thumb = hand.Turn * Vec3(0, 0, 1);
  // By the sine of the way, so that it never flips over where the rod points against the thumb.
  hand.Turn = About(arm, 65 * _posture.Holding * Dot(Cross(thumb, rod), arm)) * hand.Turn;
  thumb = hand.Turn * Vec3(0, 0, 1);
  Vec3 bend = Cross(thumb, rod);
  hand.Turn = About(bend, 35 * _posture.Holding * Length(bend)) * hand.Turn;  // the wrist gives a little
  // After the hand has turned, since the palm moves with it. The palm comes to lie Grip along the
  // rod from the holder's place.
  _joints[limbs.Holder] = {PalmOf(limbs) - rod * _posture.Grip, turn};
}

void Poser::PoseLeg(int side) {
  const BodySkeleton::Limbs& limbs = _skeleton.Sides[side];
  Quat out = About({0, 1, 0}, _posture.FootOut[side]);
  Turn(limbs.Thigh);
  Reach(limbs.Thigh, limbs.Shin, limbs.Foot, _posture.Foot[side], out * Vec3(0, 0, 1), out);
  // Taken from the room and not from the shin, so a foot keeps its pitch however the knee bends.
  _joints[limbs.Foot].Turn = out * Euler({_posture.FootDown[side], 0, 0});
  Turn(limbs.Stamp);
}

void Poser::PoseSkirt() {
  constexpr float length = 0.88f, atRest = 28;  // of the longest, and degrees from straight down
  Quat upright = engine::Slerp(_joints[_skeleton.Hips].Turn, Euler({0, _posture.Hips.y, 0}), 0.6f);
  for (int i = 0; i < 8; i++) {
    float angle = 2 * Pi * i / 8, lift = 0;
    Vec3 out{std::sin(angle), 0, std::cos(angle)}, axis{out.z, 0, -out.x};
    for (const BodySkeleton::Limbs& limbs : _skeleton.Sides) {
      Vec3 thigh = Inverse(upright) * _joints[limbs.Thigh].Turn * Vec3(0, -1, 0);
      // The lower bound of 0.3 keeps the angle below about 74 degrees, even for a level thigh.
      float raised = std::atan2(Dot(thigh, out), std::max(-thigh.y, 0.3f)) * engine::RadiansToDegrees;
      // A thigh raised 20 degrees lifts the cloth by 6, one raised 70 by 40.6. One that swings
      // away from this side counts as nothing.
      lift = std::max(lift, raised * Mix(0.30f, 0.58f, Smooth(20, 70, raised)));
    }
    int root = _skeleton.SkirtRoots[i];
    Turn(root);
    // How far out a panel must lean to clear the floor: a root at 0.44 gives acos(0.5), 60
    // degrees, and so a lift of at least 32.
    float onFloor = std::acos(std::clamp(_joints[root].Place.y / length, 0.0f, 1.0f)) * engine::RadiansToDegrees;
    lift = std::max(lift + Dot(_posture.Wind, out) + _posture.Flare, onFloor - atRest);
    _joints[root].Turn = upright * About(axis, -lift);
  }
}

std::vector<Joint> Poser::Pose() {
  PoseTrunk();
  for (int side = 0; side < 2; side++) {
    PoseArm(side);
    PoseLeg(side);
  }
  PoseSkirt();
  Quat spin = About({0, 1, 0}, _posture.Spin);
  for (Joint& joint : _joints) joint = {spin * joint.Place, spin * joint.Turn};
  return std::move(_joints);
}

}  // namespace

std::vector<Joint> PoseBody(const Posture& posture) { return Poser(SkeletonOfBodies(), posture).Pose(); }

}  // namespace characters
