#pragma once
#include "engine/math/Curve.h"
#include "engine/math/Gradient.h"
#include "engine/render/QuadBuffer.h"
#include "engine/render/Renderer.h"

namespace engine {

namespace detail {
struct FrameStep;
}

// A ribbon along the way that its object has come, facing the camera. Without a picture in its material its sides are
// soft.
class Trail : public Renderer {
public:
  // How long each place stays.
  float Time() const { return _time; }
  void SetTime(float seconds) { _time = seconds; }
  // At the object and at the far end.
  float StartWidth() const { return _startWidth; }
  void SetStartWidth(float width) { _startWidth = width; }
  float EndWidth() const { return _endWidth; }
  void SetEndWidth(float width) { _endWidth = width; }
  // Over the length: 0 at the object, 1 at the far end. Both widths are its first and last key.
  Curve WidthCurve() const;
  void SetWidthCurve(const Curve& curve);
  // Over the length.
  const engine::Gradient& Gradient() const { return _gradient; }
  void SetGradient(engine::Gradient gradient);

  engine::Bounds Bounds() const override;
  void Collect(const detail::View& view, detail::DrawList& list) override;
  void Prepare(const detail::DrawEntry& entry, detail::Look& look) override;
  void Draw(const detail::View& view, const detail::DrawEntry& entry) override;
  void OnActivate() override;
  void OnDeactivate() override;
  FIELDS_ON(Renderer, AS(Time, _time), AS(StartWidth, _startWidth), AS(EndWidth, _endWidth),
            AS(WidthCurve, _widthCurve), AS(Gradient, _gradient))

private:
  struct Point {
    Vec3 Place;
    float Age = 0;
  };
  // Across the ribbon at a point.
  struct Rib {
    Vec3 Place, Side;
    Color Tint;
    float Share = 0;  // of the length
  };

  void Step(float seconds);
  std::vector<Rib> Ribs(const detail::View& view) const;
  static void StepAll();
  static const detail::FrameStep stepping;

  float _time = 5;
  float _startWidth = 1;
  float _endWidth = 1;
  Curve _widthCurve;  // what lies between both widths
  engine::Gradient _gradient;

  std::vector<Point> _points;  // the newest first
  int _changes = 0;
  detail::QuadBuffer _quads;
};

}  // namespace engine
