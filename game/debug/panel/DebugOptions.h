#pragma once
#include "engine/object/SceneObject.h"
#include "engine/stream/Subject.h"
#include "game/debug/panel/DebugEntry.h"

class DebugPanel;

// What the debug panel offers for this game. The switches for particles, beams and the battle's interface keep to the
// objects that they found first.
class DebugOptions {
public:
  // Bears the name of an entry that is to be read again. The panel reads all of them anyway, and none tells.
  engine::Subject<std::string> PropertyChanged;

  explicit DebugOptions(DebugPanel& panel) : _panel(panel) {}
  void OnPropertyChanged(const std::string& name) { PropertyChanged.Next(name); }
  std::vector<DebugPage> Entries();

private:
  // Objects that one switch shows and hides.
  struct Group {
    bool IsOn = true;
    bool IsCollected = false;
    std::vector<engine::Ref<engine::SceneObject>> Objects;
  };

  std::vector<DebugEntry> GeneralEntries();
  std::vector<DebugEntry> SceneEntries();
  std::vector<DebugEntry> QualityEntries();
  // `collect` may renew the group's objects before they are switched.
  static DebugEntry GroupSwitch(std::string name, int sort, Group& group, std::function<void(Group&)> collect);
  void ChangeScene(void (*load)());
  void AccountCoordination();

  DebugPanel& _panel;
  Group _particles, _lightBeams, _background, _characters, _battleUi;
};
