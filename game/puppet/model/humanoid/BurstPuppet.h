#pragma once
#include "game/puppet/model/humanoid/BattleHumanoidPuppet.h"

namespace Corvane::Core3d {

// A magical girl in battle, with a burst look and an ex look.
class BurstPuppet : public BattleHumanoidPuppet {
public:
  BurstHeadParts Heads;
  BurstPuppetTools Tools;

  PuppetKind Kind() const override { return PuppetKind::Burst; }
  HeadPartsBase& GetHeads() override { return Heads; }
  HumanoidPuppetToolsBase& GetTools() override { return Tools; }

  bool IsBurst() const override { return Heads.IsBurst(); }
  bool IsExMode() const override { return _isExMode; }
  // Face, hair, costume and weapons at once.
  void Burst(bool isBurst) override;
  void ExMode() override { _isExMode = true; }

private:
  engine::Rec<HeadData::Entity> PickUpHead(const std::string& name) const override;
  std::string PickUpHair(const std::string& hairStyle, const std::string& hairName) const override;
  void SetHead(const HumanoidPuppetToolsBase::ResourceHangar& hangar) override;
  void FinishBuild() override;

  bool _isExMode = false;
  FIELDS_ON(BattleHumanoidPuppet, Tools)
};

}  // namespace Corvane::Core3d
