#pragma once
#include "game/puppet/model/face/FaceSet.h"
#include "game/puppet/model/material/ModeSettings.h"

namespace Corvane::Core3d {

// The face of a burst puppet: a picture for each of her three looks, and one for a lost battle.
class BurstFaceSet : public PaintedFaceSet {
public:
  struct MakeUpHolder : BurstSettingBase<BurstSettingHolder> {
    Core3d::MaterialSource Face;
    BurstSettingHolder Beaten;

    void ChangeMode(ModeKind mode);
    void ShowSetting() { Show(Setting()); }
    void Show(const BurstSettingHolder& look);
    FIELDS_ON(BurstSettingBase, Face, Beaten)
  };

  MakeUpHolder MakeUp;

  Core3d::MaterialSource& MaterialSource() override { return MakeUp.Face; }
  void Build() override;
  // Switching either off leads to the fight look.
  void Burst(bool isBurst) { MakeUp.ChangeMode(BurstOrFight(isBurst)); }
  void ExMode(bool isExMode) { MakeUp.ChangeMode(isExMode ? BurstModeKind::ExMode : BurstModeKind::Fight); }
  // Until her next look.
  void LoseHeart() { MakeUp.Show(MakeUp.Beaten); }

  FIELDS_ON(PaintedFaceSet, MakeUp)
};

}  // namespace Corvane::Core3d
