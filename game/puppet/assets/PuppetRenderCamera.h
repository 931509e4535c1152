#pragma once
#include "game/framework/component/CorvaneBehaviour.h"

// Beside the camera of a viewer's world: knows its place for each kind of view.
class PuppetRenderCamera : public CorvaneBehaviour {
public:
  enum class ViewKind { Manual, Near, Middle, Far, Gacha };
  struct CameraPosition {
    ViewKind CameraViewKind = ViewKind::Manual;
    engine::Vec3 Position;  // from the character's feet
    engine::Vec3 Rotation;  // Euler angles in the world
    FIELDS(CameraViewKind, Position, Rotation)
  };

  std::vector<CameraPosition> CameraPositions;

  void OnShow() override;
  void OnHide() override;

  engine::Ref<engine::Camera> Camera() const;
  std::optional<CameraPosition> GetCameraPosition(ViewKind kind) const;
  // It stays where it is when it has no place of that kind.
  void SetViewKind(ViewKind kind);
  void SetPositionManually(const CameraPosition& targetPosition);
  // Draws into it at once.
  void ApplyRenderTexture(const engine::Ref<engine::RenderTexture>& renderTexture);
  FIELDS_ON(CorvaneBehaviour, CameraPositions)
};
ENUM_NAMES(PuppetRenderCamera::ViewKind, Manual, Near, Middle, Far, Gacha)
