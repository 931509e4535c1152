#include "engine/render/WorldSprite.h"

#include "engine/object/Transform.h"
#include "engine/render/ShaderProgram.h"
#include "engine/ui/UiMesh.h"

namespace engine {

REGISTER(WorldSprite);

Rect WorldSprite::Rect() const {
  if (!_sprite) return {};
  Vec2 size = _sprite->Size(), pivot = _sprite->Pivot();
  return {-pivot.x * size.x, -pivot.y * size.y, size.x, size.y};
}

Bounds WorldSprite::Bounds() const {
  const Mat4& matrix = Transform()->WorldMatrix();
  engine::Rect rect = Rect();
  Vec3 x = matrix.Direction({rect.Width / 2, 0, 0}), y = matrix.Direction({0, rect.Height / 2, 0});
  Vec3 extents{std::abs(x.x) + std::abs(y.x), std::abs(x.y) + std::abs(y.y), std::abs(x.z) + std::abs(y.z)};
  return {matrix.Point(Vec3(rect.Center())), extents};
}

void WorldSprite::Prepare(const detail::DrawEntry& entry, detail::Look& look) {
  Renderer::Prepare(entry, look);
  look.Add(_sprite);
  look.Add(_color);
  if (_sprite && _sprite->Texture()) look.Add(_sprite->Texture()->Version());
}

void WorldSprite::Draw(const detail::View& view, const detail::DrawEntry&) {
  if (!_sprite || !_sprite->Texture()) return;
  const Mat4& matrix = Transform()->WorldMatrix();
  engine::Rect rect = Rect(), uv = _sprite->Uv();
  uint32_t color = PackColor({_color.R * _color.A, _color.G * _color.A, _color.B * _color.A, _color.A});
  detail::QuadVertex* to = _quad.Write(detail::VerticesOfQuad);
  for (Vec2 corner : {Vec2{0, 1}, {1, 1}, {1, 0}, {0, 1}, {1, 0}, {0, 0}}) {
    Vec2 place = rect.Min() + Scale(corner, rect.Size());
    auto share = [](float part) { return static_cast<uint16_t>(part * 65535); };
    *to++ = {matrix.Point(Vec3(place)),
             {uv.X + corner.x * uv.Width, uv.Top() - corner.y * uv.Height},
             color,
             {share(corner.x), share(corner.y)}};
  }
  _quad.Finish();
  Ref<engine::Material> material = SharedMaterials().empty() ? Ref<engine::Material>() : SharedMaterials().front();
  const PropertyBlock* block = HasProperties() ? &Properties() : nullptr;
  if (detail::UseMaterial(view, material, _sprite->Texture()->GraphicsId(), {}, block))
    _quad.Draw(0, detail::VerticesOfQuad);
}

}  // namespace engine
