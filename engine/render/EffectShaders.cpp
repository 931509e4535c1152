#include "engine/render/MeshPass.h"

// Materials of particles, trails and the meshes of effects.
namespace engine::detail {

namespace {

const ShaderProperty picture{"_MainTex", ShaderValue::Texture}, color{"_Color", ShaderValue::Color, {1, 1, 1, 1}};

// Laid over what is behind them, or added to it as light. The picture counts where the renderer has no sprite.
constexpr const char* tinted = " return texture(_MainTex, Uv) * Color * vec4(_Color.rgb * _Color.a, _Color.a); ";
const ShaderEntry blended({"Effect/Blend", {picture, color}, tinted});
const ShaderEntry added({"Effect/Add", {picture, color}, tinted, Blend::Add});

// A picture that repeats, read at its offset: the picture moves left and down as that grows.
std::string Scrolled(const std::string& name, const std::string& place) {
  return "texture(" + name + ", fract(" + place + " + vec2(" + name + "Offset.x, -" + name + "Offset.y)))";
}

// With layers "_MulTex" multiplies the picture and "_AddTex" adds its light where that shows. The vertices of meshes
// have no colour. Offsets need pictures of their own, not those of shared pages.
ShaderSource Scrolling(const std::string& name, bool hasLayers, bool isForMeshes) {
  ShaderSource source{
      name, {picture, color, {"_IsAdditive", ShaderValue::Int}}, "vec4 shown = " + Scrolled("_MainTex", "Uv") + ";"};
  if (hasLayers) {
    std::string place = isForMeshes ? "Uv" : "vec2(Place.x, 1.0 - Place.y)";
    source.Properties.insert(source.Properties.end(),
                             {{"_AddTex", ShaderValue::Texture}, {"_MulTex", ShaderValue::Texture}});
    source.Paint += "shown *= " + Scrolled("_MulTex", place) + ";";
    source.Paint += "shown.rgb += " + Scrolled("_AddTex", place) + ".rgb * shown.a;";
  }
  if (!isForMeshes) source.Paint += "shown *= Color;";
  source.Paint += "return shown * vec4(_Color.rgb, _IsAdditive != 0 ? 0.0 : 1.0) * _Color.a;";
  return source;
}

const ShaderEntry scrolling[]{
    ShaderEntry(Scrolling("Effect/Scroll", /*hasLayers=*/false, /*isForMeshes=*/false)),
    ShaderEntry(Scrolling("Effect/ScrollLayers", /*hasLayers=*/true, /*isForMeshes=*/false)),
    ShaderEntry(Scrolling("Effect/Mesh/Scroll", /*hasLayers=*/false, /*isForMeshes=*/true)),
    ShaderEntry(Scrolling("Effect/Mesh/ScrollLayers", /*hasLayers=*/true, /*isForMeshes=*/true)),
};

const MeshPass bothSides{.Turn = Turn::SeeThrough, .IsTwoSided = true};
const MeshPassEntry passes[]{{"Effect/Mesh/Scroll", {bothSides}}, {"Effect/Mesh/ScrollLayers", {bothSides}}};

}  // namespace
}  // namespace engine::detail
