#pragma once
#include "game/puppet/model/swing/SwingWork.h"

// The bones of one figure, one head of hair or one prop. Bones enter and leave through the manager.
class SwingGroup {
public:
  void RegisterDynamic(SwingDynamicBone& bone);
  void RegisterStatic(SwingStaticBone& bone);
  void UnRegister(const SwingBone& bone);

  // One frame. After a change the work is built anew and takes a step more, also in a group that is not active.
  void UpdateBone();
  // Back to rest, then one step.
  void ResetForce();
  void SetActive(bool active) { _active = active; }

  const std::vector<engine::Ref<SwingDynamicBone>>& GetDynamicBones() const { return _dynamicList; }
  const std::vector<engine::Ref<SwingStaticBone>>& GetStaticBones() const { return _staticList; }
  SwingWork& GetWork() { return _work; }
  bool IsEmpty() const { return _dynamicList.empty() && _staticList.empty(); }

private:
  void MarkChanged();

  std::vector<engine::Ref<SwingDynamicBone>> _dynamicList;  // parents first
  std::vector<engine::Ref<SwingStaticBone>> _staticList;
  SwingWork _work;
  bool _changed = false;
  bool _active = true;
};
