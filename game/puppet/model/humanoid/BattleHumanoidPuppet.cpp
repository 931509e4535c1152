/*
 * Finds a motion group by preset, number or key, hands it to Motion, and makes the hands grip once
 * weapons are built.
 */
#include "game/puppet/model/humanoid/BattleHumanoidPuppet.h"

#include "game/puppet/assets/Dresser.h"
#include "game/puppet/assets/MotionRack.h"

namespace Corvane::Core3d {

void BattleHumanoidPuppet::InitializationForMotion() {
  const std::string& group = GetTools().Preset->MotionGroup;
  if (!group.empty()) InitializationForMotion(group);
}

void BattleHumanoidPuppet::InitializationForMotion(int id) {
  StartMotions(Dresser().Motion().GetHumanoidMotionGroup(id));
}

void BattleHumanoidPuppet::InitializationForMotion(const std::string& key) {
  StartMotions(Dresser().Motion().GetHumanoidMotionGroup(key));
}

void BattleHumanoidPuppet::StartMotions(const engine::Rec<MotionGroupHolder>& group) {
  // An unknown group leaves Motion as it was, but the base set-up still runs.
  if (group.Has()) Motion.Initialization(*group);
  HumanoidPuppetBase::InitializationForMotion();
}

void BattleHumanoidPuppet::FinishBuild() {
  if (!GetWeapons().empty()) ChangeBattleHand();
}

}  // namespace Corvane::Core3d
