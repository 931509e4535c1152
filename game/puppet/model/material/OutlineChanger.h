#pragma once
#include "game/puppet/model/base/RoutineSlot.h"
#include "game/puppet/model/material/MaterialSource.h"

namespace Corvane::Core3d {

// Marks a puppet by a pulsing outline: its colour swings to another and back while its width grows and shrinks.
class OutlineChanger : public engine::Component {
public:
  float WeightValue = 0.1f;  // seconds of rest at each end

  // The share of the swing that a frame takes.
  float Speed() const { return _speed; }
  void SetSpeed(float speed) { _speed = engine::Clamp(speed, 0.1f, 3.0f); }
  OutlineChanger& Weight(float value) {
    WeightValue = value;
    return *this;
  }

  void StartBlink(const MaterialList& materials, engine::Color color, float startWidth, float widthMin, float widthMax,
                  float speed);
  // Gives the materials their own outlines back.
  void StopBlink();
  // The same, and the component goes.
  void EndBlink();

  static void SetColor(const Ref<engine::Material>& material, engine::Color color);
  static void SetWidth(const Ref<engine::Material>& material, float width);

private:
  struct Original {
    Ref<engine::Material> Material;
    engine::Color Color;
    float Width;
  };

  engine::Routine Blink(float factor);
  void ShowFactor(float factor) const;

  std::vector<Original> _originals;
  float _speed = 1;
  engine::Color _color{1, 0, 0, 1};
  float _widthMin = 0, _widthMax = 0;
  RoutineSlot _blink;
};

}  // namespace Corvane::Core3d
