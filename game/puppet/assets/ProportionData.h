#pragma once
#include "game/puppet/assets/PresetDataBase.h"

namespace Corvane::Core3d {

// The builds of humanoid bodies.
class ProportionData : public PresetDataBase {
public:
  struct ProportionSize {
    std::string Name;
    float Offset = 1;  // the height of the root, unless the figure is stood on its feet
    // Scales of the bones.
    float Hip = 1;
    float Chest = 1;
    float Head = 1;
    float Leg = 1;
    float Arm = 1;
    float BreastSize = 0;  // −1…1

    engine::Rec<ProportionSize> Replicate() const { return engine::Rec<ProportionSize>::New(*this); }
    FIELDS(Name, Offset, Hip, Chest, Head, Leg, Arm, BreastSize)
  };
  struct DataHolder {
    PresetList<ProportionSize> Items;
    FIELDS(Items)
  };

  engine::Rec<DataHolder> Data;
  FIELDS(Data)
};

}  // namespace Corvane::Core3d
