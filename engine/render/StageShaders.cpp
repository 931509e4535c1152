#include "engine/render/MeshPass.h"

// Materials of what stands around the figures. "_Brightness" dims a whole stage while a skill plays.
namespace engine::detail {

namespace {

const ShaderProperty brightness{"_Brightness", ShaderValue::Float, {1, 0, 0, 0}},
    color{"_Color", ShaderValue::Color, {1, 1, 1, 1}}, outlineColor{"_OutlineColor", ShaderValue::Color, {0, 0, 0, 0}},
    picture{"_MainTex", ShaderValue::Texture};

// Sky and ground: a painted picture that has its light in it.
const ShaderEntry backdrop({"Stage/Backdrop",
                            {picture, brightness, color},
                            R"(
  return texture(_MainTex, Uv + vec2(_MainTexOffset.x, -_MainTexOffset.y)) * vec4(_Color.rgb * _Brightness, 1.0);
)",
                            Blend::None});

// The same with holes in the picture, which repeats sideways. Its top sways in the wind by "_Sway" of its width, and it
// drifts by "_Drift" of that a second. "_GameTime" starts anew after 1000 s: a whole number of sways, and of pictures
// too when the drift is in thousandths.
const ShaderEntry foliage(
    {"Stage/Foliage",
     {picture, brightness, color, {"_Sway", ShaderValue::Float, {0.006f, 0, 0, 0}}, {"_Drift", ShaderValue::Float}},
     R"(
  float sway = abs(fract(_GameTime * 0.25 + Uv.x * 2.0) * 2.0 - 1.0);
  float shift = (smoothstep(0.0, 1.0, sway) - 0.5) * _Sway * (1.0 - Uv.y) + _GameTime * _Drift + _MainTexOffset.x;
  return texture(_MainTex, vec2(fract(Uv.x + shift), Uv.y)) * vec4(_Color.rgb * _Brightness, 1.0);
)",
     Blend::Alpha,
     {"_GameTime"}});

// Solid things, with the one edge between light and shade that the figures have, and their outline. "_OutlineColor"
// covers it as far as it is opaque; by itself it has a dark tone of what it runs around.
const std::vector<ShaderProperty> solid =
    WithLight({picture, brightness, color, outlineColor, {"_Outline", ShaderValue::Float, {0.012f, 0, 0, 0}}});
const ShaderEntry surface({"Stage/Surface", solid, R"(
  float light = dot(Color.rgb * 2.0 - 1.0, _Light.xyz) + Color.a * 4.0 - 2.5;
  vec3 tone = mix(vec3(0.62, 0.62, 0.86), _LightColor.rgb, clamp((light - 0.3) * 20.0, 0.0, 1.0));
  return vec4(texture(_MainTex, Uv).rgb * tone * _Color.rgb * _Brightness, 1.0);
)",
                           Blend::None});
const ShaderEntry line({"Stage/Surface/Line", solid, R"(
  vec3 around = texture(_MainTex, Uv).rgb * _Color.rgb;
  vec3 own = mix(around, around * 0.25 + vec3(0.05, 0.04, 0.18), LineStrength);
  return vec4(mix(own, _OutlineColor.rgb, _OutlineColor.a) * _Brightness, 1.0);
)",
                        Blend::None});
const MeshPassEntry outlined("Stage/Surface", {{}, {.Shader = "Stage/Surface/Line", .IsLine = true, .Pull = -0.02f}});

// Sprites and particles. "_OutlineColor", as far as it is opaque, takes the place of "_Color" where they fade out.
constexpr const char* rimmed = R"(
  vec4 shown = texture(_MainTex, Uv);
  vec3 tint = mix(_Color.rgb, _OutlineColor.rgb, _OutlineColor.a * (1.0 - shown.a));
  return shown * Color * vec4(tint * _Brightness, 1.0) * _Color.a;
)";
const ShaderEntry sprite({"Stage/Sprite", {picture, brightness, color, outlineColor}, rimmed});
const ShaderEntry shine({"Stage/Shine", {picture, brightness, color, outlineColor}, rimmed, Blend::Add});

// The sky behind the bosses of a raid. "_MainImage" lies over "_BackgroundImage", which streams the way that red and
// green of "_UVmapTexture" point, as strongly as the drifting "_FlowmapTexture" is light. Speeds are by the second, the
// hue is in whole turns.
const Vec4 white{1, 1, 1, 1};
const ShaderEntry raid({.Name = "Stage/RaidBackdrop",
                        .Properties = {{"_UVmapTexture", ShaderValue::Texture},
                                       {"_flow_speed", ShaderValue::Float},
                                       {"_BackgroundImage", ShaderValue::Texture},
                                       {"_FlowmapScrollVector", ShaderValue::Float},
                                       {"_FlowmapTexture", ShaderValue::Texture},
                                       {"_BackgroundColorMultiplier", ShaderValue::Color, white},
                                       {"_MainImage", ShaderValue::Texture},
                                       {"_MainImageColorMultiplier", ShaderValue::Color, white},
                                       {"_MasterColorMultiplier", ShaderValue::Color, white},
                                       {"_MainImageHueOffset", ShaderValue::Float},
                                       {"_MasterContrast", ShaderValue::Float, {1, 0, 0, 0}}},
                        .Paint = R"(
  float strength = texture(_FlowmapTexture, vec2(fract(Uv.x + _FlowmapScrollVector * Clock), Uv.y)).r;
  vec2 way = (texture(_UVmapTexture, Uv).rg - 0.5) * vec2(0.4, -0.4) * strength;
  // Two streams half a turn apart: each jumps back while the other alone is seen.
  vec2 gone = fract(_flow_speed * Clock + vec2(0.5, 0.0)) - 0.5;
  vec3 shown = mix(texture(_BackgroundImage, Uv - way * gone.x).rgb, texture(_BackgroundImage, Uv - way * gone.y).rgb,
                   abs(gone.x) * 2.0) * _BackgroundColorMultiplier.rgb;
  vec4 front = texture(_MainImage, Uv) * _MainImageColorMultiplier.a;
  float turn = _MainImageHueOffset * 6.2831853;
  vec3 grey = vec3(dot(front.rgb, vec3(1.0 / 3.0)));
  front.rgb = mix(grey, front.rgb, cos(turn)) + (front.brg - front.gbr) * 0.57735 * sin(turn);
  shown = shown * (1.0 - front.a) + clamp(front.rgb, 0.0, front.a) * _MainImageColorMultiplier.rgb;
  return vec4((shown * _MasterColorMultiplier.rgb - 0.5) * _MasterContrast + 0.5, 1.0);
)",
                        .Blend = Blend::None,
                        .FollowsClock = true});

}  // namespace
}  // namespace engine::detail
