#include "engine/render/MeshPass.h"

// Materials of what stands around the figures. "_Brightness" dims a whole stage while a skill plays.
namespace engine::detail {

namespace {

using enum ShaderValue;

const ShaderProperty brightness{"_Brightness", Float, {1, 0, 0, 0}}, color{"_Color", ShaderValue::Color, {1, 1, 1, 1}},
    outlineColor{"_OutlineColor", ShaderValue::Color, {0, 0, 0, 0}}, picture{"_MainTex", Texture};

// Meshes with a painted picture that has its light in it: sky and ground, and with holes in the picture, hedges.
constexpr const char* painted = R"(
  return texture(_MainTex, Uv) * vec4(_Color.rgb * _Brightness, 1.0);
)";
const ShaderEntry backdrop({"Stage/Backdrop", {picture, brightness, color}, painted, Blend::None});
const ShaderEntry cutout({"Stage/Cutout", {picture, brightness, color}, painted});

// Solid things, with the one edge between light and shade that the figures have, and their outline. "_OutlineColor"
// covers it as far as it is opaque; by itself it has a dark tone of what it runs around.
const std::vector<ShaderProperty> solid =
    WithLight({picture, brightness, color, outlineColor, {"_Outline", Float, {0.012f, 0, 0, 0}}});
const ShaderEntry surface({"Stage/Surface", solid, R"(
  float light = dot(Color.rgb * 2.0 - 1.0, _Light.xyz) + Color.a * 4.0 - 2.5;
  vec3 tone = mix(vec3(0.62, 0.62, 0.86), _LightColor.rgb, clamp((light - 0.3) * 20.0, 0.0, 1.0));
  return vec4(texture(_MainTex, Uv).rgb * tone * _Color.rgb * _Brightness, 1.0);
)", Blend::None});
const ShaderEntry line({"Stage/Surface/Line", solid, R"(
  vec3 own = texture(_MainTex, Uv).rgb * _Color.rgb * 0.25 + vec3(0.05, 0.04, 0.18);
  return vec4(mix(own, _OutlineColor.rgb, _OutlineColor.a) * _Brightness, 1.0);
)", Blend::None});
const MeshPassEntry outlined("Stage/Surface", {{}, {.Shader = "Stage/Surface/Line", .IsLine = true, .Pull = -0.02f}});

// Sprites and particles. "_OutlineColor", as far as it is opaque, takes the place of "_Color" where they fade out.
constexpr const char* rimmed = R"(
  vec4 shown = texture(_MainTex, Uv);
  vec3 tint = mix(_Color.rgb, _OutlineColor.rgb, _OutlineColor.a * (1.0 - shown.a));
  return shown * Color * vec4(tint * _Brightness, 1.0) * _Color.a;
)";
const ShaderEntry sprite({"Stage/Sprite", {picture, brightness, color, outlineColor}, rimmed});
const ShaderEntry shine({"Stage/Shine", {picture, brightness, color, outlineColor}, rimmed, Blend::Add});

}  // namespace
}  // namespace engine::detail
