/*
 * Turns rectangles, borders, pictures and text of a page into triangles of a mesh. Callers give
 * places with y down, and y is negated where vertices are made. Plain rectangles and pictures are
 * snapped to pixels and cut at the current clip; rounded shapes are built from outlines joined
 * into strips, with a soft rim in place of snapping, and are not cut. Clips form a stack that
 * lasts for the life of the painter.
 */
#include "engine/text/page/PagePainter.h"

#include <algorithm>
#include <cmath>

#include "engine/text/TextMesh.h"
#include "engine/text/TextShape.h"

namespace engine::detail {

namespace {

constexpr int StepsOfCorner = 6;

Rect Grown(Rect place, float by) { return {place.X - by, place.Y - by, place.Width + 2 * by, place.Height + 2 * by}; }

// As y goes down in page units, Top() is the larger y and so the lower edge on the screen.
bool Contains(Rect outer, Rect inner) {
  return inner.X >= outer.X && inner.Y >= outer.Y && inner.Right() <= outer.Right() && inner.Top() <= outer.Top();
}

}  // namespace

bool PagePainter::Radii::IsRound() const {
  auto isRound = [](Vec2 radius) { return radius.x > 0 && radius.y > 0; };
  return isRound(TopLeft) || isRound(TopRight) || isRound(BottomRight) || isRound(BottomLeft);
}

// A negative border widens the radii: 8 becomes 5 for a border of 3, and 8.5 for one of -0.5.
PagePainter::Radii PagePainter::Radii::Inside(float border) const {
  auto less = [&](Vec2 radius) { return Vec2(std::max(0.0f, radius.x - border), std::max(0.0f, radius.y - border)); };
  return {less(TopLeft), less(TopRight), less(BottomRight), less(BottomLeft)};
}

// Each entry is already cut by those below it, so the last one alone is the clip in force.
void PagePainter::PushClip(Rect place) { _clips.push_back(_clips.empty() ? place : Overlap(_clips.back(), place)); }

void PagePainter::PopClip() {
  if (!_clips.empty()) _clips.pop_back();
}

// Rounds the edges and not the size, so that neighbours that share an edge still meet. At least
// one pixel remains: at a scale of 2, a line from 1.3 to 1.4 has both edges at 1.5 and gets a
// width of 0.5.
Rect PagePainter::OnPixels(Rect place) const {
  auto round = [&](float value) { return std::round(value * _scale) / _scale; };
  float x = round(place.X), y = round(place.Y);
  float pixel = 1 / _scale;
  return {x, y, std::max(round(place.Right()) - x, pixel), std::max(round(place.Top()) - y, pixel)};
}

void PagePainter::Fill(Rect place, Color color) {
  if (color.A <= 0 || place.Width <= 0 || place.Height <= 0) return;
  place = OnPixels(place);
  size_t first = _mesh.Vertices.size();
  _mesh.Use({});
  _mesh.AddQuad({place.X, -place.Top(), place.Width, place.Height}, {}, PackColor(color));
  ClipFrom(first);
}

void PagePainter::Fill(Rect place, const Radii& radii, Color color) {
  if (!radii.IsRound()) return Fill(place, color);
  if (color.A <= 0 || place.Width <= 0 || place.Height <= 0) return;
  // Half a pixel to both sides of the edge makes it smooth.
  float half = 0.5f / _scale;
  uint32_t solid = PackColor(color), clear = PackColor(color.WithAlpha(0));
  // The solid shape ends half a pixel inside the true edge, and the strip around it fades out to
  // half a pixel outside.
  Outline edge = OutlineOf(Grown(place, -half), radii.Inside(half));
  Join(OutlineOf(Grown(place, half), radii.Inside(-half)), edge, clear, solid);
  // The second outline is the centre repeated, which makes the strip a fan that fills the shape.
  Join(edge, Outline(edge.size(), place.Center()), solid, solid);
}

// Three strips from the outside in: a fade, the solid band, a fade. At a scale of 1 a width of 3
// is solid from 0.5 to 2.5 and fades out at -0.5 and 3.5. Below one pixel the solid part shrinks
// to nothing and the fades alone remain; the maximum keeps the inner line from crossing the outer.
void PagePainter::Frame(Rect place, const Radii& radii, float width, Color color) {
  if (color.A <= 0 || width <= 0) return;
  float half = 0.5f / _scale;
  uint32_t solid = PackColor(color), clear = PackColor(color.WithAlpha(0));
  auto outline = [&](float inside) { return OutlineOf(Grown(place, -inside), radii.Inside(inside)); };
  Outline outer = outline(half), inner = outline(std::max(half, width - half));
  Join(outline(-half), outer, clear, solid);
  Join(outer, inner, solid, solid);
  Join(inner, outline(width + half), solid, clear);
}

// Gives 7 points for each corner, 28 in all, even where the radius is 0 and they coincide. Join
// relies on this equal count.
PagePainter::Outline PagePainter::OutlineOf(Rect place, const Radii& radii) const {
  Outline points;
  auto corner = [&](Vec2 at, Vec2 inward, Vec2 radius, float startDegrees) {
    // A radius larger than half the side is cut down, or opposite corners would overlap: 50 in a
    // box 40 high becomes 20.
    radius = {std::min(radius.x, place.Width / 2), std::min(radius.y, place.Height / 2)};
    Vec2 center = at + Scale(inward, radius);
    for (int i = 0; i <= StepsOfCorner; i++) {
      float angle = (startDegrees + 90.0f * static_cast<float>(i) / StepsOfCorner) * DegreesToRadians;
      points.push_back(center + Vec2(std::cos(angle) * radius.x, std::sin(angle) * radius.y));
    }
  };
  // With y down, growing angles run clockwise on the screen: from 180 to 270 degrees leads from
  // the left edge to the top edge, and the other corners follow on.
  corner({place.X, place.Y}, {1, 1}, radii.TopLeft, 180);
  corner({place.Right(), place.Y}, {-1, 1}, radii.TopRight, 270);
  corner({place.Right(), place.Top()}, {-1, -1}, radii.BottomRight, 0);
  corner({place.X, place.Top()}, {1, -1}, radii.BottomLeft, 90);
  return points;
}

void PagePainter::Join(const Outline& from, const Outline& to, uint32_t fromColor, uint32_t toColor) {
  _mesh.Use({});
  auto vertex = [](Vec2 place, uint32_t color) { return UiVertex{{place.x, -place.y}, {}, color, 0}; };
  // The last point joins the first again, which closes the ring. `to` must have at least as many
  // points as `from`.
  for (size_t i = 0; i < from.size(); i++) {
    size_t next = (i + 1) % from.size();
    UiVertex quad[4] = {vertex(from[i], fromColor), vertex(from[next], fromColor), vertex(to[next], toColor),
                        vertex(to[i], toColor)};
    for (int corner : {0, 1, 2, 0, 2, 3}) _mesh.Vertices.push_back(quad[corner]);
  }
}

void PagePainter::Picture(const Ref<Texture>& picture, Rect place) {
  place = OnPixels(place);
  size_t first = _mesh.Vertices.size();
  _mesh.Use(picture);
  _mesh.AddQuad({place.X, -place.Top(), place.Width, place.Height}, {0, 0, 1, 1}, 0xffffffff);
  ClipFrom(first);
}

void PagePainter::Text(std::string_view text, const Font& font, float size, Rect place, Color color) {
  ShapedText shaped = ShapeText(text, false, font.Faces());
  TextFrame frame;
  frame.FontSize = size;
  // The line height is a multiple of the font size: a place 20 high at size 16 gives 1.25.
  frame.LineHeight = place.Height / size;
  frame.Rect = {place.X, -place.Top(), place.Width, place.Height};
  TextLayout layout = PlaceText(shaped, frame);
  layout.PixelsPerUnit = _scale;
  TextPaint paint;
  paint.FontSize = size;
  paint.Color = color;
  size_t first = _mesh.Vertices.size();
  BuildTextMesh(_mesh, shaped, layout, paint);
  // Text whose line lies wholly within the clip is left alone, which saves the work and keeps
  // strokes that reach a little out of the line.
  if (!_clips.empty() && !Contains(_clips.back(), place)) ClipFrom(first);
}

// Expects groups of six vertices from `vertex` on, with corners 0 and 2 opposite each other.
// Positions are clamped into the clip and the texture place follows: for a quad from 0 to 10 cut
// at 4, the edge moves to 0.4 of its texture. A quad wholly outside collapses to no area but stays
// in the mesh.
void PagePainter::ClipFrom(size_t vertex) {
  if (_clips.empty()) return;
  Rect window(_clips.back().X, -_clips.back().Top(), _clips.back().Width, _clips.back().Height);
  for (UiVertex* quad = _mesh.Vertices.data() + vertex; quad < _mesh.Vertices.data() + _mesh.Vertices.size();
       quad += 6) {
    Vec2 topLeft = quad[0].Position, bottomRight = quad[2].Position;
    Vec2 size = bottomRight - topLeft;
    // Without a width or height there is nothing to cut, and the division below would be by zero.
    if (size.x == 0 || size.y == 0) continue;
    Vec2 start = quad[0].Uv;
    Vec2 uvOfUnit((quad[2].Uv.x - start.x) / size.x, (quad[2].Uv.y - start.y) / size.y);
    for (int corner = 0; corner < 6; corner++) {
      Vec2& place = quad[corner].Position;
      place.x = std::clamp(place.x, window.X, window.Right());
      place.y = std::clamp(place.y, window.Y, window.Top());
      quad[corner].Uv = start + Scale(place - topLeft, uvOfUnit);
    }
  }
}

}  // namespace engine::detail
