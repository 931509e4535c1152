#pragma once
#include "tools/characters/Sculpture.h"

// Places here count from the middle of the head.
namespace characters {

inline constexpr Vec3 HeadMiddle{0, 2.575f, 0.02f};

// How far the face stands out at that place.
float FaceDepth(float x, float y);
// On the ellipsoid that hair lies on, or above it. The angles count from the front and from the horizon.
Vec3 OnHair(float azimuth, float elevation, float above = 0);
Vec3 OnHair(Vec3 direction, float above);

// The face and neck side in skin, the rest of the skull in the colour of the hair.
void MakeHead(Sculpture& skin, Sculpture& skull);

}  // namespace characters
