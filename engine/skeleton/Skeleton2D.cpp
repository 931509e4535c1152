#include "engine/skeleton/Skeleton2D.h"

namespace engine {
namespace {

constexpr const char* SkeletonShaderName = "Spine/Skeleton";

const detail::ShaderEntry skeletonShader(detail::ShaderSource{SkeletonShaderName,
                                                              {{"_Color", detail::ShaderValue::Color, {1, 1, 1, 1}},
                                                               {"_Black", detail::ShaderValue::Color, {0, 0, 0, 0}},
                                                               {"_PixelSize", detail::ShaderValue::Float}},
                                                              R"(
  float tile = max(_PixelSize, 1.0);
  vec2 toMiddle = (floor(gl_FragCoord.xy / tile) + 0.5) * tile - gl_FragCoord.xy;
  vec2 alongX = dFdx(Uv), alongY = dFdy(Uv);
  vec4 picture = textureGrad(_MainTex, Uv + alongX * toMiddle.x + alongY * toMiddle.y, alongX, alongY);
  vec3 shown = picture.rgb * _Color.rgb + (picture.a - picture.rgb) * _Black.rgb;
  return vec4(shown, picture.a) * _Color.a * Color;
)"});

}  // namespace

REGISTER(Skeleton2D);

void Skeleton2D::SetProperties(PropertyBlock block) {
  _properties = std::move(block);
  SetMaterialDirty();
}

Ref<Material> Skeleton2D::SharedMaterial() const {
  return Material() ? Material() : Material::New(FindShader(SkeletonShaderName));
}

Ref<Material> Skeleton2D::GetModifiedMaterial(const Ref<engine::Material>& base) {
  if (!HasProperties()) return base;
  Ref<engine::Material> own = Material::Copy(SharedMaterial());
  for (const char* name : {"_Color", "_Black", "_PixelSize"}) {
    if (_properties.Has(name)) own->SetVector(name, _properties.GetVector(name));
  }
  return own;
}

}  // namespace engine
