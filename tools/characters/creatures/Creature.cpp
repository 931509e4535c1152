/*
 * Lays the bones that creatures have in common and turns a Bearing at one moment into a pose of
 * all joints. The Add methods record bone numbers, and Pose reads them, skipping eyes, mouth or
 * feet that were not added. AddSpine has to run before the others, which hang their bones on its
 * hips and head.
 */
#include "tools/characters/creatures/Creature.h"

namespace characters {

void Creature::AddSpine(Vec3 hips, Vec3 chest, Vec3 head) {
  Hips = Add("hips", -1, hips);
  // Slides marks bones whose place Pose shifts, Stretches those whose size it changes.
  Edit(Hips).Slides = true;
  Chest = Add("chest", Hips, chest);
  Head = Add("head", Chest, head);
}

std::vector<int> Creature::AddPair(const std::string& name, const std::vector<int>& parents, Vec3 place) {
  // A single parent serves both sides; with two, each side gets its own. The list must not be
  // empty.
  return {Add(name + "_L", parents.front(), place), Add(name + "_R", parents.back(), Scale(place, {-1, 1, 1}))};
}

void Creature::AddFace(Vec3 leftEye, Vec3 mouth) {
  AddEyes(leftEye);
  Mouth = Add("mouth", Head, mouth);
  Edit(Mouth).Stretches = true;
}

void Creature::AddEyes(Vec3 left) {
  Eyes = AddPair("eye", {Head}, left);
  Irises = AddPair("iris", Eyes, left);
  for (int eye : Eyes) Edit(eye).Stretches = true;
  for (int iris : Irises) Edit(iris).Slides = true;
}

void Creature::AddFeet(const std::string& name, Vec3 joint, Vec3 sole) {
  const std::vector<int> feet = AddPair(name, {Hips}, joint);
  for (int foot : feet) Edit(Feet.emplace_back(foot)).Slides = true;
  for (int stamp : AddPair(name + "_stamp", feet, sole)) Edit(stamp).IsFixed = true;
}

std::vector<Joint> Creature::Pose(const Bearing& bearing, const Beat& beat) const {
  Marionette pose(*this);
  const float breath = beat(2.4f);
  pose.Turn(Hips, bearing.Hips).Place +=
      bearing.Shift + Vec3(0, (0.018f + 0.2f * About.Hover * (1 - bearing.Legs / 44)) * breath, 0);
  // Without feet, the hips may sink by no more than Hover: from 0.86 to 0.56 for a Hover of 0.3.
  if (Feet.empty()) pose.Joints[Hips].Place.y = std::max(pose.Joints[Hips].Place.y, (*this)[Hips].y - About.Hover);
  pose.Turn(Chest, bearing.Chest - Vec3(1.5f * breath, 0, 0));
  pose.Turn(Head, bearing.Head + Vec3(2 * beat(2.4f, 0.15f), 0, 0));
  for (size_t side = 0; side < Eyes.size(); side++) {
    pose.Turn(Eyes[side]).Size.y = Mix(0.07f, 1.0f, bearing.Eyes);
    // Behind a shut eye the iris sinks into the head and leaves one dark line.
    Joint& iris = pose.Turn(Irises[side]);
    iris.Place -= iris.Turn * Vec3(0.05f * SignOf(side), 0, 0.09f) * std::max(0.0f, 1 - bearing.Eyes / 0.3f);
  }
  if (Mouth >= 0) pose.Turn(Mouth).Size.y = 0.55f + bearing.Jaw / 34;
  for (int foot : Feet) {
    Joint& joint = pose.Turn(foot);
    // At Airborne 0 the foot keeps its resting place however the hips move; at 1 it is carried
    // along.
    joint = {Mix((*this)[foot], joint.Place, bearing.Airborne),
             engine::Slerp({}, joint.Turn, bearing.Airborne) * Quat::FromEuler(-bearing.Legs, 0, 0)};
  }
  // The limbs come last, so that a creature can still correct the joints set above.
  PoseLimbs(pose, bearing, beat);
  return pose.Joints;
}

std::vector<const Creature*> Creatures() {
  return {&TheSiren(), &TheArachne(), &TheDrake(), &TheBit(), &TheOmnis(), &TheAwabi()};
}

}  // namespace characters
