#include "game/puppet/model/face/BurstFaceSet.h"

namespace Corvane::Core3d {

REGISTER(BurstFaceSet);

void BurstFaceSet::MakeUpHolder::ChangeMode(ModeKind mode) {
  BurstSettingBase::ChangeMode(mode);
  ShowSetting();
}

void BurstFaceSet::MakeUpHolder::Show(const BurstSettingHolder& look) {
  Face.ReplaceMainTexture(look.MainTexture).ReflectMainTexture().OutlineColor(look.Outline);
}

void BurstFaceSet::Build() {
  PaintedFaceSet::Build();
  MakeUp.ShowSetting();
}

}  // namespace Corvane::Core3d
