/*
 * Gives each foot a quad of its own, and leaves building, showing and dissolving to the base,
 * which reaches them through Quads.
 */
#pragma once
#include "game/puppet/model/body/FootShadowBase.h"

namespace Corvane::Core3d {

// A small shadow below each foot.
class FootShadow : public FootShadowBase {
public:
  struct ShadowHolder : ShadowQuad {
    Ref<engine::SceneObject> FootStamp;

    void LookAt(engine::Quat dest);
    FIELDS_ON(ShadowQuad, FootStamp)
  };

  std::vector<ShadowHolder> Shadows;

  void OnLate() override;

private:
  // The pointers lead into Shadows, so they are valid only until that vector grows or shrinks.
  std::vector<ShadowQuad*> Quads() override;
  FIELDS_ON(FootShadowBase, Shadows)
};

}  // namespace Corvane::Core3d
