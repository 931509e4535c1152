/*
 * Marks the label's mesh on the same object as outdated when the outline changes; setting an equal
 * value does nothing.
 */
#include "engine/text/Outline.h"

#include "engine/text/Label.h"

namespace engine {

REGISTER(Outline);

void Outline::SetDistance(Vec2 distance) {
  if (distance == _distance) return;
  _distance = distance;
  Redraw();
}

void Outline::SetColor(engine::Color color) {
  if (color == _color) return;
  _color = color;
  Redraw();
}

void Outline::Redraw() {
  // Without an object there is no label to find.
  if (!SceneObject()) return;
  if (Ref<Label> label = SceneObject()->Get<Label>()) label->SetMeshDirty();
}

}  // namespace engine
