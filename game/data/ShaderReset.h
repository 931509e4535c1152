#pragma once
#include "engine/render/Renderer.h"

// Gives what came with a bundle the game's own shaders, found by the names of those it has. What is missing is skipped.
namespace ShaderReset {

// Of all that the scene object holds; other objects stay as they are.
void ResetShader(const engine::Ref<engine::Object>& target);
void ResetParticleSystemShader(const engine::Ref<engine::SceneObject>& object);
void ResetImageShader(const engine::Ref<engine::Image>& image);
void ResetMaterials(const engine::Ref<engine::Renderer>& renderer);
// T = the kind of renderer.
template <class T>
void ResetRendererShader(const engine::Ref<engine::SceneObject>& object) {
  if (object) ResetMaterials(object->Get<T>());
}
// Only for objects whose name says that they are skeletons.
void ResetSpineSkeletonShader(const engine::Ref<engine::SceneObject>& object);
void ResetSpineShaderInTutorial(const engine::Ref<engine::Object>& target);

}  // namespace ShaderReset
