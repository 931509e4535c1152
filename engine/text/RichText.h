#pragma once
#include "engine/text/TextGraphic.h"
#include "engine/text/TextMesh.h"

namespace engine {

// A text with outline, bold letters and a blend of colours.
class RichText : public TextGraphic {
public:
  // Multiplied with Color.
  void SetFaceColor(engine::Color color) { Redraw(_faceColor, color); }
  engine::Color OutlineColor() const { return _outlineColor; }
  void SetOutlineColor(engine::Color color) { Redraw(_outlineColor, color); }
  // 0…1; 1 is an eighth of the font size.
  float OutlineWidth() const { return _outlineWidth; }
  void SetOutlineWidth(float width) { Redraw(_outlineWidth, width); }
  bool Bold() const { return _bold; }
  void SetBold(bool bold) { Reshape(_bold, bold); }
  // Shown while it is switched on.
  const TextCorners& Gradient() const { return _gradient; }
  void SetGradient(const TextCorners& corners) { Redraw(_gradient, corners); }
  bool HasGradient() const { return _hasGradient; }
  void SetHasGradient(bool has) { Redraw(_hasGradient, has); }

  // The material that it shares with other texts, and a copy of its own, made on the first call. Its
  // "_OutlineWidth" and "_OutlineColor" hold where they are wider than those above; "_GlowPower" (0…1) lights the
  // letters up and lays a halo of "_GlowColor" around them. Changes show by themselves.
  Ref<engine::Material> SharedMaterial();
  Ref<engine::Material> OwnMaterial();
  void RefreshMargins() { SetMeshDirty(); }

  // What a text would take without wrapping.
  Vec2 PreferredSize(std::string_view text) const { return Measure(text); }

  void OnLate() override { Redraw(_shownValues, ValuesOfMaterial()); }
  FIELDS_ON(TextGraphic, AS(FaceColor, _faceColor), AS(OutlineColor, _outlineColor), AS(OutlineWidth, _outlineWidth),
            AS(Bold, _bold), AS(HasGradient, _hasGradient), AS(TopLeftColor, _gradient.TopLeft),
            AS(TopRightColor, _gradient.TopRight), AS(BottomLeftColor, _gradient.BottomLeft),
            AS(BottomRightColor, _gradient.BottomRight))

protected:
  Ref<engine::Font> ShownFont() const override;
  void Paint(detail::TextPaint& paint) const override;

private:
  // What the mesh takes from the material.
  struct MaterialValues {
    float OutlineWidth = 0;
    engine::Color OutlineColor, HaloColor = engine::Color::Clear();
    bool operator==(const MaterialValues&) const = default;
  };
  MaterialValues ValuesOfMaterial() const;

  engine::Color _faceColor;
  engine::Color _outlineColor = engine::Color::Black();
  float _outlineWidth = 0;
  bool _bold = false;
  bool _hasGradient = false;
  TextCorners _gradient;
  Ref<engine::Material> _ownMaterial;
  MaterialValues _shownValues;
};

}  // namespace engine
