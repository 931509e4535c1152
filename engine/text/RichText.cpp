/*
 * Merges two sources of a text's look: the component's own fields and the values of its material.
 * ValuesOfMaterial reads outline and glow from the material, and Paint combines them with the
 * fields. Texts without a material get a common one on the first call of SharedMaterial, while
 * OwnMaterial swaps in a copy.
 */
#include "engine/text/RichText.h"

#include "engine/app/App.h"
#include "engine/render/Material.h"

namespace engine {

REGISTER(RichText);

namespace {

constexpr float WidestOutline = 0.125f;  // in font sizes
constexpr const char* TextShader = "Ui/Text";

// The glow moves the colour at most halfway towards the alpha value: with white at power 1 the
// light is 0.5, and 0.2 at alpha 1 becomes 0.2 + 0.8 * 0.5 = 0.6.
const detail::ShaderEntry textShader(detail::ShaderSource{TextShader,
                                                          {{"_GlowPower", detail::ShaderValue::Float},
                                                           {"_GlowColor", detail::ShaderValue::Color, {1, 1, 1, 1}},
                                                           {"_OutlineWidth", detail::ShaderValue::Float},
                                                           {"_OutlineColor", detail::ShaderValue::Color, {0, 0, 0, 1}}},
                                                          R"(
  vec4 shown = texture(_MainTex, Uv) * Color;
  vec3 light = _GlowColor.rgb * clamp(_GlowPower * _GlowColor.a, 0.0, 1.0) * 0.5;
  return vec4(shown.rgb + (shown.a - shown.rgb) * light, shown.a);
)"});

// Of all rich texts that have not been given another.
Ref<Material>& CommonMaterial() {
  static Ref<Material> material;
  return material;
}
// Lets the common material go at shutdown instead of with the other statics at the end of the
// process.
const App::OnShutdown resetMaterial([] { CommonMaterial() = {}; });

}  // namespace

Ref<engine::Material> RichText::SharedMaterial() {
  if (!Material()) {
    if (!CommonMaterial()) CommonMaterial() = engine::Material::New(FindShader(TextShader));
    SetMaterial(CommonMaterial());
  }
  return Material();
}

Ref<engine::Material> RichText::OwnMaterial() {
  // If another material was set since the last call, the old copy is dropped and a new one is made
  // from the current material.
  if (!_ownMaterial || Material() != _ownMaterial) {
    _ownMaterial = engine::Material::Copy(SharedMaterial());
    SetMaterial(_ownMaterial);
  }
  return _ownMaterial;
}

Ref<engine::Font> RichText::ShownFont() const {
  Ref<engine::Font> font = TextGraphic::ShownFont();
  return _bold ? font->Bold() : font;
}

RichText::MaterialValues RichText::ValuesOfMaterial() const {
  static const Property width = "_OutlineWidth", color = "_OutlineColor", power = "_GlowPower", glow = "_GlowColor";
  const Ref<engine::Material>& material = Material();
  if (!material) return {};
  MaterialValues values{material->GetFloat(width), material->GetColor(color)};
  engine::Color halo = material->GetColor(glow);
  if (material->GetFloat(power) > 0) values.HaloColor = halo.WithAlpha(halo.A * material->GetFloat(power));
  return values;
}

void RichText::Paint(detail::TextPaint& paint) const {
  TextGraphic::Paint(paint);
  paint.Color = paint.Color * _faceColor;
  MaterialValues values = ValuesOfMaterial();
  // The wider outline brings its own colour along; on a tie the field's colour holds.
  paint.OutlineColor = values.OutlineWidth > _outlineWidth ? values.OutlineColor : _outlineColor;
  // A width of 0.5 at font size 24 gives 0.5 * 0.125 * 24 = 1.5.
  paint.OutlineWidth = std::max(values.OutlineWidth, _outlineWidth) * WidestOutline * paint.FontSize;
  paint.HaloColor = values.HaloColor;
  // Points into this component, so the paint must not outlive it.
  if (_hasGradient) paint.Corners = &_gradient;
}

}  // namespace engine
