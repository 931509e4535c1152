#pragma once
#include "game/framework/component/CorvaneBehaviour.h"

// The room itself, whose walls take her colour.
class RoomBackground : public CorvaneBehaviour {
public:
  void OnInitialization() override;
  void OnRemove() override;
  void SetThemeColor(engine::Color color);

private:
  engine::Ref<engine::MeshRenderer> _bgMesh;
  engine::Ref<engine::Material> _material;

  FIELDS_ON(CorvaneBehaviour, _bgMesh)
};
