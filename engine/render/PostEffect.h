#pragma once
#include "engine/render/DrawList.h"
#include "engine/render/Material.h"
#include "engine/render/RenderTexture.h"

namespace engine::detail {

// Changes the picture of a camera once it has been drawn.
class PostEffect {
public:
  // Whose picture it changes; none while it would change nothing.
  virtual const engine::Camera* Treated() const = 0;
  virtual void Prepare(Look& look) const = 0;
  // The camera's part of the target is the viewport, before and after.
  virtual void Apply(RenderTexture& target) = 0;

protected:
  ~PostEffect() = default;
  // While the component is live. Those that spread light come before those that colour the whole.
  void EnterEffects(bool spreadsLight);
  void LeaveEffects();
};

// In the order in which they are applied.
std::vector<PostEffect*> EffectsOf(const engine::Camera& camera);

// Draws the texture, or a part of it, over the whole viewport. The colour counts as multiplied by its alpha. No
// material = as it is, texture 0 = white.
void FillViewport(const Ref<Material>& material, unsigned texture, Color color = Color::White(),
                  Rect part = {0, 0, 1, 1});
// The same texture again as long as the size stays.
void MakeFit(Ref<RenderTexture>& texture, int width, int height);

}  // namespace engine::detail
