/*
 * Keeps the passes that belong to a shader's name and finds them for a shader. Entries fill the
 * table while statics are built; PassesOf looks there once for each shader and remembers the
 * answer.
 */
#include "engine/render/MeshPass.h"

#include <unordered_map>

namespace engine::detail {

namespace {

// Static objects fill it before main.
std::unordered_map<std::string, std::vector<MeshPass>>& Passes() {
  // Local, so that it exists as soon as the first entry needs it, whatever the order of statics.
  static std::unordered_map<std::string, std::vector<MeshPass>> passes;
  return passes;
}

}  // namespace

MeshPassEntry::MeshPassEntry(std::string shader, std::vector<MeshPass> passes) {
  Passes()[std::move(shader)] = std::move(passes);
}

const Shader& MeshPass::ShaderFor(const engine::Shader& own) const {
  if (*Shader && !Found) Found = FindShader(Shader).Get();  // shaders stay for good
  return Found ? *Found : own;
}

const std::vector<MeshPass>& PassesOf(const Shader& shader) {
  static const std::vector<MeshPass> solid{{.Turn = Turn::Stage}}, seeThrough{{.Turn = Turn::SeeThrough}};
  static std::unordered_map<const Shader*, const std::vector<MeshPass>*> known;
  // The answer stays: an entry made after its shader was first asked for would go unnoticed if a
  // default was remembered.
  const std::vector<MeshPass>*& passes = known[&shader];
  if (passes) return *passes;
  auto found = Passes().find(shader.Source().Name);
  passes = found != Passes().end() ? &found->second : shader.Source().Blend == Blend::None ? &solid : &seeThrough;
  return *passes;
}

std::vector<ShaderProperty> WithLight(std::vector<ShaderProperty> properties) {
  for (const char* name : {"_Light", "_LightColor", "_Eye", "_Up"}) properties.push_back({name, ShaderValue::Vector});
  return properties;
}

}  // namespace engine::detail
