/*
 * A screen around one image object that starts hidden until somebody shows it.
 */
#pragma once
#include "game/framework/window/ScreenBase.h"

class LoadingScreen : public ScreenBase {
public:
  void OnInitialization() override { Hide(); }

private:
  engine::Ref<engine::SceneObject> _loadImage;
  FIELDS_ON(ScreenBase, _loadImage)
};
