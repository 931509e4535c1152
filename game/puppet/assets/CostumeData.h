#pragma once
#include "game/puppet/assets/CostumeColorParameter.h"
#include "game/puppet/assets/PresetDataBase.h"

namespace Corvane::Core3d {

// The costumes of humanoid puppets.
class CostumeData : public PresetDataBase {
public:
  // Its colour sets bear the names of the character sets that wear it.
  struct Entity : ColorParameterList {
    std::string Name;
    std::string MeshName;
    std::string TextureName;
    std::string HairStyle;
    int EyeBrowHide = 0;  // above 0 hides the brows
    FIELDS(AS(N, Name), AS(M, MeshName), AS(T, TextureName), AS(H, HairStyle), AS(Eb, EyeBrowHide), P)
  };
  struct DataHolder {
    PresetList<Entity> Item;
    FIELDS(Item)
  };

  engine::Rec<DataHolder> Data;
  FIELDS(Data)
};

}  // namespace Corvane::Core3d
