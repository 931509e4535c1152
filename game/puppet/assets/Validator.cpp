/*
 * Checks a character set against the loaded racks and gathers the problems in one text, which
 * stays empty when there are none. Each public check by key looks up the set first, then what it
 * names, and calls back once before it returns. Nothing is loaded here, so the answer shows the
 * racks as they are at that moment.
 */
#include "game/puppet/assets/Validator.h"

#include "game/puppet/assets/Racks.h"

namespace Corvane::Core3d {

namespace {

void AddProblem(std::string& result, const std::string& problem) { result += "-[" + problem + "]"; }

}  // namespace

void Validator::VerifyMagicalGirl(const std::string& key, ErrorCallback callback) const {
  Dresser& dresser = Reference::Dresser();
  std::string result;
  if (auto set = FindHumanoid("MagicalGirls", dresser.CharacterSet().MagicalGirls(), key, result); set.Has()) {
    // A magical girl needs her head in both lists, so one missing name can give two problems.
    if (!dresser.Head().PickUpBurst(set->Head).Has()) AddProblem(result, "BurstHead not found " + set->Head);
    if (!dresser.Head().PickUpFacial(set->Head).Has()) AddProblem(result, "FacialHead not found " + set->Head);
    VerifyWeapons(*set, result);
  }
  callback(result);
}

void Validator::VerifyHumanoidEnemy(const std::string& key, ErrorCallback callback) const {
  Dresser& dresser = Reference::Dresser();
  std::string result;
  if (auto set = FindHumanoid("HumanoidEnemies", dresser.CharacterSet().HumanoidEnemies(), key, result); set.Has()) {
    if (!dresser.Head().PickUpSimple(set->Head).Has()) AddProblem(result, "SimpleHead not found " + set->Head);
    VerifyWeapons(*set, result);
    VerifyMotions(set->MotionGroup, dresser.Motion().GetHumanoidMotionGroup(set->MotionGroup), result);
  }
  callback(result);
}

void Validator::VerifyUniqueEnemy(const std::string& key, ErrorCallback callback) const {
  Dresser& dresser = Reference::Dresser();
  std::string result;
  // This skips FindHumanoid, so character sets that are not loaded read as "not found", and
  // neither heads nor weapons are checked.
  if (auto set = PickEntry(dresser.CharacterSet().UniqueEnemies(), key); set.Has()) {
    VerifyMotions(set->MotionGroup, dresser.Motion().GetOneSkinMotionGroup(set->MotionGroup), result);
  } else {
    AddProblem(result, "UniqueEnemies not found " + key);
  }
  callback(result);
}

void Validator::VerifyWeapons(const CharacterSetData::Entity& preset, std::string& result) const {
  const engine::Ref<WeaponRack>& rack = Reference::Dresser().Weapon();
  auto verify = [&](const std::string& hand, const std::string& key) {
    // An empty key means no weapon and is fine. Without a rack each named weapon is a problem. The
    // roster is asked directly because PickUp would build a copy just for the check.
    if (!key.empty() && !(rack && rack->Roster().contains(key))) AddProblem(result, hand + " not found " + key);
  };
  verify("LeftWeapon", preset.LeftWeapon);
  verify("RightWeapon", preset.RightWeapon);
  verify("LeftPhone", preset.LeftPhone);
  verify("RightPhone", preset.RightPhone);
}

void Validator::VerifyRackInstance(std::string& result) const {
  if (!Reference::Dresser().Weapon()) AddProblem(result, std::string(WeaponRack::RackName) + " = null");
}

engine::Rec<CharacterSetData::Entity> Validator::FindHumanoid(const std::string& listName,
                                                              const PresetList<CharacterSetData::Entity>& list,
                                                              const std::string& key, std::string& result) const {
  if (!Reference::Dresser().CharacterSet().Cached()) AddProblem(result, listName + " = null");
  VerifyRackInstance(result);
  // The result must come in empty, since any text in it counts as a reason to stop. With neither
  // rack loaded it becomes "-[MagicalGirls = null]-[WeaponRack = null]", and the key is not looked
  // up, which would only add a misleading "not found".
  if (!result.empty()) return {};
  engine::Rec<CharacterSetData::Entity> set = PickEntry(list, key);
  if (!set.Has()) AddProblem(result, listName + " not found " + key);
  return set;
}

void Validator::VerifyMotions(const std::string& groupName, const engine::Rec<MotionGroupHolder>& group,
                              std::string& result) const {
  // A missing group is one problem, not six missing clips.
  if (!group.Has()) return AddProblem(result, "MotionGroup not found " + groupName);
  auto verify = [&](const std::string& motion, const engine::Ref<engine::Clip>& clip) {
    // A clip that the group does not name and one that is not downloaded look the same here: both
    // give, for instance, "-[imp not found damage motion]".
    if (!clip) AddProblem(result, groupName + " not found " + motion + " motion");
  };
  verify("idle", group->Idle);
  verify("arts", group->Arts);
  verify("magic", group->Magic);
  verify("support", group->Support);
  verify("damage", group->Damage);
  verify("breakdown", group->Breakdown);
}

}  // namespace Corvane::Core3d
