/*
 * Carries the burst and ex looks of a puppet across a change of head or costume. SetHead restores
 * them on the new head, and FinishBuild then colours the puppet and spreads the burst to costume
 * and weapons.
 */
#include "game/puppet/model/humanoid/BurstPuppet.h"

#include "game/puppet/assets/Dresser.h"
#include "game/puppet/assets/HairRack.h"
#include "game/puppet/assets/HeadRack.h"
#include "game/puppet/model/face/BurstFaceSet.h"
#include "game/puppet/model/parts/WeaponElement.h"

namespace Corvane::Core3d {

REGISTER(BurstPuppet);

void BurstPuppet::Burst(bool isBurst) {
  Heads.Burst(isBurst);
  Tools.Burst(isBurst);
  for (auto& weapon : GetWeapons()) weapon->Burst(isBurst);
}

engine::Rec<HeadData::Entity> BurstPuppet::PickUpHead(const std::string& name) const {
  return Dresser().Head().PickUpBurst(name);
}

std::string BurstPuppet::PickUpHair(const std::string& hairStyle, const std::string& hairName) const {
  return Dresser().Hair().PickUpMagicalGirlHair(hairStyle, hairName)->Burst;
}

void BurstPuppet::SetHead(const HumanoidPuppetToolsBase::ResourceHangar& hangar) {
  // Read before the base call, since IsBurst asks the very face and hair that are about to be
  // replaced.
  const bool wasBurst = IsBurst();
  BattleHumanoidPuppet::SetHead(hangar);
  Heads.Burst(wasBurst);
  if (_isExMode && Heads.Face) Heads.Face->ExMode(true);
}

void BurstPuppet::FinishBuild() {
  BattleHumanoidPuppet::FinishBuild();
  ChangeColor(_isExMode ? ZombieColorPresetName : Tools.Preset->Name);
  if (IsBurst()) Burst(true);
}

}  // namespace Corvane::Core3d
