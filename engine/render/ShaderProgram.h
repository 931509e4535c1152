#pragma once
#include <string>
#include <vector>

#include "engine/render/Material.h"

namespace engine::detail {

// A picture whose alpha hides what is drawn: a round portrait. Nine-piece pictures keep their corners.
struct ShapedMask {
  Ref<engine::Texture> Texture;
  Vec4 X, Y;                // from the world to 0…1 in the mask's rectangle
  Vec4 Uv;                  // left, top, width, height in the texture
  Vec4 Inner{0, 0, 1, 1};   // the middle piece in the rectangle: left, bottom, right, top
  Vec4 Source{0, 0, 1, 1};  // and in the picture
  bool operator==(const ShapedMask&) const = default;
};

enum class DrawnShape { Picture, Mesh, Lines };

struct ProgramKind {
  DrawnShape Shape = DrawnShape::Picture;
  int Masks = 0;
  unsigned Switches = 0;  // a bit for each of the source's
};

struct View;

// A compiled shader.
class ShaderProgram {
public:
  ShaderProgram(const ShaderSource& source, ProgramKind kind);
  ~ShaderProgram();
  // False when it was not compiled; the log says why.
  bool IsUsable() const { return _projection >= 0; }
  bool IsOfThisSession() const;

  // Makes it the one that draws, with all that it reads.
  void Use(const Mat4& projection, const Material* material, const PropertyBlock* block, unsigned mainTexture,
           const std::vector<ShapedMask>& masks);
  // After that, for meshes. The size of a pixel is that at the mesh, in metres.
  void SetMesh(const View& view, const Mat4& toWorld, float lineWidth, float pixelSize);

private:
  struct MaskPlaces {
    int Unit, X, Y, Uv, Inner, Source;
  };
  void SetProperties(const Material& material, const PropertyBlock* block);

  unsigned _id = 0;
  int _session = 0;
  int _clock = -1;
  int _projection = -1;
  int _toWorld = -1, _lineWidth = -1, _pixelSize = -1, _light = -1, _lightColor = -1, _eye = -1, _up = -1;
  // For each property; units and offsets are those of textures.
  std::vector<ShaderValue> _kinds;
  std::vector<int> _ids, _places, _units, _offsets;
  std::vector<std::pair<int, int>> _globals;  // place and property
  std::vector<MaskPlaces> _masks;
};

void SetGlobal(int property, float value);
// Counts their changes.
int GlobalsVersion();

// Sets all up for drawing pictures. No material = as they are, texture 0 = white. False when nothing can be drawn.
bool UseMaterial(const View& view, const Ref<Material>& material, unsigned texture,
                 const std::vector<ShapedMask>& masks = {}, const PropertyBlock* block = nullptr);
void SetBlend(Blend blend);
// A white pixel for what has no texture.
unsigned WhiteTexture();

}  // namespace engine::detail
