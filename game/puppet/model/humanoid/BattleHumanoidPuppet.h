#pragma once
#include "game/puppet/model/humanoid/HumanoidPuppetBase.h"
#include "game/puppet/model/motion/SimpleMotionController.h"

namespace Corvane::Core3d {

// What burst and simple puppets share: the motions of a motion group, and hands that grip what they hold.
class BattleHumanoidPuppet : public HumanoidPuppetBase {
public:
  SimpleMotionController Motion;

  // Nothing for a character without a motion group.
  void InitializationForMotion() final;
  void InitializationForMotion(int id) final;
  void InitializationForMotion(const std::string& key) final;

protected:
  void FinishBuild() override;

private:
  BodyMotionController& GetMotion() final { return Motion; }
  void StartMotions(const engine::Rec<MotionGroupHolder>& group);
  FIELDS_ON(HumanoidPuppetBase)
};

}  // namespace Corvane::Core3d
