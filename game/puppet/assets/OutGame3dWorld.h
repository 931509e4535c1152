#pragma once
#include "game/framework/component/CorvaneBehaviour.h"

// A place for one character in front of a picture.
class OutGame3dWorld : public CorvaneBehaviour {
public:
  const engine::Ref<engine::Transform>& CharacterRoot() const { return _characterRoot; }
  const engine::Ref<engine::Camera>& BackgroundCamera() const { return _backgroundCamera; }
  const engine::Ref<engine::WorldSprite>& Background() const { return _backgroundSpriteRenderer; }

  // Scaled so that it fills the background camera's view.
  void SetBackground(const engine::Ref<engine::Sprite>& sprite);

private:
  engine::Ref<engine::Transform> _characterRoot;
  engine::Ref<engine::Camera> _backgroundCamera;
  engine::Ref<engine::WorldSprite> _backgroundSpriteRenderer;
  FIELDS_ON(CorvaneBehaviour, _characterRoot, _backgroundCamera, _backgroundSpriteRenderer)
};
