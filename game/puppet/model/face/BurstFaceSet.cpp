/*
 * Keeps the single face material in step with the current mode, setting its texture and outline
 * after a build and after each mode change.
 */
#include "game/puppet/model/face/BurstFaceSet.h"

namespace Corvane::Core3d {

REGISTER(BurstFaceSet);

void BurstFaceSet::MakeUpHolder::ChangeMode(ModeKind mode) {
  BurstSettingBase::ChangeMode(mode);
  ShowSetting();
}

void BurstFaceSet::MakeUpHolder::ShowSetting() {
  Face.ReplaceMainTexture(Setting().MainTexture).ReflectMainTexture().OutlineColor(Setting().Outline);
}

void BurstFaceSet::Build() {
  PaintedFaceSet::Build();
  MakeUp.ShowSetting();
}

}  // namespace Corvane::Core3d
