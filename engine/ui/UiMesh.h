#pragma once
#include <cstdint>
#include <vector>

#include "engine/math/Color.h"
#include "engine/math/Vectors.h"
#include "engine/render/Texture.h"

namespace engine {

constexpr uint32_t PackColor(Color c) {
  auto byte = [](float v) { return static_cast<uint32_t>((v < 0 ? 0 : v > 1 ? 1 : v) * 255 + 0.5f); };
  return byte(c.R) | byte(c.G) << 8 | byte(c.B) << 16 | byte(c.A) << 24;
}

// Positions are local to the graphic's rectangle transform. Glyph pages hold the letter's coverage in red and that of
// its outline in green; Outline is the colour of the latter. Pictures ignore it.
struct UiVertex {
  Vec2 Position;
  Vec2 Uv;  // 0…1, from the top left of the texture
  uint32_t Color = 0xffffffff;
  uint32_t Outline = 0;
};

enum class UiMeshKind : uint8_t { Picture, Glyphs };

// What a graphic draws: triangles in paint order. Texts have six vertices a character.
class UiMesh {
public:
  struct Part {
    Ref<engine::Texture> Texture;  // none = plain colour
    UiMeshKind Kind = UiMeshKind::Picture;
    size_t First = 0;  // up to the first vertex of the next part
  };

  std::vector<UiVertex> Vertices;
  std::vector<Part> Parts;

  // What is added from now on is drawn with this texture.
  void Use(const Ref<engine::Texture>& texture, UiMeshKind kind = UiMeshKind::Picture) {
    if (!Parts.empty() && Parts.back().Texture == texture && Parts.back().Kind == kind) return;
    Parts.push_back({texture, kind, Vertices.size()});
  }
  // `uv` from the top left of the texture, 0…1; `place` from the bottom left.
  void AddQuad(engine::Rect place, engine::Rect uv, uint32_t color, uint32_t outline = 0) {
    float l = place.X, r = place.Right(), b = place.Y, t = place.Top();
    float u0 = uv.X, u1 = uv.Right(), v0 = uv.Y, v1 = uv.Top();
    UiVertex quad[4] = {{{l, t}, {u0, v0}, color, outline},
                        {{r, t}, {u1, v0}, color, outline},
                        {{r, b}, {u1, v1}, color, outline},
                        {{l, b}, {u0, v1}, color, outline}};
    for (int i : {0, 1, 2, 0, 2, 3}) Vertices.push_back(quad[i]);
  }
  void Clear() {
    Vertices.clear();
    Parts.clear();
  }
};

}  // namespace engine
