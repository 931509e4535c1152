#pragma once
#include "engine/engine.h"
#include "game/data/GameQualityTable.h"

// The scene of that name: tabs, and the page of the chosen one. It opens without the title, so it logs in and starts
// the puppet service by itself.
class CharacterGallery : public engine::Component {
public:
  struct Tab {
    std::string Name;  // the page is Prefab/gallery/NAME_page
    std::string Text;
    engine::Ref<engine::SceneObject> Mark;  // shown while it is chosen
    FIELDS(Name, Text)
  };

  // Without saving it in the player's settings.
  static void SetQuality(EffectQualityKind kind);

  void OnStart() override;

private:
  engine::Routine StartUp();
  void AddTab(Tab& tab);
  void Open(const std::string& name);

  std::vector<Tab> _tabs;
  engine::Ref<engine::Button> _tabTemplate;
  engine::Ref<engine::Transform> _tabRow;
  engine::Ref<engine::RichText> _waitText;
  std::string _failureText;
  engine::Vec3 _breeze;
  engine::Ref<engine::SceneObject> _page;
  FIELDS(_tabs, _tabTemplate, _tabRow, _waitText, _failureText, _breeze)
};
