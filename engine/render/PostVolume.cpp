#include "engine/render/PostVolume.h"

#include <epoxy/gl.h>

#include <array>

#include "engine/app/Time.h"
#include "engine/object/SceneObject.h"

namespace engine {

REGISTER(PostVolume);

namespace {

using namespace detail;

// A profile at a volume's weight. Strengths of 0 change nothing.
struct Treatment {
  float Brightness = 1;
  Ref<Texture> Lut;
  float LutShare = 0, Grain = 0, Vignette = 0;
  Color VignetteColor;
  float Noise = 0;  // counts the pictures of grain

  bool IsNone() const { return Brightness == 1 && LutShare == 0 && Grain == 0 && Vignette == 0; }
};

bool IsLut(const Ref<Texture>& texture) {
  return texture && texture->Height() > 1 && texture->Width() == texture->Height() * texture->Height();
}

Treatment TreatmentOf(const PostVolume& volume) {
  Treatment treatment;
  float weight = std::clamp(volume.Weight(), 0.0f, 1.0f);
  const Ref<PostProfile>& profile = volume.Profile();
  if (!profile || weight == 0) return treatment;
  if (auto grading = profile->Get<ColorGrading>()) {
    treatment.Brightness = std::max(0.0f, 1 + grading->Brightness() / 100 * weight);
    treatment.Lut = grading->Lut();
    treatment.LutShare = IsLut(grading->Lut()) ? weight : 0;
  }
  if (auto grain = profile->Get<Grain>(); grain && grain->Intensity() > 0) {
    constexpr double picturesPerSecond = 12, round = 4096;
    treatment.Grain = grain->Intensity() * weight;
    treatment.Noise = static_cast<float>(std::fmod(std::floor(Time::Now() * picturesPerSecond), round));
  }
  if (auto vignette = profile->Get<Vignette>()) {
    treatment.Vignette = std::clamp(vignette->Intensity(), 0.0f, 1.0f) * weight;
    treatment.VignetteColor = vignette->Color();
  }
  return treatment;
}

enum Part { WithLut = 1, WithGrain = 2, WithVignette = 4, AllParts = 8 };

constexpr char BrightnessText[] = R"(
  vec4 shown = texture(_MainTex, Uv);
  vec3 color = min(shown.rgb * _Brightness, max(shown.rgb, vec3(shown.a)));
)";
constexpr char LutText[] = R"(
  float size = float(textureSize(_Lut, 0).y);
  vec3 steps = clamp(color / max(shown.a, 0.001), 0.0, 1.0) * (size - 1.0);
  float square = floor(steps.b);
  vec2 place = (steps.rg + 0.5) / vec2(size * size, size);
  vec3 low = texture(_Lut, place + vec2(square / size, 0.0)).rgb;
  vec3 high = texture(_Lut, place + vec2(min(square + 1.0, size - 1.0) / size, 0.0)).rgb;
  color = mix(color, mix(low, high, steps.b - square) * shown.a, _LutShare);
)";
constexpr char GrainText[] = R"(
  uvec2 pixel = uvec2(gl_FragCoord.xy);
  uint noise = (pixel.x + uint(_Noise) * 977u) * 1597334677u ^ pixel.y * 3812015801u;
  noise = (noise ^ (noise >> 15)) * 2246822519u;
  noise ^= noise >> 13;
  color = max(color + (float(noise & 65535u) / 65535.0 - 0.5) * _Grain * shown.a, vec3(0.0));
)";
constexpr char VignetteText[] = R"(
  vec2 outward = Place * 2.0 - 1.0;
  color = mix(color, _VignetteColor.rgb * shown.a, smoothstep(0.3, 1.8, dot(outward, outward)) * _Vignette);
)";

std::string NameOf(int parts) { return "Post/Grading" + std::to_string(parts); }

// A shader for each mixture: software drivers would run what an "if" leaves out as well.
ShaderEntry Grading(int parts) {
  ShaderSource source{NameOf(parts), {{"_Brightness", ShaderValue::Float}}, BrightnessText, Blend::None};
  auto add = [&](Part part, const char* text, std::initializer_list<ShaderProperty> properties) {
    if (!(parts & part)) return;
    source.Properties.insert(source.Properties.end(), properties);
    source.Paint += text;
  };
  add(WithLut, LutText, {{"_Lut", ShaderValue::Texture}, {"_LutShare", ShaderValue::Float}});
  add(WithGrain, GrainText, {{"_Grain", ShaderValue::Float}, {"_Noise", ShaderValue::Float}});
  add(WithVignette, VignetteText, {{"_Vignette", ShaderValue::Float}, {"_VignetteColor", ShaderValue::Color}});
  source.Paint += "  return vec4(color, shown.a);\n";
  return ShaderEntry(std::move(source));
}

[[maybe_unused]] const std::array<ShaderEntry, AllParts> gradings{Grading(0), Grading(1), Grading(2), Grading(3),
                                                                  Grading(4), Grading(5), Grading(6), Grading(7)};

const Ref<Material>& MaterialFor(const Treatment& treatment) {
  static std::array<Ref<Material>, AllParts> materials;
  int parts = (treatment.LutShare > 0 ? WithLut : 0) | (treatment.Grain > 0 ? WithGrain : 0) |
              (treatment.Vignette > 0 ? WithVignette : 0);
  Ref<Material>& material = materials[parts];
  if (!material) material = Material::New(FindShader(NameOf(parts)));
  material->SetFloat("_Brightness", treatment.Brightness);
  material->SetTexture("_Lut", treatment.Lut);
  material->SetFloat("_LutShare", treatment.LutShare);
  material->SetFloat("_Grain", treatment.Grain);
  material->SetFloat("_Noise", treatment.Noise);
  material->SetFloat("_Vignette", treatment.Vignette);
  material->SetColor("_VignetteColor", treatment.VignetteColor);
  return material;
}

}  // namespace

const Camera* PostVolume::Treated() const {
  if (TreatmentOf(*this).IsNone()) return nullptr;
  return _camera ? _camera.Get() : SceneObject()->Get<engine::Camera>().Get();
}

void PostVolume::Prepare(detail::Look& look) const {
  Treatment treatment = TreatmentOf(*this);
  for (float value : {treatment.Brightness, treatment.LutShare, treatment.Grain, treatment.Noise, treatment.Vignette})
    look.Add(value);
  look.Add(treatment.VignetteColor);
  look.Add(treatment.Lut);
  if (treatment.Lut) look.Add(treatment.Lut->Version());
}

void PostVolume::Apply(RenderTexture& target) {
  int part[4];
  glGetIntegerv(GL_VIEWPORT, part);
  detail::MakeFit(_untreated, part[2], part[3]);
  target.Begin(false);
  glActiveTexture(GL_TEXTURE0);
  glBindTexture(GL_TEXTURE_2D, _untreated->GraphicsId());
  glCopyTexSubImage2D(GL_TEXTURE_2D, 0, 0, 0, part[0], part[1], part[2], part[3]);
  detail::FillViewport(MaterialFor(TreatmentOf(*this)), *_untreated);
  target.End();
}

}  // namespace engine
