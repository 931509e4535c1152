#pragma once
#include "engine/fwd.h"
#include "engine/object/Component.h"
#include "engine/text/TextGraphic.h"
#include "game/debug/panel/DebugOptions.h"

class DebugEntryView;

// Lies above all scenes. It is made of the engine's own controls, so it needs no manager and no game time.
class DebugPanel : public engine::Component {
public:
  // Nothing outside of a development build.
  static void Install();

  void SetOpen(bool isOpen);
  // Row by row from the top left.
  int TriggerCorner() const { return _triggerCorner; }
  void SetTriggerCorner(int corner);

private:
  void SetUp();
  void AddTab(size_t page);
  void ShowPage(size_t page);
  void ShowLog();

  engine::Ref<engine::Button> _triggerButton, _closeButton, _tabTemplate;
  engine::Ref<engine::SceneObject> _window;
  engine::Ref<engine::Transform> _tabRoot, _entryRoot;
  std::vector<engine::Ref<DebugEntryView>> _entryTemplates;  // by kind
  engine::Ref<engine::TextGraphic> _logText;
  engine::Ref<engine::ScrollView> _logView;
  int _triggerCorner = 3;
  DebugOptions _options{*this};
  std::vector<DebugPage> _pages;
  std::vector<engine::Ref<engine::Button>> _tabs;
  std::vector<engine::Ref<DebugEntryView>> _views;
  FIELDS(_triggerButton, _closeButton, _tabTemplate, _window, _tabRoot, _entryRoot, _entryTemplates, _logText, _logView)
};
