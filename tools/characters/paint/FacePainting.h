#pragma once
#include "tools/characters/cast/Person.h"
#include "tools/characters/paint/Canvas.h"

namespace characters {

// In a fight a star lights up in her eyes, and in a burst they turn gold. The ex look is drowsy and bewitched.
enum class Look { Normal, Fight, Burst, Ex };
inline constexpr Vec3 BewitchedSkin{0.88f, 0.88f, 1};  // times her own

// What the meshes of a face read; see FacePicture.
content::Picture PaintFace(const Person& person, Look look);
content::Picture PaintFaceMask();

// 0 squeezed shut, 1 dizzy spirals, 2 happy dots.
inline constexpr int ComicEyeCount = 3;
content::Picture PaintComicEyes(int index);
// Four frames of a loop, row by row from the top left.
content::Picture PaintTears();

}  // namespace characters
