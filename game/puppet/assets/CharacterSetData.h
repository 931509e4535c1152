#pragma once
#include "game/puppet/assets/PresetDataBase.h"

namespace Corvane::Core3d {

// What each character is made of, as names in the other racks.
class CharacterSetData : public PresetDataBase {
public:
  struct Entity {
    std::string Name;
    std::string Head;
    std::string Proportion;
    std::string MotionGroup;
    // Keys of the weapon rack, empty for an empty hand.
    std::string RightWeapon;
    std::string LeftWeapon;
    std::string RightPhone;
    std::string LeftPhone;
    std::string DefaultFacial;
    FIELDS(AS(N, Name), AS(H, Head), AS(P, Proportion), AS(M, MotionGroup), AS(Rw, RightWeapon), AS(Lw, LeftWeapon),
           AS(Rp, RightPhone), AS(Lp, LeftPhone), AS(Df, DefaultFacial))
  };
  struct DataHolder {
    PresetList<Entity> MagicalGirls;
    PresetList<Entity> HumanoidEnemies;
    PresetList<Entity> UniqueEnemies;
    FIELDS(MagicalGirls, HumanoidEnemies, UniqueEnemies)
  };

  engine::Rec<DataHolder> Data;
  FIELDS(Data)
};

}  // namespace Corvane::Core3d
