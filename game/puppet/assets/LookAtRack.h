/*
 * Finds look-at settings and targets in the preset data by name, and settings by number too. A
 * pick by name passes on what PickEntry finds, whereas a pick by number gives a replica that can
 * be changed apart from the preset.
 */
#pragma once
#include "game/puppet/assets/LookAtData.h"
#include "game/puppet/assets/PresetRack.h"

namespace Corvane::Core3d {

// Ways of looking, and directions to look in.
class LookAtRack : public PresetRack<LookAtData> {
public:
  static constexpr const char* RackName = "LookAtRack";
  // The setting that looks at nothing.
  static constexpr const char* DefaultName = "Off";
  using Setting = engine::Rec<LookAtData::LookAtEntity>;
  using Target = engine::Rec<LookAtData::TargetEntity>;

  LookAtRack() : PresetRack(RackName, "lookatdata", "LookAtData.json") {}

  const PresetList<LookAtData::LookAtEntity>& Settings() const { return Data().Settings; }
  const PresetList<LookAtData::TargetEntity>& Targets() const { return Data().Targets; }
  Setting PickUpSetting(const std::string& dataName) const { return PickEntry(Settings(), dataName); }
  // A copy.
  Setting PickUpSetting(int id) const {
    // The empty list is tested first, since the picked entry is dereferenced at once to replicate
    // it.
    return Settings().empty() ? Setting() : PickEntry(Settings(), id)->Replicate();
  }
  Setting PickUpDefault() const { return PickUpSetting(DefaultName); }
  Target PickUpTarget(const std::string& dataName) const { return PickEntry(Targets(), dataName); }
};

}  // namespace Corvane::Core3d
