#pragma once
#include "game/puppet/assets/CharacterSetData.h"

namespace Corvane::Core3d {

struct MotionGroupHolder;

// Tells whether the racks hold all that a character set names. Each problem adds "-[problem]" to the text. A clip that
// has not been downloaded counts as missing.
class Validator {
public:
  void VerifyMagicalGirl(const std::string& key, ErrorCallback callback) const;
  void VerifyHumanoidEnemy(const std::string& key, ErrorCallback callback) const;
  void VerifyUniqueEnemy(const std::string& key, ErrorCallback callback) const;
  void VerifyWeapons(const CharacterSetData::Entity& preset, std::string& result) const;
  void VerifyRackInstance(std::string& result) const;

private:
  // None, with the reason in the result, when it cannot be checked.
  engine::Rec<CharacterSetData::Entity> FindHumanoid(const std::string& listName,
                                                     const PresetList<CharacterSetData::Entity>& list,
                                                     const std::string& key, std::string& result) const;
  void VerifyMotions(const std::string& groupName, const engine::Rec<MotionGroupHolder>& group,
                     std::string& result) const;
};

}  // namespace Corvane::Core3d
