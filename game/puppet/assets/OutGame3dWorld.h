#pragma once
#include "game/framework/component/CorvaneBehaviour.h"

// A place for one character in front of a picture.
class OutGame3dWorld : public CorvaneBehaviour {
public:
  void OnInitialization() override;

  const engine::Ref<engine::Transform>& CharacterRoot() const { return _characterRoot; }
  const engine::Ref<engine::Camera>& BackgroundCamera() const { return _backgroundCamera; }
  const engine::Ref<engine::WorldSprite>& Background() const { return _backgroundSpriteRenderer; }

  // Scaled so that it fills the background camera's view.
  void SetBackground(const engine::Ref<engine::Sprite>& sprite);
  // For the character's camera: in a tall window it shows as much to both sides as in others.
  void TakeCamera(engine::Camera& camera);

private:
  void FitBackground();

  engine::Ref<engine::Transform> _characterRoot;
  engine::Ref<engine::Camera> _backgroundCamera;
  engine::Ref<engine::WorldSprite> _backgroundSpriteRenderer;
  FIELDS_ON(CorvaneBehaviour, _characterRoot, _backgroundCamera, _backgroundSpriteRenderer)
};
