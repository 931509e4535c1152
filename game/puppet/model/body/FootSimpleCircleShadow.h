#pragma once
#include "game/puppet/model/body/FootShadowBase.h"

namespace Corvane::Core3d {

// One round shadow below the root, as large as its object is scaled.
class FootSimpleCircleShadow : public FootShadowBase {
public:
  struct ShadowHolder : ShadowQuad {
    Ref<engine::SceneObject> Root;
    FIELDS_ON(ShadowQuad, Root)
  };

  ShadowHolder Shadow;

  void Initialization() override;
  void OnLate() override;

private:
  std::vector<ShadowQuad*> Quads() override { return {&Shadow}; }
  FIELDS_ON(FootShadowBase, Shadow)
};

}  // namespace Corvane::Core3d
