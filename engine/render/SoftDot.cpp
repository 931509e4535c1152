/*
 * Makes a small white dot when an effect first needs it and again whenever the graphics session
 * has changed, as ids belong to one session.
 */
#include "engine/render/SoftDot.h"

#include "engine/render/Graphics.h"
#include "engine/render/Material.h"
#include "engine/render/Texture.h"

namespace engine::detail {

namespace {

Ref<Texture> MakeDot() {
  constexpr int edge = 64;
  std::vector<uint8_t> pixels(edge * edge * 4, 255);
  for (int i = 0; i < edge * edge; i++) {
    Vec2 place{(i % edge + 0.5f) * 2 / edge - 1, (i / edge + 0.5f) * 2 / edge - 1};
    // Half way to the edge the height is 0.75, so alpha becomes 0.5625 × 255, stored as 143.
    float height = std::max(0.0f, 1 - Dot(place, place));
    pixels[i * 4 + 3] = static_cast<uint8_t>(height * height * 255 + 0.5f);
  }
  return Texture::New(edge, edge, std::move(pixels));
}

}  // namespace

unsigned SoftDotFor(const Ref<Material>& material) {
  static Ref<Texture> dot;
  static int madeIn = -1;
  if (material && material->MainTexture()) return 0;
  if (std::exchange(madeIn, Graphics::Session()) != Graphics::Session()) dot = MakeDot();
  return dot->GraphicsId();
}

}  // namespace engine::detail
