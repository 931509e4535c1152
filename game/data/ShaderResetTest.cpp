/*
 * Checks that resetting keeps a material's shader and its values, and that empty or unsuitable
 * targets do no harm.
 */
#include "game/data/ShaderReset.h"

#include <gtest/gtest.h>

#include "engine/engine.h"
#include "engine/render/WorldSprite.h"
#include "engine/ui/Image.h"

namespace {

using engine::Ref;

TEST(ShaderResetTest, LeavesTheLookAndSkipsWhatIsMissing) {
  engine::App::Start({.ManualClock = true});
  Ref<engine::SceneObject> object = engine::SceneObject::NewRect("moon");
  Ref<engine::Material> material = engine::Material::New(engine::FindShader("Corvane/Ui/Whiteout"));
  material->SetFloat("_Whiteout", 0.5f);
  object->Add<engine::Image>().SetMaterial(material);
  // The empty first entry must not keep the loop from reaching the material behind it.
  object->Add<engine::WorldSprite>().SetSharedMaterials({{}, material});
  ShaderReset::ResetShader(object);
  ShaderReset::ResetShader(material);
  ShaderReset::ResetShader({});
  // "moon" does not contain "spine_symbol_", so this call must not put the skeleton shader on the
  // material.
  ShaderReset::ResetSpineSkeletonShader(object);
  ShaderReset::ResetSpineShaderInTutorial(object);
  EXPECT_EQ(material->Shader(), engine::FindShader("Corvane/Ui/Whiteout"));
  EXPECT_EQ(material->GetFloat("_Whiteout"), 0.5f);
  engine::App::Shutdown();
}

}  // namespace
