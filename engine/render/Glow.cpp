/*
 * Draws a soft light around the bright parts of a camera's picture. Apply reduces the current
 * viewport to a quarter of its size, keeping only what exceeds the threshold, blurs that at half
 * the size again and lays the result over the target. The three textures in between are members,
 * fitted to the viewport at each call.
 */
#include "engine/render/Glow.h"

#include <epoxy/gl.h>

#include "engine/object/SceneObject.h"
#include "engine/render/Camera.h"

namespace engine {

REGISTER(Glow);

namespace {

using namespace detail;

// The mean of 4 × 4 pixels, each reading takes four. With the least channel as its alpha the light never darkens what
// it is drawn over, nor does it wash out the colours of what shines.
const ShaderEntry brightParts(ShaderSource{"Post/BrightParts",
                                           {{"_Pixel", ShaderValue::Vector}, {"_Threshold", ShaderValue::Float}},
                                           R"(
  vec2 p = _Pixel.xy;
  vec3 light = (texture(_MainTex, Uv + p).rgb + texture(_MainTex, Uv - p).rgb +
                texture(_MainTex, Uv + vec2(p.x, -p.y)).rgb + texture(_MainTex, Uv + vec2(-p.x, p.y)).rgb) * 0.25;
  float level = max(light.r, max(light.g, light.b));
  light *= max(level - _Threshold, 0.0) / max(level * (1.0 - _Threshold), 0.001);
  return vec4(light, min(light.r, min(light.g, light.b)));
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

// Blurs along one direction, given in pixels of the target texture: {1, 0} on a width of 142
// becomes a step of 1/142. Both textures must differ, since OpenGL cannot reliably read the one it
// draws to.
void Blur(RenderTexture& from, RenderTexture& to, Vec2 step) {
  static const Ref<Material> material = Material::New(FindShader("Post/Blur"));
  material->SetVector("_Step", {step.x / to.Width(), step.y / to.Height(), 0, 0});
  to.Begin(false);
  FillViewport(material, from.GraphicsId());
  to.End();
}

}  // namespace

// At an intensity of zero or less there is no camera to treat.
const Camera* Glow::Treated() const { return _intensity > 0 ? SceneObject()->Get<Camera>().Get() : nullptr; }

// Both values shape the light, so a change to either must change the look, or the old picture
// would stay.
void Glow::Prepare(detail::Look& look) const {
  look.Add(_threshold);
  look.Add(_intensity);
}

void Glow::Apply(RenderTexture& target) {
  static const Ref<Material> bright = Material::New(FindShader("Post/BrightParts"));
  int part[4];
  // The caller's viewport decides which part glows, so it must be set before the call.
  glGetIntegerv(GL_VIEWPORT, part);
  // A part of 1138 × 640 gives 284 × 160 here and 142 × 80 for the blur.
  int width = std::max(part[2] / 4, 1), height = std::max(part[3] / 4, 1);
  detail::MakeFit(_bright, width, height);
  detail::MakeFit(_light, width / 2, height / 2);
  detail::MakeFit(_blurred, width / 2, height / 2);

  glViewport(0, 0, width, height);
  Vec2 pixel{1.0f / target.Width(), 1.0f / target.Height()};
  bright->SetVector("_Pixel", {pixel.x, pixel.y, 0, 0});
  // Staying below 1 keeps the shader's 1 - _Threshold above zero. At 0.6 a level of 0.8 comes out
  // as 0.2 / 0.4 = 0.5.
  bright->SetFloat("_Threshold", std::clamp(_threshold, 0.0f, 0.99f));
  _bright->Begin(false);
  // The last argument is the viewport as fractions of the target, so other parts of it add no
  // light.
  detail::FillViewport(bright, target.GraphicsId(), Color::White(),
                       {part[0] * pixel.x, part[1] * pixel.y, part[2] * pixel.x, part[3] * pixel.y});
  _bright->End();
  // Light is soft: spreading it needs only half of that again.
  glViewport(0, 0, _light->Width(), _light->Height());
  // Across and then down, twice, for a wider spread. The passes alternate between two textures and
  // must end in _light, which is drawn below.
  Blur(*_bright, *_blurred, {1, 0});
  Blur(*_blurred, *_light, {0, 1});
  Blur(*_light, *_blurred, {1, 0});
  Blur(*_blurred, *_light, {0, 1});

  // Back to the caller's part, so that the light lands where it was taken from and later drawing
  // finds its viewport again.
  glViewport(part[0], part[1], part[2], part[3]);
  target.Begin(false);
  // Intensities above 1 act as 1. Alpha gets the same factor as the colours and so stays in
  // proportion to them.
  float strength = std::min(_intensity, 1.0f);
  detail::FillViewport({}, _light->GraphicsId(), {strength, strength, strength, strength});
  target.End();
}

}  // namespace engine
