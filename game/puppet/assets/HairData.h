#pragma once
#include "game/puppet/assets/PresetDataBase.h"

namespace Corvane::Core3d {

// The hair that a head wears in the style of a costume.
class HairData : public PresetDataBase {
public:
  // The hair set for each kind of puppet.
  struct Entity {
    std::string Name;
    std::string Burst;
    std::string Facial;
    std::string Simple;
    FIELDS(AS(N, Name), AS(B, Burst), AS(F, Facial), AS(S, Simple))
  };
  struct HairStyleEntity {
    std::string Name;
    PresetList<Entity> Item;
    FIELDS(AS(N, Name), AS(I, Item))
  };
  struct DataHolder {
    PresetList<HairStyleEntity> MagicalGirls;
    PresetList<HairStyleEntity> HumanoidEnemies;
    FIELDS(MagicalGirls, HumanoidEnemies)
  };

  engine::Rec<DataHolder> Data;
  FIELDS(Data)
};

}  // namespace Corvane::Core3d
