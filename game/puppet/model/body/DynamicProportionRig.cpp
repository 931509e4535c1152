/*
 * Looks up the attachment places of a creature by name, from a map that is built anew for each
 * question.
 */
#include "game/puppet/model/body/DynamicProportionRig.h"

#include "game/puppet/model/base/Pieces.h"

namespace Corvane::Core3d {

std::map<std::string, Ref<engine::SceneObject>> DynamicProportionRig::PositionKind() const {
  // The listed shapes go in before the four fixed ones, so a listed shape wins when it shares a
  // name with Hips or Head.
  std::vector<DynamicShape> all = Shapes;
  all.insert(all.end(), {Hips, Head, HeadBone, TailRoot});
  std::map<std::string, Ref<engine::SceneObject>> positions;
  for (const DynamicShape& shape : all) {
    if (shape.Reference && !positions.try_emplace(shape.Name, shape.Reference).second) {
      engine::Log::Warning("Two positions of a rig are called " + shape.Name);
    }
  }
  return positions;
}

Ref<engine::Transform> DynamicProportionRig::OrderWith(const std::string& part) const {
  return TransformOf(PositionKind()[part]);
}

}  // namespace Corvane::Core3d
