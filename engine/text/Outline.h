#pragma once
#include "engine/math/Color.h"
#include "engine/object/SceneObject.h"

namespace engine {

// Draws an outline around the letters of the label on the same object.
class Outline : public Component {
public:
  // In units; the larger of both counts.
  Vec2 Distance() const { return _distance; }
  void SetDistance(Vec2 distance);
  engine::Color Color() const { return _color; }
  void SetColor(engine::Color color);

  void OnActivate() override { Redraw(); }
  void OnDeactivate() override { Redraw(); }
  void OnFieldsSet() override { Redraw(); }
  FIELDS(AS(Distance, _distance), AS(Color, _color))

private:
  void Redraw();

  Vec2 _distance{1, 1};
  engine::Color _color = engine::Color::Black();
};

}  // namespace engine
