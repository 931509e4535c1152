/*
 * Draws a beam of light as one flat quad that is rebuilt at each draw to face the camera. Draw
 * sets the corners, colour and widths, and the shader shapes the light within: it fades towards
 * the sides and the far end and is added to what lies behind.
 */
#include "engine/render/LightBeam.h"

#include "engine/object/Transform.h"
#include "engine/render/Camera.h"
#include "engine/render/ShaderProgram.h"
#include "engine/ui/UiMesh.h"

namespace engine {

REGISTER(LightBeam);

namespace {

// `Uv.x` is the width at the start as a share of the rectangle's.
const detail::ShaderEntry beam(detail::ShaderSource{"World/LightBeam",
                                                    {{"_Brightness", detail::ShaderValue::Float, {1, 0, 0, 0}}},
                                                    R"(
  float across = (Place.x * 2.0 - 1.0) / max(mix(Uv.x, 1.0, Place.y), 0.001);
  float light = max(1.0 - across * across, 0.0) * (1.0 - Place.y);
  return vec4(Color.rgb * light * light * _Brightness, 0.0);
)",
                                                    detail::Blend::Add});

}  // namespace

// The box about the beam's middle line, grown on every axis by half the larger width, since the
// quad may turn any way about that line.
Bounds LightBeam::Bounds() const {
  Vec3 half = Transform()->WorldMatrix().Direction({0, 0, _length / 2});
  float side = std::max(_startWidth, _endWidth) / 2;
  return {Transform()->Position() + half, {std::abs(half.x) + side, std::abs(half.y) + side, std::abs(half.z) + side}};
}

// Colour and sizes shape the picture in Draw; a new field that does so belongs in here, too.
void LightBeam::Prepare(const detail::DrawEntry& entry, detail::Look& look) {
  Renderer::Prepare(entry, look);
  look.Add(_color);
  for (float value : {_length, _startWidth, _endWidth}) look.Add(value);
}

void LightBeam::Draw(const detail::View& view, const detail::DrawEntry&) {
  static const Ref<engine::Material> own = engine::Material::New(FindShader("World/LightBeam"));
  Vec3 start = Transform()->Position(), along = Transform()->WorldMatrix().Direction({0, 0, _length});
  // A flat picture that turns about the beam towards the camera.
  Vec3 sight = view.Camera->Orthographic() ? view.Forward : start - view.Position;
  // The quad is as wide as the wider end. Leaving at 0 also avoids the division by it below.
  float width = std::max(_startWidth, _endWidth);
  if (width <= 0) return;
  Vec3 across = Normalize(Cross(along, sight)) * width;
  uint32_t color = PackColor({_color.R * _color.A, _color.G * _color.A, _color.B * _color.A, _color.A});
  detail::QuadVertex* to = _quad.Write(detail::VerticesOfQuad);
  for (Vec2 corner : {Vec2{0, 1}, {1, 1}, {1, 0}, {0, 1}, {1, 0}, {0, 0}}) {
    auto share = [](float part) { return static_cast<uint16_t>(part * 65535); };
    *to++ = {start + along * corner.y + across * (corner.x - 0.5f),
             {_startWidth / width, 0},
             color,
             {share(corner.x), share(corner.y)}};
  }
  _quad.Finish();
  // The first shared material wins; the built-in one, made once for all beams, serves those
  // without.
  const Ref<engine::Material>& material = SharedMaterials().empty() ? own : SharedMaterials().front();
  const PropertyBlock* block = HasProperties() ? &Properties() : nullptr;
  if (detail::UseMaterial(view, material, 0, {}, block)) _quad.Draw(0, detail::VerticesOfQuad);
}

}  // namespace engine
