#include "engine/render/Light.h"

namespace engine {

REGISTER(Light);

namespace {

std::vector<Light*> liveLights;

}  // namespace

const std::vector<Light*>& Light::Live() { return liveLights; }
void Light::OnActivate() { liveLights.push_back(this); }
void Light::OnDeactivate() { std::erase(liveLights, this); }

}  // namespace engine
