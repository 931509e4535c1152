#pragma once
#include "tools/characters/shaping/Sculpture.h"

// Places here count from the middle of the head.
namespace characters {

inline constexpr Vec3 HeadMiddle{0, 2.575f, 0.02f};
// Of the skeleton; face and hair stand in it.
inline constexpr Vec3 HeadJoint{0, -0.445f, -0.03f};

// How far the face stands out at that place.
float FaceDepth(float x, float y);
// On the ellipsoid that hair lies on, or above it. The angles count from the front and from the horizon.
Vec3 OnHair(float azimuth, float elevation, float above = 0);
Vec3 OnHair(Vec3 direction, float above);

// Where accessories are worn. `GrassC` lies between the eyes, for glasses and tears.
enum class Anchor { BackC, BackUc, FrontC, GrassC, SideL, SideR, TopC, TopL, TopLb, TopR, TopRb, HeadC };
struct AnchorPlace {
  const char* Name;
  Vec3 Place;
};
// By anchor.
const std::vector<AnchorPlace>& Anchors();
inline const AnchorPlace& PlaceOf(Anchor anchor) { return Anchors()[static_cast<int>(anchor)]; }

// Face, ears and the side of the neck in skin, the rest of the skull in the tint of the hair.
Sculpture MakeHead();

}  // namespace characters
