/*
 * Puts a drop's piece over an object of the scene, by way of the battle camera's screen position.
 * The camera is fetched on initialisation, which therefore has to come before SetTarget.
 */
#include "game/battle/hud/numbers/BattleDropHudComponent.h"

#include "engine/render/Camera.h"
#include "engine/ui/PointerEvent.h"
#include "game/core/define/Name.h"
#include "game/framework/Common.h"
#include "game/stage/CameraManager.h"

REGISTER(BattleDropHudComponent);

void BattleDropHudComponent::OnInitialization() {
  BattleHudComponent::OnInitialization();
  _currentCamera = Common::Camera().GetCamera(Define::Name::Camera::Battle);
}

BattleDropHudComponent& BattleDropHudComponent::SetTarget(const engine::Ref<engine::Transform>& target) {
  engine::Vec3 seen = _currentCamera->WorldToScreen(target->Position());
  // Local positions count from the parent, so the piece must hang in its final place already. If
  // no point is found, it stays where it was.
  if (auto place = engine::PointerIn(*Transform()->Parent()->SceneObject()->RectTransform(), {seen.x, seen.y})) {
    Transform()->SetLocalPosition({place->x, place->y, 0});
  }
  return *this;
}
