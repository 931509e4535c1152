#pragma once
#include "engine/render/QuadBuffer.h"
#include "engine/render/Renderer.h"

namespace engine {

// A sprite in the world, as large as its Size says.
class WorldSprite : public Renderer {
public:
  const Ref<engine::Sprite>& Sprite() const { return _sprite; }
  void SetSprite(const Ref<engine::Sprite>& sprite) { _sprite = sprite; }
  engine::Color Color() const { return _color; }
  void SetColor(engine::Color color) { _color = color; }

  engine::Bounds Bounds() const override;

  void Prepare(const detail::DrawEntry& entry, detail::Look& look) override;
  void Draw(const detail::View& view, const detail::DrawEntry& entry) override;
  FIELDS_ON(Renderer, AS(Sprite, _sprite), AS(Color, _color))

private:
  // About its own place.
  engine::Rect Rect() const;

  Ref<engine::Sprite> _sprite;
  engine::Color _color;
  detail::QuadBuffer _quad;
};

}  // namespace engine
