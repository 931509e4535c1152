#pragma once
#include "game/puppet/assets/PresetDataBase.h"

namespace Corvane::Core3d {

// The heads of the three humanoid kinds.
class HeadData : public PresetDataBase {
public:
  struct Entity {
    std::string Name;
    std::string Face;
    std::string Hair;         // a name within each hair style
    std::string ExHeadParts;  // may be empty
    FIELDS(AS(N, Name), AS(F, Face), AS(H, Hair), AS(EX, ExHeadParts))
  };
  struct DataHolder {
    PresetList<Entity> Simples, Bursts, Facials;
    FIELDS(Simples, Bursts, Facials)
  };

  engine::Rec<DataHolder> Data;
  FIELDS(Data)
};

}  // namespace Corvane::Core3d
