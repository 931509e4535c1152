#include "engine/render/MeshPass.h"

// Materials of particles, trails and the meshes of effects.
namespace engine::detail {

namespace {

const ShaderProperty picture{"_MainTex", ShaderValue::Texture}, color{"_Color", ShaderValue::Color, {1, 1, 1, 1}};

// Laid over what is behind them, or added to it as light. The picture counts where the renderer has no sprite.
constexpr const char* tinted = " return texture(_MainTex, Uv) * Color * vec4(_Color.rgb * _Color.a, _Color.a); ";
const ShaderEntry blended({"Effect/Blend", {picture, color}, tinted});
const ShaderEntry added({"Effect/Add", {picture, color}, tinted, Blend::Add});

// Turning hues, by the place in the drawn rectangle and the clock.
constexpr const char* rainbow = R"(
  float hue = (Place.x + Place.y) * 0.9 - Clock * 0.5;
  vec3 rainbow = 0.25 + 0.75 * clamp(abs(fract(hue + vec3(0.0, 0.667, 0.333)) * 6.0 - 3.0) - 1.0, 0.0, 1.0);
)";
const ShaderProperty blend{"_Blend", ShaderValue::Float};

// Light whose colour gives way to those of the rainbow as "_Blend" goes from 0 to 1.
const ShaderEntry prism({.Name = "Effect/Prism",
                         .Properties = {picture, color, blend},
                         .Paint = std::string(rainbow) + R"(
  return texture(_MainTex, Uv) * vec4(mix(Color.rgb * _Color.rgb, rainbow * Color.a, _Blend), Color.a) * _Color.a;
)",
                         .Blend = Blend::Add,
                         .FollowsClock = true});

// A band of light that crosses the rectangle every two seconds, within the shape of "_MaskTex", which is a picture of
// its own. "_Blend" lays the rainbow under it.
const ShaderEntry sheen({.Name = "Effect/Sheen",
                         .Properties = {{"_MaskTex", ShaderValue::Texture}, color, blend},
                         .Paint = std::string(rainbow) + R"(
  float band = smoothstep(0.0, 0.14, 0.14 - abs(Place.x - Place.y * 0.3 - (fract(Clock * 0.5) * 2.6 - 0.6)));
  vec4 shown = vec4(rainbow, 1.0) * _Blend * (1.0 - band) + vec4(_Color.rgb, 1.0) * _Color.a * band;
  return shown * texture(_MaskTex, vec2(Place.x, 1.0 - Place.y)).a * Color.a;
)",
                         .FollowsClock = true});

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
