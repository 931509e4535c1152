/*
 * Keeps a list of places that the object has passed, newest first, and draws it as a strip of
 * quads turned to the camera. After the layout moment of a frame StepAll ages the points of every
 * live trail, adds the new place and drops what is too old. Collect lets a trail through only with
 * two points or more, and Ribs and Draw rely on that. Whatever alters the picture must reach
 * Prepare, through _changes or as a value of its own.
 */
#include "engine/render/Trail.h"

#include "engine/animation/LiveList.h"
#include "engine/app/Frame.h"
#include "engine/app/Time.h"
#include "engine/object/SceneObject.h"
#include "engine/render/Camera.h"
#include "engine/render/Reach.h"
#include "engine/render/SoftDot.h"

namespace engine {

REGISTER(Trail);

namespace {

detail::LiveList<Trail> live;

}  // namespace

// After all that moves objects.
const detail::FrameStep Trail::stepping(detail::Moment::Layout, StepAll);

void Trail::OnActivate() {
  Renderer::OnActivate();
  live.Add(*this);
}

void Trail::OnDeactivate() {
  Renderer::OnDeactivate();
  live.Remove(*this);
  // Otherwise a trail that is activated again elsewhere would stretch a ribbon from its old place
  // to the new one.
  _points.clear();
}

Curve Trail::WidthCurve() const {
  if (_widthCurve.Keys().empty()) return Curve::Linear(0, _startWidth, 1, _endWidth);
  // The widths may have been set after the curve, so they are laid over the ends of a copy.
  // Without a curve, widths 3 and 1 give 2 in the middle.
  Curve curve = _widthCurve;
  curve.AddKey(0, _startWidth);
  curve.AddKey(1, _endWidth);
  return curve;
}

void Trail::SetWidthCurve(const Curve& curve) {
  _widthCurve = curve;
  _changes++;
  // An empty curve leaves both widths as they are and brings back the straight line between them.
  if (curve.Keys().empty()) return;
  _startWidth = curve.At(0);
  _endWidth = curve.At(1);
}

void Trail::SetGradient(engine::Gradient gradient) {
  _gradient = std::move(gradient);
  _changes++;
}

void Trail::StepAll() {
  live.ForEach([](Trail& trail) { trail.Step(engine::Time::Delta()); });
}

void Trail::Step(float seconds) {
  // Ageing comes before the insertion, so the ages grow from front to back and old points leave at
  // the far end.
  for (Point& point : _points) point.Age += seconds;
  Vec3 place = Transform()->Position();
  bool hasMoved = _points.empty() || _points.front().Place != place;
  if (hasMoved) _points.insert(_points.begin(), {place});
  // At rest the newest point stays young, so that the ribbon leaves from here when the object moves on.
  _points.front().Age = 0;
  // Counted before the removal, so that the step which drops the second last point still changes
  // the look. A single resting point changes nothing.
  if (hasMoved || _points.size() > 1) _changes++;
  // The age above 0 spares the newest point even when _time is 0, so the list is never empty after
  // a step.
  std::erase_if(_points, [this](const Point& point) { return point.Age > 0 && point.Age >= _time; });
}

Bounds Trail::Bounds() const {
  detail::Reach reach;
  for (const Point& point : _points) reach.Add(point.Place, std::max(_startWidth, _endWidth) / 2);
  return reach.IsEmpty() ? Renderer::Bounds() : reach.Bounds();
}

void Trail::Collect(const detail::View& view, detail::DrawList& list) {
  if (_points.size() > 1) Renderer::Collect(view, list);
}

void Trail::Prepare(const detail::DrawEntry& entry, detail::Look& look) {
  Renderer::Prepare(entry, look);
  // The curve and the gradient show only in this count, while the widths are added themselves
  // because their setters do not count.
  look.Add(_changes);
  look.Add(_startWidth);
  look.Add(_endWidth);
}

std::vector<Trail::Rib> Trail::Ribs(const detail::View& view) const {
  std::vector<Rib> ribs(_points.size());
  float length = 0;
  for (size_t i = 0; i < ribs.size(); i++) {
    if (i) length += Distance(_points[i - 1].Place, _points[i].Place);
    // First the distance from the object, later divided by the whole: points at x = 4, 3 and 0
    // give 0, 1 and 4, then 0, 0.25 and 1.
    ribs[i].Share = length;
  }
  Curve widths = WidthCurve();
  for (size_t i = 0; i < ribs.size(); i++) {
    Rib& rib = ribs[i];
    rib.Place = _points[i].Place;
    rib.Share /= length;
    rib.Tint = _gradient.At(rib.Share);
    // From the next older point to the next newer one, which smooths the bends. At either end the
    // point itself stands in for the missing neighbour.
    Vec3 way = _points[i ? i - 1 : 0].Place - _points[std::min(i + 1, ribs.size() - 1)].Place;
    Vec3 sight = view.Camera->Orthographic() ? view.Forward : rib.Place - view.Position;
    // Square to both the line of sight and the way, and half a width long, since Draw goes this
    // far to either side.
    rib.Side = Normalize(Cross(sight, way)) * (widths.At(rib.Share) / 2);
  }
  return ribs;
}

void Trail::Draw(const detail::View& view, const detail::DrawEntry&) {
  std::vector<Rib> ribs = Ribs(view);
  unsigned softDot = detail::SoftDotFor(FirstMaterial());
  // Each pair of neighbouring ribs makes one quad: 3 ribs, 2 quads.
  size_t count = (ribs.size() - 1) * detail::VerticesOfQuad;
  detail::QuadVertex* to = _quads.Write(count);
  for (size_t i = 0; i + 1 < ribs.size(); i++) {
    for (Vec2 corner : detail::CornersOfQuad) {
      // A corner at x = 0 takes the newer rib and one at x = 1 the older; its y of 0 or 1 becomes
      // -1 or 1 times Side.
      const Rib& rib = ribs[i + (corner.x > 0)];
      // Of the dot only the middle column.
      Rect uv = softDot ? Rect(0.5f, 0, 0, 1) : Rect(0, 0, 1, 1);
      *to++ = detail::CornerVertex(rib.Place + rib.Side * (corner.y * 2 - 1), {rib.Share, corner.y}, uv, rib.Tint);
    }
  }
  _quads.Finish();
  DrawQuads(view, softDot, _quads, count);
}

}  // namespace engine
