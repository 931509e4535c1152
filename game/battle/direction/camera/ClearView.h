#pragma once
#include "engine/math/Vectors.h"
#include "engine/object/Component.h"

class BattlePuppet;
namespace engine {
class Renderer;
class VirtualCamera;
}  // namespace engine

// Leaves out of the picture what a stage has between the camera and somebody on the field: grass, a roof, a tree.
class ClearView : public engine::Component {
public:
  // In place of those before.
  void Watch(const engine::Transform& stage, std::vector<engine::Ref<BattlePuppet>> puppets);

private:
  // Each is a child of an element of the stage.
  struct Prop {
    std::vector<engine::Ref<engine::Renderer>> Parts;
    std::vector<engine::Bounds> Boxes;
    bool IsShown = true;

    void Show(bool isShown);
  };

  void Update();

  std::vector<Prop> _props;
  std::vector<engine::Ref<BattlePuppet>> _puppets;
  engine::Ref<engine::VirtualCamera> _shot;
  engine::Vec3 _lastPlace;
  engine::SubscriptionSlot _moving;
  FIELDS()
};
