/*
 * Keeps the groups by id, along with a second map from a bone's instance id to the group it is in.
 * A registration has to pass Admit, which fills the second map, before the bone reaches its group;
 * removal clears both, so the two agree. OnLate then gives the groups their frame in ascending
 * order of id.
 */
#include "game/puppet/model/swing/SwingManager.h"

#include "engine/math/Random.h"
#include "game/puppet/model/swing/SwingDynamicBone.h"
#include "game/puppet/model/swing/SwingStaticBone.h"

REGISTER(SwingManager);

void SwingManager::OnCreate() {
  CorvaneSingletonBehaviour::OnCreate();
  SetIsReady(true);
}

// The figures have moved on while the tips stood still.
void SwingManager::OnActivate() { ResetForce(); }

// Motions leave most swinging joints alone, which would stay bent.
void SwingManager::OnDeactivate() { ResetForce(); }

void SwingManager::OnLate() {
  for (auto& [id, group] : _groupList) group.UpdateBone();
}

bool SwingManager::Admit(SwingBone& bone, int groupId) {
  if (!_reverseGroupList.emplace(bone.InstanceId(), groupId).second) return false;
  bone.Manager = *this;
  return true;
}

void SwingManager::RegisterDynamicBone(SwingDynamicBone& bone, int groupId) {
  if (!Admit(bone, groupId)) return engine::Log::Error("RegisterDynamic: Already Registered.");
  GetGroup(groupId).RegisterDynamic(bone);
}

void SwingManager::RegisterStaticBone(SwingStaticBone& bone, int groupId) {
  if (!Admit(bone, groupId)) return engine::Log::Error("RegisterStatic: Already Registered.");
  GetGroup(groupId).RegisterStatic(bone);
}

void SwingManager::UnRegisterBone(SwingBone& bone) {
  // extract takes the entry out and keeps the group id alive for the erase below, after which
  // `group` refers to nothing. A bone that is not listed, or leaves twice, ends here.
  auto entry = _reverseGroupList.extract(bone.InstanceId());
  if (!entry) return;
  SwingGroup& group = GetGroup(entry.mapped());
  group.UnRegister(bone);
  if (group.IsEmpty()) _groupList.erase(entry.mapped());
}

void SwingManager::SetActiveIfExist(int groupId, bool active) {
  if (_groupList.contains(groupId)) GetGroup(groupId).SetActive(active);
}

void SwingManager::ResetForce(int groupId) {
  if (_groupList.contains(groupId)) GetGroup(groupId).GetWork().ResetForce();
}

void SwingManager::ResetForce() {
  for (auto& [id, group] : _groupList) group.GetWork().ResetForce();
}

// WindPower sets how fast the noise is read, not how strong it is: 0.1 s at a power of 3 reads it
// at 0.3.
engine::Vec3 SwingManager::FinalForce() const {
  if (!IsWind) return GlobalForce;
  return GlobalForce + WindVector * engine::Random::Perlin2(static_cast<float>(engine::Time::Now()) * WindPower, 0);
}
