#pragma once
#include "engine/engine.h"

// The scene of that name: tabs, and the page of the chosen one.
class CharacterGallery : public engine::Component {
public:
  struct Tab {
    engine::Ref<engine::Button> Button;
    engine::Ref<engine::SceneObject> Mark;  // shown while it is chosen
    engine::Ref<engine::SceneObject> Page;  // a template
    FIELDS(Button, Mark, Page)
  };

  void OnStart() override;

private:
  void Open(const Tab& chosen);

  std::vector<Tab> _tabs;
  engine::Vec3 _breeze;
  engine::Ref<engine::SceneObject> _page;
  FIELDS(_tabs, _breeze)
};
