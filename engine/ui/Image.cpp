/*
 * Builds the mesh of a rectangle that shows a sprite or a plain colour, whole or in part.
 * BuildMesh sends a radial fill below 1 to AddSector, which makes triangles; all else becomes
 * pieces, each a place and its part of the texture, which Trim cuts at the end of the fill before
 * they turn into quads. Setters mark the mesh dirty, while IsMeshOutdated notices a changed scale.
 */
#include "engine/ui/Image.h"

#include <array>

namespace engine {

REGISTER(Image);

namespace {

struct Piece {
  engine::Rect Place, Uv;
};

// Where a side is cut: its ends and the borders between. A side too short for its borders shrinks them.
std::array<float, 4> Cuts(float start, float length, float low, float high) {
  // Borders of 30 and 10 on a side of 20 shrink by 0.5 to 15 and 5, which leaves an empty middle
  // instead of a negative one.
  float fit = low + high > length && low + high > 0 ? length / (low + high) : 1;
  return {start, start + low * fit, start + length - high * fit, start + length};
}

// A bar has borders only at its sides. It keeps the shape of its ends at any height and under its own scale.
bool IsBar(const engine::Sprite& sprite) {
  Vec4 border = sprite.Border();
  return border != Vec4() && border.y == 0 && border.w == 0;
}

// How much higher than wide its own scale shows it.
float StretchOf(const engine::Transform& place) {
  Vec3 scale = place.LocalScale();
  return scale.x != 0 && scale.y != 0 ? std::abs(scale.y / scale.x) : 1;
}

void AddPieces(std::vector<Piece>& pieces, const engine::Sprite& sprite, engine::Rect place, float barStretch) {
  engine::Rect uv = sprite.Uv();
  // x, y, z and w are the left, bottom, right and top border, in units of the sprite's size.
  Vec4 border = sprite.Border();
  if (border == Vec4()) return pieces.push_back({place, uv});
  float x = uv.Width / sprite.Size().x, y = uv.Height / sprite.Size().y;
  // A bar 20 high with ends 10 wide, placed 40 high, gets ends 20 wide. Under its own scale of (2,
  // 1) the stretch of 0.5 makes them 10, which that scale doubles again.
  float ends = barStretch > 0 ? place.Height / sprite.Size().y * barStretch : 1;
  auto columns = Cuts(place.X, place.Width, border.x * ends, border.z * ends);
  auto rows = Cuts(place.Y, place.Height, border.y, border.w);
  std::array us{uv.X, uv.X + border.x * x, uv.Right() - border.z * x, uv.Right()};
  std::array vs{uv.Top(), uv.Top() - border.y * y, uv.Y + border.w * y, uv.Y};  // the lower row has the higher v
  for (int row = 0; row < 3; row++) {
    for (int column = 0; column < 3; column++) {
      engine::Rect part{columns[column], rows[row], columns[column + 1] - columns[column], rows[row + 1] - rows[row]};
      // Trim divides by the length of a piece, so empty ones must not get in.
      if (part.Width <= 0 || part.Height <= 0) continue;
      pieces.push_back({part, {us[column], vs[row + 1], us[column + 1] - us[column], vs[row] - vs[row + 1]}});
    }
  }
}

Piece FitPiece(const engine::Sprite& sprite, engine::Rect place, Vec2 pivot, ImageFit fit) {
  auto partOf = [](engine::Rect whole, Vec2 share, Vec2 side) {
    return engine::Rect{whole.X + whole.Width * (1 - share.x) * side.x, whole.Y + whole.Height * (1 - share.y) * side.y,
                        whole.Width * share.x, whole.Height * share.y};
  };
  // A sprite of 200 by 100 in a place of 100 by 100 gives 2 and the share (1, 0.5). Contain uses
  // the full width and half the height of the place; Cover swaps the shares and shows half the
  // width of the sprite.
  float wider = sprite.Size().x * place.Height / (sprite.Size().y * place.Width);  // the sprite than the place
  Vec2 share{std::min(1.0f, wider), std::min(1.0f, 1 / wider)};
  if (fit == ImageFit::Contain) return {partOf(place, share, pivot), sprite.Uv()};
  // v grows downwards, so the pivot's y is turned over: at 1 the top of the sprite stays.
  return {place, partOf(sprite.Uv(), {share.y, share.x}, {pivot.x, 1 - pivot.y})};
}

// Cuts off what lies beyond the filled part; false when nothing is left.
bool Trim(Piece& piece, float end, bool isHorizontal) {
  float& length = isHorizontal ? piece.Place.Width : piece.Place.Height;
  // A piece from 20 to 40 with the fill ending at 25 keeps 0.25 of itself.
  float left = (end - (isHorizontal ? piece.Place.X : piece.Place.Y)) / length;
  if (left <= 0) return false;
  if (left >= 1) return true;
  length *= left;
  if (isHorizontal) {
    piece.Uv.Width *= left;
  } else {
    // The top goes, and it has the lowest v; the sum of Y and Height stays the same.
    piece.Uv.Y += piece.Uv.Height * (1 - left);
    piece.Uv.Height *= left;
  }
  return true;
}

void AddSector(UiMesh& mesh, engine::Rect place, engine::Rect uv, float fill, uint32_t color) {
  auto corner = [&](float turn) {
    Vec2 way{std::sin(turn * 2 * Pi), std::cos(turn * 2 * Pi)};
    // Dividing by the longer part carries the direction to the edge of the square: a turn of 0.125
    // lands on the corner (1, 1).
    Vec2 at = Vec2{0.5f, 0.5f} + way * (0.5f / std::max(std::abs(way.x), std::abs(way.y)));
    return UiVertex{{place.X + at.x * place.Width, place.Y + at.y * place.Height},
                    {uv.X + at.x * uv.Width, uv.Top() - at.y * uv.Height},
                    color};
  };
  UiVertex middle{place.Center(), uv.Center(), color};
  float from = 0;
  // The stops are the corners and the full turn, so each outer edge is straight. A fill of 0.5
  // gives three triangles, ending at 0.125, 0.375 and 0.5.
  for (float to : {0.125f, 0.375f, 0.625f, 0.875f, 1.0f}) {
    if (from >= fill) break;
    mesh.Vertices.insert(mesh.Vertices.end(), {middle, corner(from), corner(std::min(to, fill))});
    from = to;
  }
}

}  // namespace

void Image::SetSprite(const Ref<engine::Sprite>& sprite) {
  if (_sprite == sprite) return;
  _sprite = sprite;
  SetMeshDirty();
}

void Image::SetFill(float fill) {
  if (std::exchange(_fill, fill) != fill) SetMeshDirty();
}

void Image::UseNativeSize() {
  if (!_sprite || !RectTransform()) return;
  engine::RectTransform& rect = *RectTransform();
  // With both anchors in one place the size no longer depends on the parent.
  rect.SetAnchorMax(rect.AnchorMin());
  rect.SetSize(_sprite->Size());
}

bool Image::IsMeshOutdated() const { return _barStretch > 0 && _barStretch != StretchOf(*Transform()); }

void Image::BuildMesh(UiMesh& mesh) {
  // Reset before any return, so that only the mesh of a bar is checked against the scale.
  _barStretch = 0;
  // A reference with a link that leads to no sprite draws nothing; one without a link gives the
  // plain rectangle.
  bool isGone = _sprite.Raw().Link && !_sprite;
  engine::Rect rect = RectTransform()->Rect();
  if (isGone || _fill <= 0 || rect.Width <= 0 || rect.Height <= 0) return;
  uint32_t color = PackColor(Color());
  mesh.Use(_sprite ? _sprite->Texture() : Ref<engine::Texture>());
  if (_fillKind == engine::FillKind::Radial && _fill < 1) {
    return AddSector(mesh, rect, _sprite ? _sprite->Uv() : engine::Rect(), _fill, color);
  }
  static std::vector<Piece> pieces;
  pieces.clear();
  if (_sprite && _fit != ImageFit::Stretch) {
    pieces.push_back(FitPiece(*_sprite, rect, RectTransform()->Pivot(), _fit));
  } else if (_sprite) {
    if (IsBar(*_sprite)) _barStretch = StretchOf(*Transform());
    AddPieces(pieces, *_sprite, rect, _barStretch);
  } else {
    pieces.push_back({rect, {}});
  }
  bool isHorizontal = _fillKind == engine::FillKind::Horizontal;
  float end = isHorizontal ? rect.X + rect.Width * _fill : rect.Y + rect.Height * _fill;
  for (Piece& piece : pieces) {
    if (_fill >= 1 || Trim(piece, end, isHorizontal)) mesh.AddQuad(piece.Place, piece.Uv, color);
  }
}

}  // namespace engine
