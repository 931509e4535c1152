#pragma once
#include "engine/object/SceneObject.h"

// Hides the drawer of the game portal in the scenes that carry it.
class NavigationDrawer : public engine::Component {
public:
  void OnCreate() override;

private:
  engine::Ref<engine::SceneObject> _navigationDrawer;
  FIELDS(_navigationDrawer)
};
