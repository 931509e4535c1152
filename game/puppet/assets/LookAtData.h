#pragma once
#include "engine/fwd.h"
#include "engine/math/Vectors.h"
#include "game/puppet/assets/PresetDataBase.h"

namespace Corvane::Core3d {

// How much of the body follows a target, and where targets stand.
class LookAtData : public PresetDataBase {
public:
  struct LookAtEntity {
    std::string Name;
    float Weight = 0;
    float BodyWeight = 0;
    float HeadWeight = 0;
    float EyeWeight = 0;

    LookAtEntity& Set(float weight, float bodyWeight, float headWeight, float eyeWeight);
    // The weights without the name.
    engine::Rec<LookAtEntity> Replicate() const;
    // Takes the weights that lie `rate` (0…1) of the way from `value` to `aims`.
    LookAtEntity& Renew(const LookAtEntity& value, const LookAtEntity& aims, float rate);
    void SetWeightWith(engine::LookAtSolver& looks) const;
    FIELDS(Name, Weight, BodyWeight, HeadWeight, EyeWeight)
  };
  struct TargetEntity {
    std::string Name;
    engine::Vec3 Offset;
    FIELDS(Name, Offset)
  };
  struct DataHolder {
    PresetList<LookAtEntity> Settings;
    PresetList<TargetEntity> Targets;
    FIELDS(Settings, Targets)
  };

  engine::Rec<DataHolder> Data;
  FIELDS(Data)
};

}  // namespace Corvane::Core3d
