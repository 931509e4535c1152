/*
 * Simulates one group on its own records of the bones, sorted into lists by depth. UpdateBoneList
 * makes the records, joins them through their joints, adds links and colliders and then hands out
 * what to check against. UpdateTransform works from the root outwards: forces and contacts of a
 * depth, links between its tips, then the turns of its joints. Records point at one another, so
 * the joining waits until the last one is in place.
 */
#include "game/puppet/model/swing/SwingWork.h"

#include <algorithm>
#include <set>

#include "game/puppet/model/swing/SwingDynamicBone.h"
#include "game/puppet/model/swing/SwingManager.h"
#include "game/puppet/model/swing/SwingStaticBone.h"

namespace {

template <class Records>
SwingWorkDynamicBone* RecordOf(const Records& records, const engine::Ref<engine::Transform>& joint) {
  auto found = records.find(joint);
  return found == records.end() ? nullptr : found->second;
}

}  // namespace

void SwingWork::Clear() {
  for (auto& depth : _dynamicOrderList) {
    for (SwingWorkDynamicBone& bone : depth) bone.Release();
  }
  _dynamicOrderList.clear();
  _chainOrderList.clear();
  _staticList.clear();
  _checkList = {};
}

void SwingWork::UpdateBoneList(const std::vector<engine::Ref<SwingDynamicBone>>& dynamicBones,
                               const std::vector<engine::Ref<SwingStaticBone>>& staticBones) {
  Clear();
  for (size_t i = 0; i < dynamicBones.size(); i++) {
    // Needs the list sorted by Order. A new value opens a new depth: orders 2, 3, 3, 4 give lists
    // of one, two and one.
    if (i == 0 || dynamicBones[i]->Order != dynamicBones[i - 1]->Order) _dynamicOrderList.emplace_back();
    _dynamicOrderList.back().emplace_back(*dynamicBones[i]);
  }
  LinkStrands(JoinStrands());
  for (auto& bone : staticBones) _staticList.emplace_back(*bone).InitializeStaticBone(bone->Transform()->Parent());
  _checkList = _staticList;
  for (size_t i = 0; i < _dynamicOrderList.size(); i++) {
    for (SwingWorkDynamicBone& bone : _dynamicOrderList[i]) bone.InitializeCheckList(_checkList);
    for (SwingWorkChainBone& link : _chainOrderList[i]) link.InitializeCheckList(_checkList);
  }
}

SwingWork::RecordsByJoint SwingWork::JoinStrands() {
  RecordsByJoint records, firstChildren;
  for (auto& depth : _dynamicOrderList) {
    for (SwingWorkDynamicBone& bone : depth) {
      auto parent = bone.Transform->Parent();
      // The first child stays the one its parent follows. A second is reported only below a joint
      // that swings itself; strands may share a plain parent. Parents come at a lower depth, so
      // their records are already entered.
      if (parent && !firstChildren.emplace(parent, &bone).second && records.contains(parent)) {
        engine::Log::Error("複数の子を持っているため親子関係が破綻しています: bone-" +
                           bone.Bone->SceneObject()->Name());
      }
      records.emplace(bone.Transform, &bone);
    }
  }
  for (auto& depth : _dynamicOrderList) {
    for (SwingWorkDynamicBone& bone : depth) {
      auto parent = bone.Transform->Parent();
      bone.InitializeDynamicBone(RecordOf(firstChildren, bone.Transform), RecordOf(records, parent), parent);
    }
  }
  return records;
}

void SwingWork::LinkStrands(const RecordsByJoint& records) {
  std::set<std::pair<int, int>> linked;  // the lower id first: a pair may be listed from both sides
  for (auto& depth : _dynamicOrderList) {
    // One list for each depth, even an empty one, so that both order lists share their index.
    auto& links = _chainOrderList.emplace_back();
    for (SwingWorkDynamicBone& bone : depth) {
      for (const SwingChain& chain : bone.DynamicBone->ChainList) {
        SwingWorkDynamicBone* other = RecordOf(records, chain.Transform());
        // The first joint of a strand is nobody's tip, so nothing could give way there.
        if (chain.Radius == 0 || !other || other == &bone || !bone.ParentBone || !other->ParentBone) continue;
        // Entries skipped above are not noted, so a radius of 0 on one side leaves the other side
        // free to make the link.
        if (linked.insert(std::minmax({IdOf(bone.Bone), chain.GetInstanceId()})).second) {
          links.emplace_back(bone, *other, chain);
        }
      }
    }
  }
}

void SwingWork::UpdateTransform() {
  const SwingManager& manager = SwingManager::Instance();
  engine::Vec3 force = manager.FinalForce();
  float stiffnessScale = std::max(engine::Time::Scale(), 1.0f);
  for (SwingWorkStaticBone& collider : _staticList) collider.UpdateStatic();
  for (size_t i = 0; i < _dynamicOrderList.size(); i++) {
    for (SwingWorkDynamicBone& bone : _dynamicOrderList[i]) {
      if (!bone.UpdateDynamic(force, stiffnessScale)) continue;
      bone.SetHitFlag(CheckDynamicCollision(bone, _swingCollision, true));
      if (bone.IsHit) bone.UpdateDynamicCollision(_swingCollision);
    }
    // The joints of the next depth are the tips of this one.
    if (manager.UseChain && i + 1 < _chainOrderList.size()) CollideLinks(_chainOrderList[i + 1]);
    // Comes before the next depth is worked on, because turning these joints carries the ones
    // below along.
    for (SwingWorkDynamicBone& bone : _dynamicOrderList[i]) bone.ApplyDynamic(manager.DynamicRatio);
  }
}

void SwingWork::CollideLinks(std::vector<SwingWorkChainBone>& links) {
  for (SwingWorkChainBone& link : links) {
    link.UpdateChain();
    // A link has no fixed pivot, so contacts at its start count too.
    link.IsHit = CheckDynamicCollision(link, _swingCollision, false);
    if (link.IsHit) link.UpdateChainCollision(_swingCollision);
  }
}

void SwingWork::ResetForce() {
  for (auto& depth : _dynamicOrderList) {
    for (SwingWorkDynamicBone& bone : depth) bone.ResetForce();
  }
}
