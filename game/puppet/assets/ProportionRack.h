/*
 * Loads body builds through PresetRack and finds them by name or by place in the list.
 */
#pragma once
#include "game/puppet/assets/PresetRack.h"
#include "game/puppet/assets/ProportionData.h"

namespace Corvane::Core3d {

// The builds of the characters.
class ProportionRack : public PresetRack<ProportionData> {
public:
  static constexpr const char* RackName = "ProportionRack";
  using Size = engine::Rec<ProportionData::ProportionSize>;

  ProportionRack() : PresetRack(RackName, "proportiondata", "ProportionData.json") {}

  const PresetList<ProportionData::ProportionSize>& Items() const { return Data().Items; }
  // None for an unknown name.
  Size PickUp(const std::string& proportionName) const { return PickEntry(Items(), proportionName); }
  // Clamped to the list: of three items, -1 gives the first and 7 the last.
  Size PickUp(int id) const { return PickEntry(Items(), id); }
};

}  // namespace Corvane::Core3d
