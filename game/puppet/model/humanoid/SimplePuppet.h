#pragma once
#include "game/puppet/model/humanoid/BattleHumanoidPuppet.h"

namespace Corvane::Core3d {

// A humanoid enemy. It takes the colours of an element, head and all; in a girl's costume always those of "cosplay".
class SimplePuppet : public BattleHumanoidPuppet {
public:
  SimpleHeadParts Heads;
  SimplePuppetTools Tools;

  PuppetKind Kind() const override { return PuppetKind::Simple; }
  HeadPartsBase& GetHeads() override { return Heads; }
  HumanoidPuppetToolsBase& GetTools() override { return Tools; }

  void ChangeColor(const ColorSet& parameter) override;
  void ChangeColor(const std::string& key) override;

private:
  const PresetList<CharacterSetData::Entity>& CharacterSets() const override;
  engine::Rec<HeadData::Entity> PickUpHead(const std::string& name) const override;
  std::string PickUpHair(const std::string& hairStyle, const std::string& hairName) const override;
  void FinishBuild() override;
  bool IsCosplay() const;

  FIELDS_ON(BattleHumanoidPuppet, Tools)
};

}  // namespace Corvane::Core3d
