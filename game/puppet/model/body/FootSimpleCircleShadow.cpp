/*
 * Keeps one square quad of fixed shape below the root and fades it by how far the root has risen
 * above it.
 */
#include "game/puppet/model/body/FootSimpleCircleShadow.h"

namespace Corvane::Core3d {

REGISTER(FootSimpleCircleShadow);

void FootSimpleCircleShadow::Initialization() {
  // A reach of 1 makes the quad two units wide before scaling.
  Shadow.GenerateMesh(1);
  FootShadowBase::Initialization();
}

void FootSimpleCircleShadow::OnLate() {
  engine::Vec3 root = Shadow.Root->Transform()->Position();
  float rise = root.y - Shadow.LieBelow(root).y;
  if (rise > 0) Shadow.Fade(rise);
}

}  // namespace Corvane::Core3d
