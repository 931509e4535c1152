/*
 * Looks up shaders by name with FindShader and sets them on the materials of a scene object's
 * particles, images and renderers. ResetShader goes through all three kinds, and its helpers can
 * be called alone for one of them. They all end in SetShader, which leaves a material as it is
 * when no shader of that name is found. Spine skeletons are the exception to the lookup by a
 * material's own shader name: they get one fixed shader.
 */
#include "game/data/ShaderReset.h"

#include "engine/render/Particles.h"
#include "engine/ui/Image.h"
#include "game/boot/TutorialManager.h"
#include "game/framework/Common.h"

namespace ShaderReset {

namespace {

constexpr const char* SkeletonName = "spine_symbol_";
constexpr const char* SkeletonShader = "Spine/Skeleton";

void SetShader(const engine::Ref<engine::Material>& material, const std::string& name) {
  engine::Ref<engine::Shader> shader = engine::FindShader(name);
  if (material && shader) material->SetShader(shader);
}

// The name of the present shader is the key, so a material without a shader has nothing to look up
// and is skipped.
void Reset(const engine::Ref<engine::Material>& material) {
  if (material && material->Shader()) SetShader(material, material->Shader()->Source().Name);
}

}  // namespace

void ResetShader(const engine::Ref<engine::Object>& target) {
  // A target that is no scene object, such as a lone material, gives an empty reference and ends
  // here.
  engine::Ref<engine::SceneObject> object = engine::As<engine::SceneObject>(target);
  if (!object) return;
  ResetParticleSystemShader(object);
  for (auto& image : object->GetBelow<engine::Image>(true)) ResetImageShader(image);
  for (auto& renderer : object->GetBelow<engine::Renderer>(true)) ResetMaterials(renderer);
}

void ResetParticleSystemShader(const engine::Ref<engine::SceneObject>& object) {
  if (!object) return;
  for (auto& particles : object->GetBelow<engine::Particles>()) ResetMaterials(particles);
}

void ResetImageShader(const engine::Ref<engine::Image>& image) {
  if (image) Reset(image->Material());
}

void ResetMaterials(const engine::Ref<engine::Renderer>& renderer) {
  if (!renderer) return;
  // The list may have empty entries, which Reset passes over.
  for (auto& material : renderer->SharedMaterials()) Reset(material);
}

void ResetSpineSkeletonShader(const engine::Ref<engine::SceneObject>& object) {
  // The text may stand anywhere in the name, so "left_spine_symbol_3" counts as well.
  if (!object || object->Name().find(SkeletonName) == std::string::npos) return;
  for (auto& renderer : object->GetBelow<engine::Renderer>(true)) {
    if (renderer->SharedMaterials().empty()) return;
    for (auto& material : renderer->SharedMaterials()) SetShader(material, SkeletonShader);
  }
}

void ResetSpineShaderInTutorial(const engine::Ref<engine::Object>& target) {
  if (Common::Tutorial().InProgress) ResetSpineSkeletonShader(engine::As<engine::SceneObject>(target));
}

}  // namespace ShaderReset
