/*
 * Moves one shadow below each foot every frame and fades it by the height of that foot above it,
 * counting a foot below the shadow as height 0.
 */
#include "game/puppet/model/body/FootShadow.h"

#include "engine/render/MeshRenderer.h"

namespace Corvane::Core3d {

REGISTER(FootShadow);

void FootShadow::ShadowHolder::LookAt(engine::Quat dest) { Reference->Transform()->SetRotation(dest); }

void FootShadow::OnLate() {
  for (ShadowHolder& shadow : Shadows) {
    engine::Vec3 foot = shadow.FootStamp->Transform()->Position();
    shadow.Fade(std::max(foot.y - shadow.LieBelow(foot).y, 0.0f));
  }
}

std::vector<ShadowQuad*> FootShadow::Quads() {
  std::vector<ShadowQuad*> quads;
  for (ShadowHolder& shadow : Shadows) quads.push_back(&shadow);
  return quads;
}

}  // namespace Corvane::Core3d
