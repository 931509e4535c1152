#include "engine/render/MeshPass.h"

#include <unordered_map>

namespace engine::detail {

namespace {

// Static objects fill it before main.
std::unordered_map<std::string, std::vector<MeshPass>>& Passes() {
  static std::unordered_map<std::string, std::vector<MeshPass>> passes;
  return passes;
}

}  // namespace

MeshPassEntry::MeshPassEntry(std::string shader, std::vector<MeshPass> passes) {
  Passes()[std::move(shader)] = std::move(passes);
}

const std::vector<MeshPass>& PassesOf(const Shader& shader) {
  static const std::vector<MeshPass> solid{{.Turn = Turn::Stage}}, seeThrough{{.Turn = Turn::SeeThrough}};
  auto found = Passes().find(shader.Source().Name);
  if (found != Passes().end()) return found->second;
  return shader.Source().Blend == Blend::None ? solid : seeThrough;
}

std::vector<ShaderProperty> WithLight(std::vector<ShaderProperty> properties) {
  for (const char* name : {"_Light", "_LightColor", "_Eye", "_Up"}) properties.push_back({name, ShaderValue::Vector});
  return properties;
}

}  // namespace engine::detail
