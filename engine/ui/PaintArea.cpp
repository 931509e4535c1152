/*
 * Gathers masks into clipping planes and, while all of them are upright, one common rectangle,
 * then cuts quads to what is left. Limit narrows the area mask by mask; Cut afterwards rewrites
 * the vertices, six to a quad, by the rectangle for upright quads and by the planes for the
 * others. Coverage works apart from this: it marks the fields of a coarse net as bits, so two
 * shapes that share a field touch even if they don't overlap.
 */
#include "engine/ui/PaintArea.h"

#include <algorithm>

#include "engine/math/PlaneFrame.h"

namespace engine::detail {

namespace {

uint32_t Mix(uint32_t a, uint32_t b, float part) {
  if (a == b) return a;
  uint32_t mixed = 0;
  for (int shift = 0; shift < 32; shift += 8) {
    float from = static_cast<float>(a >> shift & 255), to = static_cast<float>(b >> shift & 255);
    // Adding 0.5 rounds instead of cutting off: half way from 0 to 255 gives 128, not 127.
    mixed |= static_cast<uint32_t>(LerpFree(from, to, part) + 0.5f) << shift;
  }
  return mixed;
}

QuadVertex Mix(const QuadVertex& a, const QuadVertex& b, float part) {
  QuadVertex mixed{LerpFree(a.Position, b.Position, part), LerpFree(a.Uv, b.Uv, part), Mix(a.Color, b.Color, part)};
  for (int i = 0; i < 2; i++) {
    mixed.Place[i] = static_cast<uint16_t>(LerpFree(a.Place[i], b.Place[i], part));
  }
  return mixed;
}

// A quad as UiMesh::AddQuad makes it, not turned.
bool IsUprightQuad(const QuadVertex* v) {
  auto at = [&](int i) { return v[i].Position; };
  return at(0) == at(3) && at(2) == at(4) && at(0).x == at(5).x && at(1).x == at(2).x && at(0).y == at(1).y &&
         at(2).y == at(5).y;
}

// Moves both ends of one side pair to the limits; false when nothing is left between them.
bool Shorten(QuadVertex& a1, QuadVertex& b1, QuadVertex& a2, QuadVertex& b2, float Vec3::*axis, float min, float max) {
  float from = a1.Position.*axis, to = b1.Position.*axis;
  if (from == to) return false;
  // Shares of the way from one end to the other, so a side may run either way: from 10 to 110
  // within 30 to 60 gives 0.2 and 0.5. A side wholly outside has both ends clamped to the same
  // limit, which makes start equal end.
  float start = (std::clamp(from, min, max) - from) / (to - from),
        end = (std::clamp(to, min, max) - from) / (to - from);
  if (start == end) return false;
  for (auto [a, b] : {std::pair(&a1, &b1), std::pair(&a2, &b2)}) {
    // Both are mixed before either is stored, as each needs the two old ends.
    QuadVertex first = Mix(*a, *b, start), last = Mix(*a, *b, end);
    *a = first;
    *b = last;
  }
  return true;
}

// Keeps its corners in one line, as software drivers want it.
bool CutUpright(QuadVertex* v, Vec2 min, Vec2 max) {
  QuadVertex leftTop = v[0], rightTop = v[1], rightBottom = v[2], leftBottom = v[5];
  if (!Shorten(leftTop, rightTop, leftBottom, rightBottom, &Vec3::x, min.x, max.x)) return false;
  if (!Shorten(leftTop, leftBottom, rightTop, rightBottom, &Vec3::y, min.y, max.y)) return false;
  v[0] = v[3] = leftTop;
  v[1] = rightTop;
  v[2] = v[4] = rightBottom;
  v[5] = leftBottom;
  return true;
}

float Inside(const PaintArea::Plane& plane, Vec3 point) { return Dot(plane.Normal, point) + plane.Distance; }

void CutTriangle(const std::vector<PaintArea::Plane>& planes, const QuadVertex* triangle,
                 std::vector<QuadVertex>& result) {
  static std::vector<QuadVertex> shape, cut;
  shape.assign(triangle, triangle + 3);
  for (auto& plane : planes) {
    cut.clear();
    for (size_t i = 0; i < shape.size(); i++) {
      const QuadVertex &a = shape[i], &b = shape[(i + 1) % shape.size()];
      float atA = Inside(plane, a.Position), atB = Inside(plane, b.Position);
      if (atA >= 0) cut.push_back(a);
      // One value is negative and the other is not, so the divisor can't be 0: 3 and -1 cut at
      // 0.75 of the edge.
      if ((atA >= 0) != (atB >= 0)) cut.push_back(Mix(a, b, atA / (atA - atB)));
    }
    std::swap(shape, cut);
    if (shape.empty()) return;
  }
  for (size_t i = 2; i < shape.size(); i++) result.insert(result.end(), {shape[0], shape[i - 1], shape[i]});
}

}  // namespace

void PaintArea::Limit(const RectTransform& mask) {
  const Mat4& matrix = mask.WorldMatrix();
  PlaneFrame frame(matrix);
  Rect rect = mask.Rect();
  bool isHidden = !frame.IsValid || rect.Width <= 0 || rect.Height <= 0;
  if (isHidden) {
    // Without a direction the plane gives -1 for every point, so it cuts away whatever goes by the
    // planes; the empty bounds do the same for upright quads.
    Planes.push_back({{}, -1});
    Max = Min;
    return;
  }
  Planes.push_back({frame.X, frame.Start.x - rect.X});
  Planes.push_back({-frame.X, rect.Right() - frame.Start.x});
  Planes.push_back({frame.Y, frame.Start.y - rect.Y});
  Planes.push_back({-frame.Y, rect.Top() - frame.Start.y});
  bool isUpright = matrix.M[1] == 0 && matrix.M[2] == 0 && matrix.M[4] == 0 && matrix.M[6] == 0;
  // One turned mask settles it for good; from then on the bounds go unused and the planes decide.
  IsUpright &= isUpright;
  if (!isUpright) return;
  Vec2 a = matrix.Point(Vec3(rect.Min())).XY(), b = matrix.Point(Vec3(rect.Max())).XY();
  Min = {std::max(Min.x, std::min(a.x, b.x)), std::max(Min.y, std::min(a.y, b.y))};
  Max = {std::min(Max.x, std::max(a.x, b.x)), std::min(Max.y, std::max(a.y, b.y))};
}

void PaintArea::Cut(std::vector<QuadVertex>& vertices, size_t first) const {
  static std::vector<QuadVertex> result;
  result.clear();
  for (size_t i = first; i < vertices.size(); i += VerticesOfQuad) {
    QuadVertex* quad = &vertices[i];
    if (IsUpright && IsUprightQuad(quad)) {
      if (Min.x < Max.x && Min.y < Max.y && CutUpright(quad, Min, Max)) {
        result.insert(result.end(), quad, quad + VerticesOfQuad);
      }
      continue;
    }
    CutTriangle(Planes, quad, result);
    CutTriangle(Planes, quad + 3, result);
    // An odd number of triangles gets one more, all in one point, so that whole quads remain: 9
    // vertices become 12.
    if (result.size() % VerticesOfQuad != 0) result.insert(result.end(), 3, result.back());
  }
  vertices.resize(first);
  vertices.insert(vertices.end(), result.begin(), result.end());
}

Coverage::Fields Coverage::Of(const PixelGrid& grid, Vec2 min, Vec2 max) {
  // The default fields are the whole net, so without an upright grid a shape touches whatever has
  // been added.
  if (!grid.IsUpright) return {};
  Vec2 low = grid.ToPixels(min), high = grid.ToPixels(max);
  auto field = [](float place, float size, int count) {
    // Places off the screen fall into the outermost fields. Pixel 960 of 1920 lands in column 64
    // of 128.
    return static_cast<int>(std::clamp(place / size * static_cast<float>(count), 0.0f, static_cast<float>(count - 1)));
  };
  return {field(low.x, grid.Size.x, Columns), field(high.x, grid.Size.x, Columns), field(low.y, grid.Size.y, Rows),
          field(high.y, grid.Size.y, Rows)};
}

Coverage::Row Coverage::Bits(const Fields& fields) {
  Row all = ~Row(0);
  // Left 2 and Right 4 give the bits 2, 3 and 4; both ends are included.
  return all << fields.Left & all >> (Columns - 1 - fields.Right);
}

bool Coverage::Touches(const Fields& fields) const {
  Row bits = Bits(fields);
  for (int row = fields.Bottom; row <= fields.Top; row++) {
    if (_rows[row] & bits) return true;
  }
  return false;
}

void Coverage::Add(const Fields& fields) {
  Row bits = Bits(fields);
  for (int row = fields.Bottom; row <= fields.Top; row++) _rows[row] |= bits;
}

}  // namespace engine::detail
