#pragma once
#include "game/puppet/model/parts/PuppetPart.h"

namespace Corvane::Core3d {

// A thing that a puppet holds. It belongs to whoever made it.
class PropSet : public PalettePart {
public:
  using PropKind = PartKind;

  // Makes its materials, and lets it play or swing.
  void Build();
  // At the origin of that object, in its own size.
  void Attach(const Ref<engine::Transform>& attachObject);

  FIELDS_ON(PalettePart)
};

}  // namespace Corvane::Core3d
