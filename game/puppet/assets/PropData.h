#pragma once
#include "game/puppet/assets/PresetDataBase.h"

namespace Corvane::Core3d {

// The things that characters can hold.
class PropData : public PresetDataBase {
public:
  struct Entity {
    std::string Name;  // of its bundle and its template too
    FIELDS(AS(N, Name))
  };
  struct DataHolder {
    PresetList<Entity> Prop;
    FIELDS(Prop)
  };

  engine::Rec<DataHolder> Data;
  FIELDS(Data)
};

}  // namespace Corvane::Core3d
