/*
 * Declares a renderer whose beam is set by a colour, a length and a width at either end. Draw
 * turns these into a quad kept in the object's own buffer, and Prepare reports them beforehand.
 */
#pragma once
#include "engine/render/QuadBuffer.h"
#include "engine/render/Renderer.h"

namespace engine {

// The visible cone of a spotlight, along its object's forward direction.
class LightBeam : public Renderer {
public:
  engine::Color Color() const { return _color; }
  void SetColor(engine::Color color) { _color = color; }
  float Length() const { return _length; }
  void SetLength(float length) { _length = length; }
  float StartWidth() const { return _startWidth; }
  void SetStartWidth(float width) { _startWidth = width; }
  float EndWidth() const { return _endWidth; }
  void SetEndWidth(float width) { _endWidth = width; }

  engine::Bounds Bounds() const override;

  void Prepare(const detail::DrawEntry& entry, detail::Look& look) override;
  void Draw(const detail::View& view, const detail::DrawEntry& entry) override;
  FIELDS_ON(Renderer, AS(Color, _color), AS(Length, _length), AS(StartWidth, _startWidth), AS(EndWidth, _endWidth))

private:
  // Draw multiplies the colour by its alpha, so a lower alpha means a fainter beam.
  engine::Color _color{1, 1, 1, 0.5f};
  float _length = 5;
  // Full widths, not radii: the bounds take half of them.
  float _startWidth = 0.2f;
  float _endWidth = 2;
  detail::QuadBuffer _quad;
};

}  // namespace engine
