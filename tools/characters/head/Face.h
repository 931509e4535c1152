#pragma once
#include <string>
#include <vector>

#include "engine/render/MeshFile.h"
#include "tools/characters/cast/Person.h"
#include "tools/characters/paint/Canvas.h"

namespace characters {

// Where the face's picture has what.
struct FacePicture {
  static constexpr int Size = 256;
  static constexpr Area Iris{0, 0, 160, 160}, Mouth{160, 0, 96, 64}, Blush{160, 64, 64, 64}, White{160, 128, 32, 32};
  static constexpr Area Lash{0, 168, 8, 8}, LowLash{16, 168, 8, 8}, Lip{32, 168, 8, 8}, Crease{48, 168, 8, 8},
      Nose{64, 168, 8, 8}, Brow{80, 168, 8, 8}, Light{96, 168, 8, 8}, Mark{112, 168, 8, 8}, Skull{128, 168, 8, 8};
  static constexpr Area Skin{0, 192, 8, 64};  // from the crown to the chin

  // 0…1 from the top left of the area.
  static Vec2 At(const Area& area, float across, float down);
};

// One of the drawn meshes. Its places count from the middle of the head.
struct FaceMesh {
  std::string Name;  // of the object that carries it
  engine::MeshData Mesh;
};

// Index 0 is the left side.
struct Face {
  FaceMesh Rouge;
  FaceMesh Eyes;  // two parts: the whites and the lines
  FaceMesh Irises[2], Lights[2];
  FaceMesh Mouth;  // with the nose and all marks
  FaceMesh Brows;

  // In the order in which they cover each other.
};

Face MakeFace(const Person& person);
// An iris turns about this point behind the face, so that it slides over the eye.
Vec3 PivotOfEye(int side);

// What the picture of comic eyes covers of the face, and one frame of the tears of the left cheek.
struct FacePatch {
  Vec2 TopLeft, Size;
  Vec2 At(Vec2 share) const { return TopLeft + Scale(share, {Size.x, -Size.y}); }
};
inline constexpr FacePatch ComicPatch{{-0.37f, 0.055f}, {0.74f, 0.37f}}, TearsPatch{{0.13f, -0.19f}, {0.22f, 0.22f}};
inline constexpr Vec2 EyeMiddle{0.202f, -0.130f};  // of the left one

// Shown in place of the eyes, the irises and their lights.
FaceMesh MakeComicEyes();
// Reads the quarter of its picture at the origin; an offset of a half shows the other frames.
FaceMesh MakeTears();

}  // namespace characters
