#pragma once
#include <map>
#include <unordered_map>

#include "game/framework/component/CorvaneSingletonBehaviour.h"
#include "game/puppet/model/swing/SwingGroup.h"

// Lets hair and cloth swing: one step for each group in every frame, after the animation. While it is not enabled the
// joints show the plain animation.
class SwingManager : public CorvaneSingletonBehaviour<SwingManager> {
public:
  static constexpr float Epsilon = 1e-5f;

  void OnCreate() override;
  void OnActivate() override;
  void OnDeactivate() override;
  void OnLate() override;

  void RegisterDynamicBone(SwingDynamicBone& bone, int groupId);
  void RegisterStaticBone(SwingStaticBone& bone, int groupId);
  void UnRegisterBone(SwingBone& bone);

  // Makes an empty one when there is none. A group ends when its last bone leaves.
  SwingGroup& GetGroup(int groupId) { return _groupList[groupId]; }
  const std::map<int, SwingGroup>& GetGroupList() const { return _groupList; }
  void SetActiveIfExist(int groupId, bool active);
  // Back to rest, without speed.
  void ResetForce(int groupId);
  void ResetForce();
  // What pushes every tip in this frame, in units for a step.
  engine::Vec3 FinalForce() const;

  bool IsDebug = false, DrawFastHitSphere = false, DrawDebugPositionHandle = false;  // nothing is drawn for them
  float DynamicRatio = 1;  // how much of the simulated turn a joint takes
  float LerpRatio = 0.1f;
  bool UseChain = true;
  engine::Vec3 GlobalForce;
  bool IsWind = false;
  engine::Vec3 WindVector;
  float WindPower = 1;  // how fast gusts follow each other

private:
  // False for a bone that is in a group already.
  bool Admit(SwingBone& bone, int groupId);

  std::map<int, SwingGroup> _groupList;
  std::unordered_map<int, int> _reverseGroupList;  // the group of each bone, by its id

  FIELDS_ON(SingletonBehaviour, IsDebug, DrawFastHitSphere, DrawDebugPositionHandle, DynamicRatio, LerpRatio, UseChain,
            GlobalForce, IsWind, WindVector, WindPower)
};
