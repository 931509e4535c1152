#pragma once
#include "game/puppet/model/body/BodyShape.h"
#include "game/puppet/model/hair/HairSet.h"
#include "game/puppet/model/material/MeshSetBase.h"

namespace Corvane::Core3d {

// An attachment of a costume, and the bone that it hangs on.
struct AttachmentPartsHangar {
  Ref<AttachmentSet> Set;
  BodyShape::Part Part = BodyShape::Part::Root;
  std::vector<int> PaletteNumbers;
  FIELDS(Set, Part, PaletteNumbers)
};

// The root of a costume's mesh bundle. Its palette numbers count in the recipes of the costume's texture bundle.
class CostumeMeshSet : public MeshSetBase {
public:
  std::vector<AccessoryHangar> Accessory;
  std::vector<AttachmentPartsHangar> AttachmentParts;
  FIELDS_ON(MeshSetBase, Accessory, AttachmentParts)
};

}  // namespace Corvane::Core3d
