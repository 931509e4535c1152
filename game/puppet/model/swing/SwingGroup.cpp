#include "game/puppet/model/swing/SwingGroup.h"

#include <algorithm>

#include "game/puppet/model/swing/SwingDynamicBone.h"
#include "game/puppet/model/swing/SwingStaticBone.h"

namespace {

bool IsNearerRoot(const engine::Ref<SwingDynamicBone>& a, const engine::Ref<SwingDynamicBone>& b) {
  return a->CompareTo(*b) < 0;
}

}  // namespace

void SwingGroup::RegisterDynamic(SwingDynamicBone& bone) {
  MarkChanged();
  engine::Ref<SwingDynamicBone> entry = bone;
  _dynamicList.insert(std::upper_bound(_dynamicList.begin(), _dynamicList.end(), entry, IsNearerRoot), entry);
}

void SwingGroup::RegisterStatic(SwingStaticBone& bone) {
  MarkChanged();
  _staticList.push_back(bone);
}

void SwingGroup::UnRegister(const SwingBone& bone) {
  MarkChanged();
  auto isBone = [&](const auto& entry) { return entry.Get() == &bone; };
  std::erase_if(_dynamicList, isBone);
  std::erase_if(_staticList, isBone);
}

// The work ends at once, while a bone that is being removed still has its joint.
void SwingGroup::MarkChanged() {
  _changed = true;
  _work.Clear();
  std::erase(_dynamicList, nullptr);
  std::erase(_staticList, nullptr);
}

void SwingGroup::UpdateBone() {
  if (std::exchange(_changed, false)) {
    // The figure may have been hung elsewhere between the registrations of its bones.
    for (auto& bone : _dynamicList) bone->UpdateOrder();
    std::stable_sort(_dynamicList.begin(), _dynamicList.end(), IsNearerRoot);
    _work.UpdateBoneList(_dynamicList, _staticList);
    _work.UpdateTransform();
  }
  if (_active) _work.UpdateTransform();
}

void SwingGroup::ResetForce() {
  _work.ResetForce();
  _work.UpdateTransform();
}
