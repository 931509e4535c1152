/*
 * Indexes the loaded weapon templates by object name and hands out built copies, so that callers
 * do not change the templates.
 */
#include "game/puppet/assets/WeaponRack.h"

#include "engine/math/Numbers.h"
#include "game/puppet/model/base/Pieces.h"
#include "game/puppet/model/parts/WeaponElement.h"

namespace Corvane::Core3d {

namespace {

engine::Ref<WeaponElement> CopyWeapon(const engine::Ref<WeaponElement>& source) {
  engine::Ref<WeaponElement> copy = CopyPiece(source, {});
  if (copy) copy->Build();
  return copy;
}

}  // namespace

const std::map<std::string, engine::Ref<WeaponElement>>& WeaponRack::Roster() {
  // Built at first use; later changes to Items show only after Clear.
  if (_roster.empty()) {
    for (auto& weapon : Items) {
      // Of two templates with one name the first stays.
      if (weapon) _roster.try_emplace(weapon->SceneObject()->Name(), weapon);
    }
  }
  return _roster;
}

engine::Ref<WeaponElement> WeaponRack::PickUp(const std::string& key) {
  auto found = Roster().find(key);
  return found == _roster.end() ? nullptr : CopyWeapon(found->second);
}

engine::Ref<WeaponElement> WeaponRack::PickUp(int id) {
  // With three items, -1 gives the first and 7 the last.
  return Items.empty() ? nullptr : CopyWeapon(Items[engine::Clamp(id, 0, static_cast<int>(Items.size()) - 1)]);
}

}  // namespace Corvane::Core3d
