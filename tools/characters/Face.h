#pragma once
#include <string>
#include <vector>

#include "engine/render/MeshFile.h"
#include "tools/characters/Character.h"

namespace characters {

// Where the face's picture has what.
struct FacePicture {
  static constexpr int Size = 256;
  struct Area {
    int X, Y, Width, Height;
    // 0…1 from its top left.
    Vec2 At(float across, float down) const;
  };
  static constexpr Area Iris{0, 0, 160, 160}, Mouth{160, 0, 96, 64}, Blush{160, 64, 64, 64}, White{160, 128, 32, 32};
  static constexpr Area Lash{0, 168, 8, 8}, LowLash{16, 168, 8, 8}, Lip{32, 168, 8, 8}, Crease{48, 168, 8, 8},
      Nose{64, 168, 8, 8}, Brow{80, 168, 8, 8}, Light{96, 168, 8, 8}, Mark{112, 168, 8, 8};
};

// One of the drawn meshes. Its places count from its pivot, and that from the middle of the head.
struct FaceMesh {
  std::string Name;  // of the object that carries it
  std::vector<std::string> Materials;
  Vec3 Pivot;
  engine::MeshData Mesh;
  std::vector<float> Shapes{};  // weights at rest, 0…100
};

std::vector<FaceMesh> MakeFace(const Character& character);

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
