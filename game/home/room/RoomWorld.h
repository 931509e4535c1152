/*
 * Holds the parts of the room's world and lends them to others, while its own work is to open and
 * close the background with itself.
 */
#pragma once
#include "game/framework/component/CorvaneBehaviour.h"

class RoomBackgroundController;

// Her place, the two cameras and what lies behind her.
class RoomWorld : public CorvaneBehaviour {
public:
  void OnInitialization() override;
  void OnClose() override;

  // A const reference lets the caller use the object behind the Ref but not put another in its
  // place.
  const engine::Ref<engine::Transform>& CharacterRoot() const { return _characterRoot; }
  const engine::Ref<engine::Camera>& BackgroundCamera() const { return _backgroundCamera; }
  const engine::Ref<RoomBackgroundController>& Background() const { return _background; }

private:
  engine::Ref<engine::Transform> _characterRoot;
  engine::Ref<RoomBackgroundController> _background;
  engine::Ref<engine::Camera> _backgroundCamera;

  FIELDS_ON(CorvaneBehaviour, _characterRoot, _background, _backgroundCamera)
};
