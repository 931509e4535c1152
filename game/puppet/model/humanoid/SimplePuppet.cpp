/*
 * Colours a humanoid enemy, body and head together, and picks its head, hair and character from
 * the enemies' presets. Each build ends by choosing the colours anew, because the costume's
 * materials are new as well.
 */
#include "game/puppet/model/humanoid/SimplePuppet.h"

#include "game/puppet/assets/CharacterSetRack.h"
#include "game/puppet/assets/Dresser.h"
#include "game/puppet/assets/HairRack.h"
#include "game/puppet/assets/HeadRack.h"
#include "game/puppet/assets/OneSkinRack.h"

namespace Corvane::Core3d {

REGISTER(SimplePuppet);

namespace {

constexpr const char* CosplayColorName = "cosplay";

}  // namespace

void SimplePuppet::ChangeColor(const ColorSet& parameter) {
  SourceList sources = Tools.MaterialSources();
  Tools.Recolor(sources += Heads.MaterialSources(), parameter);
}

void SimplePuppet::ChangeColor(const std::string& key) {
  // In a cosplay costume the key "fire" becomes "cosplay", while a key that contains "cosplay" is
  // used as it is.
  bool isReplaced = IsCosplay() && key.find(CosplayColorName) == std::string::npos;
  ColorSet set = Dresser().OneSkin().GetAttributeColor(isReplaced ? CosplayColorName : key);
  if (set.Has()) ChangeColor(set);
}

const PresetList<CharacterSetData::Entity>& SimplePuppet::CharacterSets() const {
  return Dresser().CharacterSet().HumanoidEnemies();
}

engine::Rec<HeadData::Entity> SimplePuppet::PickUpHead(const std::string& name) const {
  return Dresser().Head().PickUpSimple(name);
}

std::string SimplePuppet::PickUpHair(const std::string& hairStyle, const std::string& hairName) const {
  return Dresser().Hair().PickUpHumanoidEnemiyHair(hairStyle, hairName)->Simple;
}

void SimplePuppet::FinishBuild() {
  BattleHumanoidPuppet::FinishBuild();
  // The empty set goes directly to Recolor, past the check that makes an unknown key do nothing.
  IsCosplay() ? ChangeColor(CosplayColorName) : ChangeColor(ColorSet());
}

bool SimplePuppet::IsCosplay() const {
  // Needs a costume in the tools. During a load that is already the coming one.
  return Tools.Costume->MeshName.starts_with("c_") || Tools.Costume->MeshName.starts_with("sc_");
}

}  // namespace Corvane::Core3d
