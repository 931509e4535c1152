#pragma once
#include <map>

#include "game/puppet/assets/RackBase.h"

namespace Corvane::Core3d {

// The templates of weapons and phones, by the names of their objects.
class WeaponRack : public StaticRackBase {
public:
  static constexpr const char* RackName = "WeaponRack";
  static constexpr const char* FileName = "weaponrack";

  std::vector<engine::Ref<WeaponElement>> Items;

  const std::map<std::string, engine::Ref<WeaponElement>>& Roster();
  // A built copy that belongs to the caller; none for an unknown key.
  engine::Ref<WeaponElement> PickUp(const std::string& key);
  engine::Ref<WeaponElement> PickUp(int id);
  void Clear() override { _roster.clear(); }

private:
  std::map<std::string, engine::Ref<WeaponElement>> _roster;
  FIELDS_ON(StaticRackBase, Items)
};

}  // namespace Corvane::Core3d
