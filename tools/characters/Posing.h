#pragma once
#include "tools/characters/Character.h"
#include "tools/characters/Hair.h"
#include "tools/characters/Skeleton.h"

namespace characters {

// How a bone stands in the figure.
struct Joint {
  Vec3 Place;
  Quat Turn;
};

// By bone. Hands and feet reach their goals over elbows and knees.
std::vector<Joint> PoseBody(const BodySkeleton& skeleton, const Posture& posture);
// Relative to the head, hanging down as far as the head is tilted.
std::vector<Joint> PoseHair(const HairModel& hair, const Joint& head, const Joint& chest, Vec3 wind);
// In the hand that holds it.
Joint PoseWand(const BodySkeleton& skeleton, const std::vector<Joint>& body, const Posture& posture);

// As seen from another one.
Joint Relative(const Joint& joint, const Joint& to);

}  // namespace characters
