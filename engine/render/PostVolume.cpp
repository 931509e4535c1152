/*
 * Turns a volume's profile and weight into plain strengths and draws them over the picture of its
 * camera. TreatmentOf does the reckoning for all three overrides: Treated asks whether anything
 * would change, Prepare adds the strengths to the camera's look, and Apply draws. Apply goes from
 * look-up to brightness, vignette and grain, so each works on the result of those before. The
 * vignette and grain textures are shared by all volumes.
 */
#include "engine/render/PostVolume.h"

#include <epoxy/gl.h>

#include "engine/app/Time.h"
#include "engine/object/SceneObject.h"
#include "engine/render/Graphics.h"

namespace engine {

REGISTER(PostVolume);

namespace {

using namespace detail;

// A profile at a volume's weight. Strengths of 0 change nothing.
struct Treatment {
  // A factor, unlike the percentage in the profile.
  float Brightness = 1;
  Ref<Texture> Lut;
  float LutShare = 0, Grain = 0, Vignette = 0;
  Color VignetteColor;
  float Noise = 0;  // counts the pictures of grain

  // Lut itself need not be asked: with wrong measures its share is 0.
  bool IsNone() const { return Brightness == 1 && LutShare == 0 && Grain == 0 && Vignette == 0; }
};

// A texture 32 high has to be 1024 wide. A height of 1 would pass the second test with a width of
// 1, but has no levels to blend between.
bool IsLut(const Ref<Texture>& texture) {
  return texture && texture->Height() > 1 && texture->Width() == texture->Height() * texture->Height();
}

Treatment TreatmentOf(const PostVolume& volume) {
  Treatment treatment;
  float weight = std::clamp(volume.Weight(), 0.0f, 1.0f);
  const Ref<PostProfile>& profile = volume.Profile();
  // The untouched treatment changes nothing, so Treated then names no camera.
  if (!profile || weight == 0) return treatment;
  if (auto grading = profile->Get<ColorGrading>()) {
    // The weight scales the change, not the result: 10 percent at weight 0.5 gives 1.05. Anything
    // under -100 percent stops at black.
    treatment.Brightness = std::max(0.0f, 1 + grading->Brightness() / 100 * weight);
    treatment.Lut = grading->Lut();
    treatment.LutShare = IsLut(grading->Lut()) ? weight : 0;
  }
  // Without visible grain Noise stays 0; otherwise the look would change twelve times a second
  // with nothing to see.
  if (auto grain = profile->Get<Grain>(); grain && grain->Intensity() > 0) {
    constexpr double picturesPerSecond = 12, round = 4096;
    treatment.Grain = std::min(grain->Intensity(), 1.0f) * weight;
    // At 2.5 seconds this is picture 30. Starting over after 4096 pictures, about 341 seconds,
    // keeps the number small enough for a float to be exact.
    treatment.Noise = static_cast<float>(std::fmod(std::floor(Time::Now() * picturesPerSecond), round));
  }
  if (auto vignette = profile->Get<Vignette>()) {
    treatment.Vignette = std::clamp(vignette->Intensity(), 0.0f, 1.0f) * weight;
    treatment.VignetteColor = vignette->Color();
  }
  return treatment;
}

// Only a look-up has to read the picture. The others are drawn over it, which is several times as fast on software
// drivers.
const ShaderEntry lookUp(ShaderSource{"Post/LookUp",
                                      {{"_Lut", ShaderValue::Texture}, {"_Share", ShaderValue::Float}},
                                      R"(
  vec4 shown = texture(_MainTex, Uv);
  float size = float(textureSize(_Lut, 0).y);
  vec3 steps = clamp(shown.rgb / max(shown.a, 0.001), 0.0, 1.0) * (size - 1.0);
  float square = floor(steps.b);
  vec2 place = (steps.rg + 0.5) / vec2(size * size, size);
  vec3 low = texture(_Lut, place + vec2(square / size, 0.0)).rgb;
  vec3 high = texture(_Lut, place + vec2(min(square + 1.0, size - 1.0) / size, 0.0)).rgb;
  return vec4(mix(shown.rgb, mix(low, high, steps.b - square) * shown.a, _Share), shown.a);
)",
                                      Blend::None});

// With alpha 1 the picture times the colour, with alpha 0 the picture and that.
const ShaderEntry brightness(ShaderSource{
    "Post/Brightness", {}, " return texture(_MainTex, Uv) * Color; ", Blend::Multiply});

// One draw can at most double the picture, since with alpha 0 it adds the picture times a colour
// of up to 1. A factor of 3 is thus one doubling and then 1.5, drawn as an added 0.5. A factor of
// 0.75 is a single draw with alpha 1, which multiplies.
void ChangeBrightness(float factor) {
  static const Ref<Material> material = Material::New(FindShader("Post/Brightness"));
  for (; factor > 2; factor /= 2) FillViewport(material, 0, {1, 1, 1, 0});
  float share = factor > 1 ? factor - 1 : factor;
  FillViewport(material, 0, {share, share, share, factor > 1 ? 0.0f : 1.0f});
}

constexpr int GrainWidth = 1024, GrainHeight = 512;

// Black and white grains, most of them faint.
Ref<Texture> MakeGrain() {
  std::vector<uint8_t> pixels(GrainWidth * GrainHeight * 4);
  // A fixed start gives the same grains each time; the multiplication below may wrap around.
  uint32_t noise = 1;
  for (size_t i = 0; i < pixels.size(); i += 4) {
    noise = noise * 1664525 + 1013904223;
    uint32_t strength = noise >> 24;
    pixels[i] = pixels[i + 1] = pixels[i + 2] = noise >> 23 & 1 ? 255 : 0;
    // Squaring pushes the strengths down: 128 becomes 64, while 255 stays. The choice of black or
    // white uses the next lower bit, not one of those in the strength.
    pixels[i + 3] = static_cast<uint8_t>(strength * strength / 255);
  }
  return Texture::New(GrainWidth, GrainHeight, std::move(pixels));
}

// White, clear in the middle.
Ref<Texture> MakeVignette() {
  constexpr int size = 64;
  std::vector<uint8_t> pixels(size * size * 4, 255);
  for (int i = 0; i < size * size; i++) {
    // Centres of pixels on a scale from -1 to 1: place 0 gives -0.984 and place 63 gives 0.984.
    auto outward = [](int place) { return (static_cast<float>(place) + 0.5f) * 2 / size - 1; };
    float x = outward(i % size), y = outward(i / size);
    // Clear up to a squared distance of 0.3 and full from 1.8, which the corners pass with 1.94.
    // The middle of a side has 0.97, a share of 0.446, and the curve below makes that an alpha of
    // 107. The curve starts and ends level, so no ring shows.
    float share = std::clamp((x * x + y * y - 0.3f) / 1.5f, 0.0f, 1.0f);
    pixels[i * 4 + 3] = static_cast<uint8_t>(std::lround(share * share * (3 - 2 * share) * 255));
  }
  return Texture::New(size, size, std::move(pixels));
}

struct Covers {
  // Made anew for each session of the graphics.
  static const Covers& Get() {
    static Covers covers;
    // The exchange notes the current session while comparing it with the last, so later calls in
    // the same session reuse the textures.
    if (std::exchange(covers.Session, Graphics::Session()) != Graphics::Session()) {
      covers.Grain = MakeGrain();
      covers.Vignette = MakeVignette();
    }
    return covers;
  }
  Ref<Texture> Grain, Vignette;
  int Session = -1;
};

// Another part of the grains for each picture; always as many from top to bottom.
void CoverWithGrain(float strength, float picture, float aspect) {
  constexpr float rows = 320;
  // At 16:9 the part is 0.556 of the width and 0.625 of the height. From an aspect of 3.2 on the
  // full width is used and the grains are stretched sideways.
  Vec2 size{std::min(rows * aspect / GrainWidth, 1.0f), rows / GrainHeight};
  Vec2 free = Vec2(1, 1) - size;
  // Only the fraction counts, so the part moves within the free room and never passes the edge of
  // the texture. Picture 1 lies at 0.618 and 0.755 of that room, picture 2 at 0.236 and 0.51.
  auto share = [&](float step) { return picture * step - std::floor(picture * step); };
  FillViewport({}, Covers::Get().Grain->GraphicsId(), {strength, strength, strength, strength},
               {share(0.618f) * free.x, share(0.755f) * free.y, size.x, size.y});
}

}  // namespace

const Camera* PostVolume::Treated() const {
  if (TreatmentOf(*this).IsNone()) return nullptr;
  return _camera ? _camera.Get() : SceneObject()->Get<engine::Camera>().Get();
}

// What Apply draws from has to be added here, the number of the grain picture included. A new
// strength in Treatment belongs in this list as well.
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
  // The camera may fill only part of the target, so the copy and the aspect go by the viewport.
  glGetIntegerv(GL_VIEWPORT, part);
  Treatment treatment = TreatmentOf(*this);
  if (treatment.LutShare > 0) detail::MakeFit(_untreated, part[2], part[3]);
  // The picture has to outlast this call, as all that follows is drawn over it or copied from it.
  target.Begin(false);
  if (treatment.LutShare > 0) {
    static const Ref<Material> material = Material::New(FindShader("Post/LookUp"));
    material->SetTexture("_Lut", treatment.Lut);
    material->SetFloat("_Share", treatment.LutShare);
    glActiveTexture(GL_TEXTURE0);
    glBindTexture(GL_TEXTURE_2D, _untreated->GraphicsId());
    // A shader cannot dependably read the texture it is drawing into, so the camera's part is
    // copied first, into the lower left corner of a texture of just that size. Unit 0 is made
    // active so that the binding lands there.
    glCopyTexSubImage2D(GL_TEXTURE_2D, 0, 0, 0, part[0], part[1], part[2], part[3]);
    detail::FillViewport(material, _untreated->GraphicsId());
  }
  if (treatment.Brightness != 1) ChangeBrightness(treatment.Brightness);
  if (treatment.Vignette > 0) {
    // FillViewport expects colours multiplied by their alpha: red at strength 0.5 becomes 0.5, 0,
    // 0 with alpha 0.5.
    Color color = treatment.VignetteColor * treatment.Vignette;
    detail::FillViewport({}, Covers::Get().Vignette->GraphicsId(), color.WithAlpha(treatment.Vignette));
  }
  if (treatment.Grain > 0) {
    // A viewport without height must not lead to a division by 0.
    float aspect = static_cast<float>(part[2]) / static_cast<float>(std::max(part[3], 1));
    CoverWithGrain(treatment.Grain, treatment.Noise, aspect);
  }
  target.End();
}

}  // namespace engine
