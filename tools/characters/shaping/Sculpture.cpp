/*
 * Builds triangle surfaces with bones, tints and normals. Tube, Ball, Ring, Box, Lathe, Cloth and
 * both Add methods describe their surface as a function of row and column and leave the rest to
 * Grid; Cord goes through Tube. Grid stores the points by Push, which applies the current place,
 * joins them with AddTriangle, lets Turn settle which way a closed surface faces, and ends with
 * SmoothNormals. All grids append to the same two lists, so Turn and SmoothNormals are told where
 * the newest grid starts and leave older triangles alone.
 */
#include "tools/characters/shaping/Sculpture.h"

#include <map>
#include <tuple>
#include <utility>

namespace characters {

Influence On(int bone) {
  Influence influence;
  influence.Bones[0] = static_cast<uint16_t>(bone);
  return influence;
}

// Clamping keeps both weights within 0…1 and their sum at 1, whatever `t` is.
Influence Between(int first, int second, float t) {
  Influence influence = On(first);
  t = std::clamp(t, 0.0f, 1.0f);
  influence.Bones[1] = static_cast<uint16_t>(second);
  influence.Weights[0] = 1 - t;
  influence.Weights[1] = t;
  return influence;
}

// The chain must hold at least one bone. With three bones, t = 0.75 gives place 1.5 and so an even
// split between the second and the third.
Influence OnChain(const std::vector<int>& chain, float t) {
  auto last = static_cast<int>(chain.size()) - 1;
  if (last == 0) return On(chain[0]);
  float place = std::clamp(t, 0.0f, 1.0f) * last;
  // At t = 1 the place is `last` itself; stepping back by one keeps `i + 1` inside the chain and
  // gives that bone the full share.
  int i = std::min(static_cast<int>(place), last - 1);
  return Between(chain[i], chain[i + 1], place - i);
}

// Sums the weights by bone, so that a bone found in both counts once. Half of bones 1 and 2 in
// equal parts with half of 2 and 3 gives 0.25, 0.5 and 0.25.
Influence Blended(const Influence& first, const Influence& second, float t) {
  t = std::clamp(t, 0.0f, 1.0f);
  std::map<uint16_t, float> weights;
  for (int i = 0; i < 4; i++) {
    weights[first.Bones[i]] += first.Weights[i] * (1 - t);
    weights[second.Bones[i]] += second.Weights[i] * t;
  }
  Influence influence;
  float sum = 0;
  for (int i = 0; i < 4; i++) {
    // Takes the heaviest bone left and sets its entry to 0, so that the next pass finds another.
    // Of up to eight bones the lightest are lost.
    auto heaviest = std::ranges::max_element(weights, {}, [](auto& entry) { return entry.second; });
    if (heaviest->second <= 0) break;
    influence.Bones[i] = heaviest->first;
    sum += influence.Weights[i] = std::exchange(heaviest->second, 0.0f);
  }
  // Makes up for the bones that were dropped, so that the weights sum to 1 again. At least one
  // input weight has to count, or the sum is 0.
  for (float& weight : influence.Weights) weight /= sum;
  return influence;
}

int Sculpture::Push(Point point, characters::Tint tint) {
  // On a fine raster, so that points in one place are equal to the last bit.
  constexpr float raster = 16384;
  // The raster applies after the place, thus to the final position: 0.1 becomes 1638 / 16384,
  // about 0.09998. Adding 0 turns -0 into 0, which would otherwise differ in its bits.
  Vec3 place = _place.Point(point.Place);
  auto snap = [](float value) { return std::round(value * raster) / raster + 0.0f; };
  point.Place = {snap(place.x), snap(place.y), snap(place.z)};
  point.Tint = tint;
  _points.push_back(point);
  return static_cast<int>(_points.size()) - 1;
}

void Sculpture::AddTriangle(int a, int b, int c) {
  Vec3 p = _points[a].Place, q = _points[b].Place, r = _points[c].Place;
  // Drops triangles without area, such as those at the poles of a ball, where a whole row falls on
  // one point. They would have no normal to give.
  if (Length(Cross(q - p, r - p)) > 1e-9f) _triangles.insert(_triangles.end(), {a, b, c});
}

// A row's tint belongs to the band between it and the next, so `tint` is asked for rows 0 to rows
// - 2. `shape` can be called twice for one row and must give the same point both times.
void Sculpture::Grid(int rows, int columns, bool isClosed, const Shape& shape, const Tints& tint, Side side) {
  size_t firstPoint = _points.size(), firstTriangle = _triangles.size();
  auto push = [&](int row, characters::Tint color) {
    std::vector<int> line;
    for (int column = 0; column < columns; column++) line.push_back(Push(shape(row, column), color));
    return line;
  };
  std::vector<int> low, high;
  for (int row = 0; row + 1 < rows; row++) {
    // Shares the points of the last band if the tint goes on; otherwise the row is pushed again in
    // the new tint. So no triangle mixes tints, which Take relies on. Four rows with bands A, B, B
    // store five rows of points.
    low = row > 0 && tint(row) == tint(row - 1) ? high : push(row, tint(row));
    high = push(row + 1, tint(row));
    // An open grid leaves out the strip from the last column back to the first.
    for (int column = 0; column < (isClosed ? columns : columns - 1); column++) {
      int next = (column + 1) % columns;
      AddTriangle(low[column], low[next], high[column]);
      AddTriangle(low[next], high[next], high[column]);
    }
  }
  // Has to come before the normals, which follow the winding. Open grids keep the winding that
  // their rows and columns give.
  if (isClosed && side != Side::AsGiven) Turn(firstTriangle, side);
  SmoothNormals(firstPoint, firstTriangle);
}

// Adds up the signed volumes between the triangles and their common middle; the sum is positive if
// they face outwards. All are flipped or none, so they must agree among themselves, as those of
// one grid do.
void Sculpture::Turn(size_t firstTriangle, Side side) {
  Vec3 middle;
  for (size_t i = firstTriangle; i < _triangles.size(); i++) middle += _points[_triangles[i]].Place;
  // Measuring from the middle rather than the origin keeps the sign meaningful for shapes with
  // open ends that stand far away. The lower bound of 1 avoids dividing by 0 when no triangle was
  // made.
  middle *= 1.0f / static_cast<float>(std::max<size_t>(1, _triangles.size() - firstTriangle));
  float volume = 0;
  auto corner = [&](size_t i) { return _points[_triangles[i]].Place - middle; };
  for (size_t i = firstTriangle; i < _triangles.size(); i += 3) {
    volume += Dot(corner(i), Cross(corner(i + 1), corner(i + 2)));
  }
  if ((volume < 0) == (side == Side::In)) return;
  for (size_t i = firstTriangle; i < _triangles.size(); i += 3) std::swap(_triangles[i + 1], _triangles[i + 2]);
}

void Sculpture::SmoothNormals(size_t firstPoint, size_t firstTriangle) {
  // Keyed by place and not by index, so the doubled points at a change of tint, or where the ends
  // of a hoop meet, share one normal. This works only because Push puts them on the raster.
  std::map<std::tuple<float, float, float>, Vec3> sums;
  auto sumAt = [&](Vec3 place) -> Vec3& { return sums[{place.x, place.y, place.z}]; };
  for (size_t i = firstTriangle; i < _triangles.size(); i += 3) {
    Vec3 corners[3];
    for (int k = 0; k < 3; k++) corners[k] = _points[_triangles[i + k]].Place;
    Vec3 normal = Normalize(Cross(corners[1] - corners[0], corners[2] - corners[0]));
    for (int k = 0; k < 3; k++) {
      Vec3 a = Normalize(corners[(k + 1) % 3] - corners[k]), b = Normalize(corners[(k + 2) % 3] - corners[k]);
      // Weighting by the corner's angle makes the result independent of how a face is split: two
      // triangles with 45 degrees each count as much as one with 90. The clamp keeps rounding from
      // taking the cosine out of the range of acos.
      sumAt(corners[k]) += normal * std::acos(std::clamp(Dot(a, b), -1.0f, 1.0f));
    }
  }
  for (size_t i = firstPoint; i < _points.size(); i++) {
    Vec3 sum = sumAt(_points[i].Place);
    // A point without triangles, or whose normals cancel out, gets an upward normal instead of a
    // division by 0.
    _points[i].Normal = Length(sum) > 1e-6f ? Normalize(sum) : Vec3(0, 1, 0);
  }
}

// Lays a ring of points across the path at each row. The ends stay open unless `radius` reaches 0
// there, and at least two rows are needed.
void Sculpture::Tube(int rows, int columns, const std::function<Vec3(float)>& path,
                     const std::function<float(float)>& radius, const std::function<Influence(float)>& bones,
                     const Tints& tint, Side side, engine::VertexLook look) {
  auto shape = [&](int row, int column) {
    constexpr float step = 0.01f;
    float t = static_cast<float>(row) / (rows - 1), angle = 2 * Pi * column / columns;
    // The direction comes from two points just before and after; at the ends the clamp leaves one
    // of them on the end itself.
    Vec3 along = Normalize(path(std::min(1.0f, t + step)) - path(std::max(0.0f, t - step)));
    // Crossing with z gives nothing useful when the path runs along z, so y takes its place there.
    Vec3 across = Normalize(Cross(along, std::abs(along.z) > 0.9f ? Vec3(0, 1, 0) : Vec3(0, 0, 1)));
    Vec3 up = Cross(across, along);
    Point point{path(t) + (across * std::cos(angle) + up * std::sin(angle)) * radius(t), bones(t)};
    point.Look = look;
    return point;
  };
  Grid(rows, columns, true, shape, tint, side);
}

void Sculpture::Ball(Vec3 middle, Vec3 radii, int rows, int columns, characters::Tint tint, const Influence& bones,
                     const Mat4& turn) {
  auto shape = [&](int row, int column) {
    // Despite its name, `down` climbs from the pole at -y to the one at +y. With 5 rows and 6
    // columns the two pole bands have 6 triangles each and the two between them 12, 36 in all.
    float down = Pi * row / (rows - 1), around = 2 * Pi * column / columns;
    Vec3 direction{std::sin(down) * std::sin(around), -std::cos(down), std::sin(down) * std::cos(around)};
    return Point{middle + turn.Direction(Scale(direction, radii)), bones};
  };
  Grid(rows, columns, true, shape, [&](int) { return tint; });
}

// Only an outer band with two bevels, without a wall inside. The bevels end at 93% of `inner`, so
// they sink into a body of that radius. `height` is half the height, as the rows run from -1 to 1
// times it.
void Sculpture::Ring(Vec3 middle, Vec3 axis, float inner, float outer, float height, characters::Tint tint,
                     const Influence& bones) {
  axis = Normalize(axis);
  Vec3 across = Normalize(Cross(axis, std::abs(axis.z) > 0.8f ? Vec3(0, 1, 0) : Vec3(0, 0, 1)));
  Vec3 up = Cross(across, axis);
  constexpr int columns = 9;
  constexpr float heights[] = {-1, -0.6f, 0.6f, 1};
  auto shape = [&](int row, int column) {
    float angle = 2 * Pi * column / columns, radius = row == 0 || row == 3 ? inner * 0.93f : outer;
    return Point{middle + (across * std::cos(angle) + up * std::sin(angle)) * radius + axis * (heights[row] * height),
                 bones};
  };
  Grid(4, columns, true, shape, [&](int) { return tint; });
}

void Sculpture::Cord(const std::vector<Vec3>& path, const Profile& radius, int rows, int columns, characters::Tint tint,
                     const Influence& bones) {
  Tube(
      rows, columns, [&](float t) { return Along(path, t); }, radius, [&](float) { return bones; }, All(tint));
}

void Sculpture::Box(Vec3 middle, Vec3 radii, characters::Tint tint, const Influence& bones, float edge) {
  // An edge wider than the box is cut back; in z at least a tenth of the half depth remains for
  // the side walls.
  edge = std::min({edge, radii.x, radii.y, radii.z * 0.9f});
  constexpr Vec2 corners[] = {{1, 1}, {-1, 1}, {-1, -1}, {1, -1}};
  auto shape = [&](int row, int column) {
    // Rows 0 and 5 are the centres of the front and back faces, 1 and 4 their rims, 2 and 3 the
    // ends of the side walls. Each corner takes two columns.
    const bool isFace = row < 2 || row > 3, isMiddle = row == 0 || row == 5;
    // Cuts the corner off: the first corner becomes (x, y - edge) and (x - edge, y). The order
    // alternates so that the eight columns go around without crossing.
    const Vec2 cut = (column + 1) / 2 % 2 == 0 ? Vec2(0, edge) : Vec2(edge, 0);
    const Vec2 reach = Vec2(radii.x, radii.y) - cut - Vec2(edge, edge) * (isFace ? 0.5f : 0);
    const float depth = (radii.z - (isFace ? 0 : edge)) * (row < 3 ? 1 : -1);
    return Point{middle + Vec3(isMiddle ? Vec2() : Scale(corners[column / 2], reach), depth), bones};
  };
  Grid(6, 8, true, shape, All(tint));
}

void Sculpture::Lathe(const std::vector<Vec2>& section, int columns, const Tints& tint, const Influence& bones) {
  auto shape = [&](int row, int column) {
    return Point{Outwards(2 * Pi * column / columns) * section[row].x + Vec3(0, section[row].y, 0), bones};
  };
  Grid(static_cast<int>(section.size()), columns, true, shape, tint);
}

// Grid does not turn open sheets, so the columns are mirrored for the outer side and left as they
// are for the lining, which makes the two face opposite ways.
void Sculpture::Cloth(int rows, int columns, const Shape& shape, const Tints& tint, characters::Tint lining) {
  Grid(
      rows, columns, false, [&](int row, int column) { return shape(row, columns - 1 - column); }, tint);
  // Both meet at the edges and part in between, so that an outline runs around them.
  auto inside = [&](int row, int column) {
    constexpr float thickness = 0.014f;
    Point point = shape(row, column);
    point.Look.Light = -0.5f;
    // Edge points stay on the outer sheet. The return also keeps the neighbours asked for below
    // within the rows and columns.
    if (row == 0 || row == rows - 1 || column == 0 || column == columns - 1) return point;
    Vec3 down = shape(row + 1, column).Place - shape(row - 1, column).Place;
    Vec3 right = shape(row, column + 1).Place - shape(row, column - 1).Place;
    // With rows running down and columns to the right, right times down points away from the
    // viewer, so the lining lies behind the cloth.
    point.Place += Normalize(Cross(right, down)) * thickness;
    return point;
  };
  Grid(rows, columns, false, inside, All(lining));
}

// Splits the points in their order and notes the new index of each. Indices kept from before are
// no longer valid afterwards.
Sculpture Sculpture::Take(characters::Tint tint) {
  Sculpture parts[2];
  std::vector<int> moved;
  for (const Point& point : _points) {
    std::vector<Point>& points = parts[point.Tint == tint]._points;
    moved.push_back(static_cast<int>(points.size()));
    points.push_back(point);
  }
  // The corners of a triangle have one tint.
  for (int corner : _triangles) parts[_points[corner].Tint == tint]._triangles.push_back(moved[corner]);
  *this = std::move(parts[0]);
  return std::move(parts[1]);
}

// Each row is a ring between the ridge and the outline. Outline and ridge must both have points,
// since the nearest ridge point is looked up for each corner.
void Sculpture::Add(const Plate& plate, const Influence& bones) {
  // Share of the way from the ridge to the outline, and of the depth.
  std::vector<Vec2> section{{0, 1.25f}, {plate.Inset, 1.05f}, {1, 0.25f}, {0, -0.7f}};
  if (plate.HasTwoFaces) section = {{0, 1.25f}, {plate.Inset, 1.05f}, {1, 0}, {plate.Inset, -1.05f}, {0, -1.25f}};
  auto shape = [&](int row, int column) {
    Vec2 edge = plate.Outline[column];
    Vec2 ridge = std::ranges::min(plate.Ridge, {}, [&](Vec2 point) { return Length(point - edge); });
    Point point{Vec3(Mix(ridge, edge, section[row].x) * plate.Size, section[row].y * plate.Depth), bones};
    point.Tip = section[row].x;
    return point;
  };
  // Bands 1 and 2 lie on either side of the outline, so they are the rim in both sections; with
  // two faces, band 3 is the second face.
  Grid(static_cast<int>(section.size()), static_cast<int>(plate.Outline.size()), true, shape,
       [&](int row) { return row == 1 || row == 2 ? plate.Rim : plate.Tint; });
}

void Sculpture::Add(const Strand& strand) {
  // A low arch over an almost flat back; the closed grid draws that back from the last column to
  // the first.
  constexpr Vec2 section[] = {{-1, -0.05f}, {-0.58f, 0.66f}, {0, 1}, {0.58f, 0.66f}, {1, -0.05f}};
  auto shape = [&](int row, int column) {
    float t = static_cast<float>(row) / strand.Rows;
    // A density of 2 moves the middle row from 0.5 to 0.25, closer to the root; one below 1 moves
    // rows towards the tip. Without a density they crowd slightly at the tip, with the middle at
    // about 0.55.
    t = strand.Density > 0 ? std::pow(t, strand.Density) : 1 - std::pow(1 - t, 1.15f);
    Vec3 place = Along(strand.Path, t), along = DirectionAlong(strand.Path, t);
    // `Core` goes before `Outside`, and that before `Middle`. The part along the path is then
    // taken out, so the direction chosen must not run along the path itself.
    Vec3 out = Length(strand.Outside) > 0 ? strand.Outside : place - strand.Middle;
    if (!strand.Core.empty()) out = place - Along(strand.Core, t);
    out = Normalize(out - along * Dot(out, along));
    Vec3 side = Normalize(Cross(out, along));
    place += side * (strand.Wave * std::sin(10 * t + strand.Phase) * Smooth(0.25f, 0.8f, t));
    float width = strand.Outline(t), across = section[column].x * width * strand.Width;
    // Strands thin out once their outline falls below about 0.77. An outline of 0 makes width and
    // thickness 0 together, which closes the tip in one point.
    float thickness = strand.Thickness * std::min(1.0f, width * 1.3f);
    Point point{place + side * across + out * (section[column].y * thickness - strand.Hug * across * across),
                OnChain(strand.Bones, (t - strand.BonesFrom) / (1 - strand.BonesFrom))};
    point.Tip = strand.Tip * Smooth(strand.TipFrom, 1.05f, t);
    point.Look.Line = t > 0.98f ? 0.4f : Smooth(strand.LineFrom, strand.LineFrom + 0.12f, t);
    if (column == 4) point.Look.Light = -strand.EdgeShade * Smooth(0.1f, 0.5f, t);
    point.Across = {section[column].x, t};
    return point;
  };
  // A strand of `Rows` bands needs one row of points more. A stripe number colours the band that
  // starts at that row.
  Grid(strand.Rows + 1, 5, true, shape,
       [&](int row) { return std::ranges::count(strand.Stripes, row) > 0 ? Tint::White : strand.Tint; });
}

}  // namespace characters
