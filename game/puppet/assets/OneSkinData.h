#pragma once
#include "game/puppet/assets/CostumeColorParameter.h"
#include "game/puppet/assets/PresetDataBase.h"

namespace Corvane::Core3d {

// The skins of the creatures whose body is one mesh.
class OneSkinData : public PresetDataBase {
public:
  struct Entity : ColorParameterList {
    std::string Name;
    std::string MeshName;
    FIELDS(AS(N, Name), AS(M, MeshName), P)
  };
  struct DataHolder {
    PresetList<Entity> Sirens, Arachne, Drake, Omnis, Awabi, Bit;
    // By element; simple puppets take them too.
    PresetList<CostumeColorParameter> AttributeColors;
    FIELDS(Sirens, Arachne, Drake, Omnis, Awabi, Bit, AttributeColors)
  };

  engine::Rec<DataHolder> Data;
  FIELDS(Data)
};

}  // namespace Corvane::Core3d
