#pragma once
#include "engine/math/Vectors.h"
#include "engine/object/Component.h"

class BattlePuppet;

// Shows who stands when the battle is over, as large as the result beside them allows, in a window of any shape.
class ClosingShot : public engine::Component {
public:
  using Puppets = std::vector<engine::Ref<BattlePuppet>>;

  void OnCreate() override;
  void OnStart() override;
  // Heroines and their like gather before the camera, since in battle they stand too far apart. Creatures stay.
  void Show(const Puppets& puppets);

private:
  void Gather();
  void Frame();

  engine::Ref<engine::VirtualCamera> _camera;
  engine::Vec2 _steps;            // from one to the next: to the side, and back from the middle
  engine::Vec3 _fieldView;        // degrees: how the camera sees those who stay
  float _fieldOfView = 0;         // of the camera, over the height of the layouts
  engine::Vec4 _bars, _tallBars;  // around the part of the screen that the result leaves free; see BarsInWindow
  Puppets _puppets;
  FIELDS(_camera, _steps, _fieldView, _bars, _tallBars)
};
