/*
 * Keeps a list of the active lights and blends those that reach a layer into one direction and one
 * colour for a view. Lights enter and leave the list as they are switched on and off.
 */
#include "engine/render/Light.h"

#include "engine/object/Transform.h"
#include "engine/render/Camera.h"
#include "engine/render/DrawList.h"

namespace engine {

REGISTER(Light);

namespace {

std::vector<Light*> liveLights;

}  // namespace

const std::vector<Light*>& Light::Live() { return liveLights; }
void Light::OnActivate() { liveLights.push_back(this); }
void Light::OnDeactivate() { std::erase(liveLights, this); }

void Light::ShineAloneFor(const Ref<Camera>& camera) {
  std::erase_if(_aloneFor, [&](const Ref<Camera>& known) { return !known || known == camera; });
  _aloneFor.push_back(camera);
}

bool Light::IsAloneFor(const Camera* camera) const {
  return std::ranges::any_of(_aloneFor, [&](const Ref<Camera>& own) { return own && own.Get() == camera; });
}

void detail::AddLight(View& view, int layer) {
  constexpr float dusk = 0.35f, full = 0.5f, mostGain = 0.08f;
  view.ToLight = Normalize(view.Right * -0.42f + view.Up * 0.62f - view.Forward * 0.80f);
  view.LightColor = {1, 1, 1};
  Vec3 sum;
  float strongest = -1, intensity = 0;
  // Looks at no layers: a camera's own light shuts out the others even where its mask skips this
  // layer.
  const bool hasOwn = std::ranges::any_of(liveLights, [&](Light* light) { return light->IsAloneFor(view.Camera); });
  for (const Light* light : liveLights) {
    if (!(light->CullingMask() >> layer & 1) || (hasOwn && !light->IsAloneFor(view.Camera))) continue;
    float own = std::max(light->Intensity(), 0.0f);
    sum += Vec3(light->Color().R, light->Color().G, light->Color().B) * own;
    intensity += own;
    // Of equally strong lights the first one gives the direction. Starting from -1, even an
    // intensity of 0 replaces the default light.
    if (own <= strongest) continue;
    strongest = own;
    view.ToLight = light->Transform()->Forward() * -1;
  }
  if (strongest < 0) return;
  float gain = 1 + mostGain * std::clamp(intensity - full, 0.0f, 1.0f);
  // For white light, 0.25 gives 0.35 + 0.25 * 0.65 / 0.5 = 0.675, 0.5 gives 1 and 1 gives 1.026.
  view.LightColor = Vec3(dusk, dusk, dusk) + sum * ((1 - dusk) * gain / std::max(intensity, full));
}

}  // namespace engine
