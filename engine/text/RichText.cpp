#include "engine/text/RichText.h"

#include "engine/app/Frame.h"
#include "engine/render/Material.h"

namespace engine {

REGISTER(RichText);

namespace {

constexpr float WidestOutline = 0.125f;  // in font sizes
constexpr const char* TextShader = "Ui/Text";

const detail::ShaderEntry textShader(detail::ShaderSource{TextShader,
                                                          {{"_GlowPower", detail::ShaderValue::Float},
                                                           {"_GlowColor", detail::ShaderValue::Color, {1, 1, 1, 1}},
                                                           {"_OutlineWidth", detail::ShaderValue::Float},
                                                           {"_OutlineColor", detail::ShaderValue::Color, {0, 0, 0, 1}}},
                                                          R"(
  vec4 shown = texture(_MainTex, Uv) * Color;
  return vec4(mix(shown.rgb, _GlowColor.rgb * shown.a, clamp(_GlowPower * _GlowColor.a, 0.0, 1.0)), shown.a);
)"});

// Of all rich texts that have not been given another.
Ref<Material>& CommonMaterial() {
  static Ref<Material> material;
  return material;
}
const detail::Module richTexts(60, nullptr, [] { CommonMaterial() = {}; });

}  // namespace

Ref<engine::Material> RichText::SharedMaterial() {
  if (!Material()) {
    if (!CommonMaterial()) CommonMaterial() = engine::Material::New(FindShader(TextShader));
    SetMaterial(CommonMaterial());
  }
  return Material();
}

Ref<engine::Material> RichText::OwnMaterial() {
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

void RichText::Paint(detail::TextPaint& paint) const {
  TextGraphic::Paint(paint);
  paint.Color = paint.Color * _faceColor;
  paint.OutlineColor = _outlineColor;
  float width = _outlineWidth;
  if (Material() && Material()->GetFloat("_OutlineWidth") > width) {
    width = Material()->GetFloat("_OutlineWidth");
    paint.OutlineColor = Material()->GetColor("_OutlineColor");
  }
  paint.OutlineWidth = width * WidestOutline * paint.FontSize;
  if (_hasGradient) paint.Corners = &_gradient;
}

}  // namespace engine
