#pragma once
#include "engine/object/SceneObject.h"
#include "game/puppet/model/fwd.h"

namespace Corvane::Core3d {

// The places of a creature where attachments can hang, by name.
struct DynamicProportionRig {
  struct DynamicShape {
    Ref<engine::SceneObject> Reference;
    std::string Name;
    FIELDS(Reference, Name)
  };

  DynamicShape Hips, Head, HeadBone, TailRoot;
  std::vector<DynamicShape> Shapes;

  // Of two with one name the first counts.
  std::map<std::string, Ref<engine::SceneObject>> PositionKind() const;
  // None for an unknown name.
  Ref<engine::Transform> OrderWith(const std::string& part) const;
  FIELDS(Hips, Head, HeadBone, TailRoot, Shapes)
};

}  // namespace Corvane::Core3d
