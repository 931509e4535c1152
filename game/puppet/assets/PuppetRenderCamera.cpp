/*
 * Turns the camera on its own scene object on and off with the component, moves it to stored
 * places and draws it into a texture.
 */
#include "game/puppet/assets/PuppetRenderCamera.h"

#include "engine/render/Camera.h"

REGISTER(PuppetRenderCamera);

void PuppetRenderCamera::OnShow() { Camera()->SetEnabled(true); }
void PuppetRenderCamera::OnHide() { Camera()->SetEnabled(false); }

engine::Ref<engine::Camera> PuppetRenderCamera::Camera() const { return SceneObject()->Get<engine::Camera>(); }

std::optional<PuppetRenderCamera::CameraPosition> PuppetRenderCamera::GetCameraPosition(ViewKind kind) const {
  // The first entry of a kind wins if the list has several.
  auto found = std::ranges::find(CameraPositions, kind, &CameraPosition::CameraViewKind);
  return found == CameraPositions.end() ? std::nullopt : std::optional(*found);
}

void PuppetRenderCamera::SetViewKind(ViewKind kind) {
  if (auto position = GetCameraPosition(kind)) SetPositionManually(*position);
}

void PuppetRenderCamera::SetPositionManually(const CameraPosition& targetPosition) {
  // The place is relative to the parent but the rotation is not, so a turned parent moves the
  // camera without changing its direction.
  Transform()->SetLocalPosition(targetPosition.Position);
  Transform()->SetRotation(engine::Quat::FromEuler(targetPosition.Rotation));
}

void PuppetRenderCamera::ApplyRenderTexture(const engine::Ref<engine::RenderTexture>& renderTexture) {
  Camera()->SetTarget(renderTexture);
  Camera()->Render();
}
