#include "game/puppet/assets/WeaponRack.h"

#include "engine/math/Numbers.h"
#include "engine/object/Clone.h"
#include "game/framework/component/DeclaredType.h"

namespace Corvane::Core3d {

namespace {

engine::Ref<engine::SceneObject> ObjectOf(const engine::Ref<WeaponElement>& weapon) {
  return static_cast<engine::Component*>(weapon.Raw().Target())->SceneObject();
}

engine::Ref<WeaponElement> CopyWeapon(const engine::Ref<WeaponElement>& source) {
  if (!source) return {};
  engine::Ref<engine::SceneObject> copy = engine::Clone(ObjectOf(source));
  copy->SetName(ObjectOf(source)->Name());
  return GetDeclared<WeaponElement>(copy);
}

}  // namespace

const std::map<std::string, engine::Ref<WeaponElement>>& WeaponRack::Roster() {
  if (_roster.empty()) {
    for (auto& weapon : Items) {
      if (weapon) _roster.try_emplace(ObjectOf(weapon)->Name(), weapon);
    }
  }
  return _roster;
}

engine::Ref<WeaponElement> WeaponRack::PickUp(const std::string& key) {
  auto found = Roster().find(key);
  return found == _roster.end() ? nullptr : CopyWeapon(found->second);
}

engine::Ref<WeaponElement> WeaponRack::PickUp(int id) {
  return Items.empty() ? nullptr : CopyWeapon(Items[engine::Clamp(id, 0, static_cast<int>(Items.size()) - 1)]);
}

}  // namespace Corvane::Core3d
