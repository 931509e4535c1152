#include "engine/render/Shader.h"

// Materials of images and of the effects that cover the screen.
namespace engine::detail {

namespace {

// 0 shows the picture unchanged, 1 fully white.
const ShaderEntry whiteout(ShaderSource{"Corvane/Ui/Whiteout",
                                        {{"_Whiteout", ShaderValue::Float}},
                                        R"(
  vec4 shown = texture(_MainTex, Uv) * Color;
  return vec4(mix(shown.rgb, vec3(shown.a), _Whiteout), shown.a);
)"});

const ShaderEntry maskedWhiteout(ShaderSource{"Corvane/Ui/WhiteoutWithMask",
                                              {{"_Whiteout", ShaderValue::Float}, {"_MaskTex", ShaderValue::Texture}},
                                              R"(
  vec4 shown = texture(_MainTex, Uv) * Color * texture(_MaskTex, vec2(Place.x, 1.0 - Place.y)).a;
  return vec4(mix(shown.rgb, vec3(shown.a), _Whiteout), shown.a);
)"});

// The cover grows from the dark parts of the mask to the light ones. "_Range" 0 covers all, 1 nothing; inverted it is
// the other way round.
const ShaderEntry mask(ShaderSource{"Ui/MaskTransition",
                                    {{"_Range", ShaderValue::Float, {1, 0, 0, 0}},
                                     {"_IsInvert", ShaderValue::Float},
                                     {"_MaskTex", ShaderValue::Texture},
                                     {"_Color", ShaderValue::Color, {0, 0, 0, 1}}},
                                    R"(
  const float edge = 0.02;
  float level = texture(_MaskTex, vec2(Place.x, 1.0 - Place.y)).r;
  float cover = _IsInvert > 0.5 ? _Range : 1.0 - _Range;
  float shown = smoothstep(0.0, edge, cover * (1.0 + edge) - level) * _Color.a * Color.a;
  return vec4(_Color.rgb * shown, shown);
)"});

// "_Range" 0 shows nothing, 1 covers all, in the order of the mask's levels. With "_IsCutOff" the edge is hard, else as
// soft as "_CutOffRange"; "_IsAlphaBlend" also lets the whole fade in. Where the picture is slimmer than the mask, the
// mask loses its sides, so that dots stay round.
const ShaderEntry dissolve(ShaderSource{"Ui/DissolveTransition",
                                        {{"_Color", ShaderValue::Color, {0, 0, 0, 1}},
                                         {"_MaskTex", ShaderValue::Texture},
                                         {"_Range", ShaderValue::Float},
                                         {"_IsVFlip", ShaderValue::Int},
                                         {"_IsHFlip", ShaderValue::Int},
                                         {"_IsAlphaBlend", ShaderValue::Int},
                                         {"_IsCutOff", ShaderValue::Int},
                                         {"_CutOffRange", ShaderValue::Float, {0.1f, 0, 0, 0}},
                                         {"_FreeRange", ShaderValue::Float}},
                                        R"(
  vec2 place = vec2(_IsHFlip != 0 ? 1.0 - Place.x : Place.x, _IsVFlip != 0 ? Place.y : 1.0 - Place.y);
  vec2 size = vec2(textureSize(_MaskTex, 0));
  float slimness = abs(dFdy(Place.y) / dFdx(Place.x)) * size.y / size.x;
  place.x = (place.x - 0.5) * min(slimness, 1.0) + 0.5;
  float edge = _IsCutOff != 0 ? 0.001 : max(_CutOffRange, 0.001);
  float level = mix(_FreeRange * (1.0 + edge), 1.0, texture(_MaskTex, place).r);
  float shown = clamp((_Range * (1.0 + edge) - level) / edge, 0.0, 1.0);
  shown *= (_IsAlphaBlend != 0 ? _Range : 1.0) * _Color.a * Color.a;
  return vec4(_Color.rgb * shown, shown);
)"});

// Shows the graphic from the dark parts of the rule to the light ones. "_Coefficient": x below 0 turns that round, y is
// the width of the soft edge, and all up to the level z is wholly shown.
const ShaderEntry ruleWipe(ShaderSource{
    "Ui/RuleWipe",
    {{"_RuleTex", ShaderValue::Texture}, {"_Coefficient", ShaderValue::Vector, {1, 0, 1, 0}}},
    R"(
  float level = texture(_RuleTex, vec2(Place.x, 1.0 - Place.y)).r;
  if (_Coefficient.x < 0.0) level = 1.0 - level;
  return texture(_MainTex, Uv) * Color * clamp((_Coefficient.z - level) / max(_Coefficient.y, 0.0001) + 1.0, 0.0, 1.0);
)"});

// The picture behind a screen, stretched over the image whatever its sprite is.
const ShaderEntry background(ShaderSource{"Ui/Background",
                                          {{"_MainImage", ShaderValue::Texture}},
                                          " return texture(_MainImage, vec2(Place.x, 1.0 - Place.y)) * Color; "});

}  // namespace
}  // namespace engine::detail
