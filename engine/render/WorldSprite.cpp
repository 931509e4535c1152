/*
 * Draws a sprite as one quad in the plane of its object. Rect lays out the sprite in local units
 * with the pivot at the origin, and both Bounds and Draw take it through the world matrix, so that
 * they agree.
 */
#include "engine/render/WorldSprite.h"

#include "engine/object/Transform.h"

namespace engine {

REGISTER(WorldSprite);

Rect WorldSprite::Rect() const {
  if (!_sprite) return {};
  Vec2 size = _sprite->Size(), pivot = _sprite->Pivot();
  // A size of 2 by 1 with a pivot of (0.5, 0.5) reaches from (-1, -0.5) to (1, 0.5).
  return {-pivot.x * size.x, -pivot.y * size.y, size.x, size.y};
}

Bounds WorldSprite::Bounds() const {
  const Mat4& matrix = Transform()->WorldMatrix();
  engine::Rect rect = Rect();
  Vec3 x = matrix.Direction({rect.Width / 2, 0, 0}), y = matrix.Direction({0, rect.Height / 2, 0});
  // The half sides are turned into the world and their absolute parts added, which gives the
  // smallest upright box around them. The 2 by 1 sprite turned by 90 degrees about z gets extents
  // of 0.5, 1 and 0.
  Vec3 extents{std::abs(x.x) + std::abs(y.x), std::abs(x.y) + std::abs(y.y), std::abs(x.z) + std::abs(y.z)};
  return {matrix.Point(Vec3(rect.Center())), extents};
}

void WorldSprite::Prepare(const detail::DrawEntry& entry, detail::Look& look) {
  Renderer::Prepare(entry, look);
  look.Add(_sprite);
  look.Add(_color);
  // The same texture can get new content, which the sprite's reference alone would not show.
  if (_sprite && _sprite->Texture()) look.Add(_sprite->Texture()->Version());
}

void WorldSprite::Draw(const detail::View& view, const detail::DrawEntry&) {
  if (!_sprite || !_sprite->Texture()) return;
  const Mat4& matrix = Transform()->WorldMatrix();
  engine::Rect rect = Rect(), uv = _sprite->Uv();
  detail::QuadVertex* to = _quad.Write(detail::VerticesOfQuad);
  for (Vec2 corner : detail::CornersOfQuad) {
    Vec2 place = rect.Min() + Scale(corner, rect.Size());
    *to++ = detail::CornerVertex(matrix.Point(Vec3(place)), corner, uv, _color);
  }
  _quad.Finish();
  DrawQuads(view, _sprite->Texture()->GraphicsId(), _quad, detail::VerticesOfQuad);
}

}  // namespace engine
