#include "tools/characters/creatures/Creature.h"

namespace characters {

void Creature::AddSpine(Vec3 hips, Vec3 chest, Vec3 head) {
  Hips = Add("hips", -1, hips);
  Edit(Hips).Slides = true;
  Chest = Add("chest", Hips, chest);
  Head = Add("head", Chest, head);
}

std::vector<int> Creature::AddPair(const std::string& name, const std::vector<int>& parents, Vec3 place) {
  return {Add(name + "_L", parents.front(), place), Add(name + "_R", parents.back(), Scale(place, {-1, 1, 1}))};
}

void Creature::AddFace(Vec3 leftEye, Vec3 mouth) {
  Eyes = AddPair("eye", {Head}, leftEye);
  Mouth = Add("mouth", Head, mouth);
  for (int bone : {Eyes[0], Eyes[1], Mouth}) Edit(bone).Stretches = true;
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
  if (Feet.empty()) pose.Joints[Hips].Place.y = std::max(pose.Joints[Hips].Place.y, (*this)[Hips].y - About.Hover);
  pose.Turn(Chest, bearing.Chest - Vec3(1.5f * breath, 0, 0));
  pose.Turn(Head, bearing.Head + Vec3(2 * beat(2.4f, 0.15f), 0, 0));
  for (int eye : Eyes) pose.Turn(eye).Size.y = Mix(0.10f, 1.0f, bearing.Eyes);
  if (Mouth >= 0) pose.Turn(Mouth).Size.y = 0.55f + bearing.Jaw / 34;
  for (int foot : Feet) {
    Joint& joint = pose.Turn(foot);
    joint = {Mix((*this)[foot], joint.Place, bearing.Airborne),
             engine::Slerp({}, joint.Turn, bearing.Airborne) * Quat::FromEuler(-bearing.Legs, 0, 0)};
  }
  PoseLimbs(pose, bearing, beat);
  return pose.Joints;
}

std::vector<const Creature*> Creatures() {
  return {&TheSiren(), &TheArachne(), &TheDrake(), &TheBit(), &TheOmnis(), &TheAwabi()};
}

}  // namespace characters
