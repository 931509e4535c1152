#pragma once
#include "game/puppet/model/face/FaceSet.h"
#include "game/puppet/model/material/ModeSettings.h"

namespace Corvane::Core3d {

// The face of a burst puppet: a picture for each of her three looks.
class BurstFaceSet : public PaintedFaceSet {
public:
  struct MakeUpHolder : BurstSettingBase<BurstSettingHolder> {
    Core3d::MaterialSource Face;

    void ChangeMode(ModeKind mode);
    void ShowSetting();
    FIELDS_ON(BurstSettingBase, Face)
  };

  MakeUpHolder MakeUp;

  Core3d::MaterialSource& MaterialSource() override { return MakeUp.Face; }
  void Build() override;
  // Switching either off leads to the fight look.
  void Burst(bool isBurst) { MakeUp.ChangeMode(BurstOrFight(isBurst)); }
  void ExMode(bool isExMode) { MakeUp.ChangeMode(isExMode ? BurstModeKind::ExMode : BurstModeKind::Fight); }

  FIELDS_ON(PaintedFaceSet, MakeUp)
};

}  // namespace Corvane::Core3d
