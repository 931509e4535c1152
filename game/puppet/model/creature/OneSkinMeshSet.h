#pragma once
#include "game/puppet/model/material/MeshSetBase.h"

namespace Corvane::Core3d {

// An attachment of a skin, and the position of the rig that it hangs on.
struct OneSkinAttachmentPartsHangar {
  Ref<AttachmentSet> Set;
  std::string Part;
  std::vector<int> PaletteNumbers;
  FIELDS(Set, Part, PaletteNumbers)
};

// The root of the bundle of a creature's skin.
class OneSkinMeshSet : public MeshSetBase {
public:
  std::vector<OneSkinAttachmentPartsHangar> AttachmentParts;
  std::vector<Ref<engine::Texture>> Textures;  // for ChangeEye
  FIELDS_ON(MeshSetBase, AttachmentParts, Textures)
};

}  // namespace Corvane::Core3d
