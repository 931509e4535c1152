/*
 * Keeps the live effects in the order in which they are applied and offers them the drawing they
 * share. The list holds bare pointers, so an effect has to leave it before it ends.
 */
#include "engine/render/PostEffect.h"

#include "engine/render/QuadBuffer.h"
#include "engine/render/ShaderProgram.h"
#include "engine/ui/UiMesh.h"

namespace engine::detail {

namespace {

std::vector<PostEffect*> effects;

}  // namespace

// Light spreaders go to the front, the latest first; the others queue at the end. A and C
// spreading, B and D not, entered alphabetically, give C, A, B, D.
void PostEffect::EnterEffects(bool spreadsLight) {
  effects.insert(spreadsLight ? effects.begin() : effects.end(), this);
}
void PostEffect::LeaveEffects() { std::erase(effects, this); }

std::vector<PostEffect*> EffectsOf(const Camera& camera) {
  std::vector<PostEffect*> found;
  for (PostEffect* effect : effects) {
    if (effect->Treated() == &camera) found.push_back(effect);
  }
  return found;
}

void FillViewport(const Ref<Material>& material, unsigned texture, Color color, Rect part) {
  static QuadBuffer quad;
  QuadVertex* to = quad.Write(VerticesOfQuad);
  for (Vec2 corner : {Vec2{0, 1}, {1, 1}, {1, 0}, {0, 1}, {1, 0}, {0, 0}}) {
    // These span the viewport from 0 to 65535 whatever part of the texture is shown.
    auto share = [](float side) { return static_cast<uint16_t>(side * 65535); };
    *to++ = {Vec3(corner * 2 - Vec2(1, 1)),
             part.Min() + Scale(corner, part.Size()),
             PackColor(color),
             {share(corner.x), share(corner.y)}};
  }
  quad.Finish();
  if (UseMaterial(View(), material, texture)) quad.Draw(0, VerticesOfQuad);
}

// A kept texture still holds its old picture, so callers must draw over it.
void MakeFit(Ref<RenderTexture>& texture, int width, int height) {
  width = std::max(width, 1);
  height = std::max(height, 1);
  if (!texture || texture->Width() != width || texture->Height() != height) texture = RenderTexture::New(width, height);
}

}  // namespace engine::detail
