#pragma once
#include "tools/characters/shaping/Shaping.h"

namespace characters {

// Reached by hands and feet; angles in degrees. Index 0 is the left side. Fingers are posed by the game.
struct Posture {
  Vec3 Shift, Hips, Spine, Chest, Neck, Head;
  Vec3 Hand[2] = {{0.50f, 1.20f, 0.08f}, {-0.50f, 1.20f, 0.08f}};
  Vec3 Elbow[2] = {{0.6f, 0.1f, -0.8f}, {-0.6f, 0.1f, -0.8f}};  // where they point
  Vec3 Wrist[2];
  float Shrug[2] = {0, 0};
  Vec3 Foot[2] = {{0.13f, 0.13f, 0}, {-0.13f, 0.13f, 0}};
  float FootOut[2] = {14, -14}, FootDown[2] = {0, 0};
  Vec3 Wind;          // blows the skirt, degrees
  Vec3 Wand;          // how it leans; the right hand holds it
  float Grip = 0;     // along the rod
  float Roll = 0;     // of the wand about its rod
  float Holding = 1;  // 0: the right hand is empty and does not turn to the rod
  float Spin = 0;     // of the whole figure
  float Flare = 0;    // lifts the skirt all around
};

// Hands go around the body, not through it: their x is the distance from its axis, their z the angle from their side.
inline Posture Straightened(Posture posture) {
  for (int i = 0; i < 2; i++) {
    Vec3& hand = posture.Hand[i];
    hand = {std::hypot(hand.x, hand.z), hand.y, std::atan2(hand.z, i == 0 ? hand.x : -hand.x)};
  }
  return posture;
}
inline Posture Unstraightened(Posture posture) {
  for (int i = 0; i < 2; i++) {
    Vec3& hand = posture.Hand[i];
    const float besideShoulder = Smooth(0.5f, 0.2f, std::abs(hand.y - 1.85f)) * Smooth(1, 0.3f, std::abs(hand.z));
    hand.x = Mix(hand.x, std::max(hand.x, 0.6f), besideShoulder);  // where an arm has no room to fold
    hand = {(i == 0 ? hand.x : -hand.x) * std::cos(hand.z), hand.y, hand.x * std::sin(hand.z)};
  }
  return posture;
}

// What an empty hand does; given for the left one.
struct Arm {
  Vec3 Hand, Elbow, Wrist;
  float Shrug = 0;
};

namespace arms {
inline constexpr Arm Hanging{{0.50f, 1.27f, 0.12f}, {0.6f, 0.1f, -0.8f}, {0, 16, 0}};
inline constexpr Arm Flared{{0.60f, 1.38f, 0.10f}, {0.4f, -0.1f, -0.9f}, {0, 36, 0}};
inline constexpr Arm Spread{{0.77f, 1.66f, 0.12f}, {0.2f, -1, -0.4f}, {0, 26, 0}};
inline constexpr Arm OnHip{{0.29f, 1.47f, 0.06f}, {1, 0.2f, -0.3f}, {0, -30, 0}};
inline constexpr Arm AtHeart{{0.11f, 1.76f, 0.29f}, {0.8f, -0.5f, 0}, {0, 10, 0}};
inline constexpr Arm Folded{{0.10f, 1.46f, 0.33f}, {0.9f, -0.3f, -0.2f}, {}};
inline constexpr Arm Behind{{0.17f, 1.44f, -0.27f}, {1, 0.5f, -1}, {}};
inline constexpr Arm AtChin{{0.17f, 1.95f, 0.37f}, {0.5f, -1, 0.2f}, {-30, 0, 0}, 4};
inline constexpr Arm AtCheek{{0.36f, 2.00f, 0.30f}, {0.4f, -1, 0.2f}, {-20, 14, 0}, 5};
inline constexpr Arm Eager{{0.30f, 1.80f, 0.36f}, {0.5f, -1, -0.2f}, {}, 3};
inline constexpr Arm Carrying{{0.31f, 1.60f, 0.42f}, {0.7f, -0.8f, -0.3f}, {-40, 0, 0}};
inline constexpr Arm Offering{{0.62f, 1.68f, 0.36f}, {0.4f, -1, -0.3f}, {-120, -10, 0}};
inline constexpr Arm Greeting{{0.56f, 2.20f, 0.24f}, {0.7f, -0.8f, 0}, {-25, 14, 0}, 10};
inline constexpr Arm Raised{{0.64f, 2.34f, 0.18f}, {0.8f, -0.5f, -0.2f}, {-20, 0, 0}, 15};
}  // namespace arms

inline Arm Moved(Arm arm, Vec3 way) {
  arm.Hand += way;
  return arm;
}

// With nothing in her hands.
inline Posture WithArms(Posture posture, const Arm& left, const Arm& right) {
  for (int i = 0; i < 2; i++) {
    const Arm& arm = i == 0 ? left : right;
    const float side = i == 0 ? 1 : -1;
    posture.Hand[i] = Scale(arm.Hand, {side, 1, 1});
    posture.Elbow[i] = Scale(arm.Elbow, {side, 1, 1});
    posture.Wrist[i] = Scale(arm.Wrist, {side, 1, 1});
    posture.Shrug[i] = arm.Shrug;
  }
  posture.Wand = {0, 0, 14};
  posture.Grip = posture.Roll = posture.Holding = 0;
  return posture;
}

}  // namespace characters
