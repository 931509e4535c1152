#pragma once
#include <map>

#include "game/framework/component/ControllerBase.h"

class BattleTimelineAsset;

// Hands the effect that goes with a skill's motion to the acting unit. It keeps one copy of each for the whole battle.
class MotionEffectController : public ControllerBase {
public:
  void OnClose() override;

  // Into the first clip of the timeline's motion effect track, if it has one.
  void SetPlayable(engine::Director& mainDirector, const BattleTimelineAsset& timelineAsset,
                   const engine::Ref<engine::Transform>& puppet);
  engine::Ref<engine::SceneObject> GetMotionEffect(const engine::Ref<engine::SceneObject>& source,
                                                   const engine::Ref<engine::Transform>& parent);
  static void ResetMotionEffect(engine::SceneObject& motionEffect, const engine::Ref<engine::Transform>& parent);

private:
  std::map<std::string, engine::Ref<engine::SceneObject>> _motionEffectDict;  // by the template's name
  FIELDS_ON(ControllerBase)
};
