#include "engine/render/Glow.h"

#include <epoxy/gl.h>

#include "engine/object/SceneObject.h"
#include "engine/render/Camera.h"

namespace engine {

REGISTER(Glow);

namespace {

using namespace detail;

// The mean of 4 × 4 pixels, each reading takes four.
const ShaderEntry brightParts(ShaderSource{"Post/BrightParts",
                                           {{"_Pixel", ShaderValue::Vector}, {"_Threshold", ShaderValue::Float}},
                                           R"(
  vec2 p = _Pixel.xy;
  vec3 light = (texture(_MainTex, Uv + p).rgb + texture(_MainTex, Uv - p).rgb +
                texture(_MainTex, Uv + vec2(p.x, -p.y)).rgb + texture(_MainTex, Uv + vec2(-p.x, p.y)).rgb) * 0.25;
  float level = max(light.r, max(light.g, light.b));
  return vec4(light * max(level - _Threshold, 0.0) / max(level * (1.0 - _Threshold), 0.001), 0.0);
)",
                                           Blend::None});

// Nine pixels of a bell curve in five readings.
const ShaderEntry blur(ShaderSource{"Post/Blur",
                                    {{"_Step", ShaderValue::Vector}},
                                    R"(
  vec2 near = _Step.xy * 1.3846, far = _Step.xy * 3.2308;
  return texture(_MainTex, Uv) * 0.2270 + (texture(_MainTex, Uv + near) + texture(_MainTex, Uv - near)) * 0.3162 +
         (texture(_MainTex, Uv + far) + texture(_MainTex, Uv - far)) * 0.0703;
)",
                                    Blend::None});

const ShaderEntry shining(ShaderSource{"Post/Light", {}, " return texture(_MainTex, Uv) * Color; ", Blend::Screen});

void Blur(RenderTexture& from, RenderTexture& to, Vec2 step) {
  static const Ref<Material> material = Material::New(FindShader("Post/Blur"));
  material->SetVector("_Step", {step.x / from.Width(), step.y / from.Height(), 0, 0});
  to.Begin(false);
  FillViewport(material, from.GraphicsId());
  to.End();
}

}  // namespace

const Camera* Glow::Treated() const { return _intensity > 0 ? SceneObject()->Get<Camera>().Get() : nullptr; }

void Glow::Prepare(detail::Look& look) const {
  look.Add(_threshold);
  look.Add(_intensity);
}

void Glow::Apply(RenderTexture& target) {
  static const Ref<Material> bright = Material::New(FindShader("Post/BrightParts"));
  static const Ref<Material> shine = Material::New(FindShader("Post/Light"));
  int part[4];
  glGetIntegerv(GL_VIEWPORT, part);
  int width = std::max(part[2] / 4, 1), height = std::max(part[3] / 4, 1);
  detail::MakeFit(_light, width, height);
  detail::MakeFit(_blurred, width, height);
  glViewport(0, 0, width, height);

  Vec2 pixel{1.0f / target.Width(), 1.0f / target.Height()};
  bright->SetVector("_Pixel", {pixel.x, pixel.y, 0, 0});
  bright->SetFloat("_Threshold", std::clamp(_threshold, 0.0f, 0.99f));
  _light->Begin(false);
  detail::FillViewport(bright, target.GraphicsId(), Color::White(),
                       {part[0] * pixel.x, part[1] * pixel.y, part[2] * pixel.x, part[3] * pixel.y});
  _light->End();
  for (float reach : {1.0f, 2.0f}) {
    Blur(*_light, *_blurred, {reach, 0});
    Blur(*_blurred, *_light, {0, reach});
  }

  glViewport(part[0], part[1], part[2], part[3]);
  target.Begin(false);
  float strength = std::min(_intensity, 1.0f);
  detail::FillViewport(shine, _light->GraphicsId(), {strength, strength, strength, 1});
  target.End();
}

}  // namespace engine
