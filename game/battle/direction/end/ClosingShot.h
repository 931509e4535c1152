#pragma once
#include "engine/math/Vectors.h"
#include "engine/object/Component.h"

class BattlePuppet;

// Shows the winners, as large as the result beside them allows, in a window of any shape.
class ClosingShot : public engine::Component {
public:
  using Puppets = std::vector<engine::Ref<BattlePuppet>>;

  void OnCreate() override;
  void OnStart() override;
  // They gather before the camera, since in battle they stand too far apart.
  void Show(const Puppets& puppets);

private:
  void Gather();
  void Frame();

  engine::Ref<engine::VirtualCamera> _camera;
  engine::Vec2 _steps;            // from one to the next: to the side, and back from the middle
  float _fieldOfView = 0;         // of the camera, over the height of the layouts
  engine::Vec4 _bars, _tallBars;  // around the part of the screen that the result leaves free; see BarsInWindow
  Puppets _puppets;
  FIELDS(_camera, _steps, _bars, _tallBars)
};
