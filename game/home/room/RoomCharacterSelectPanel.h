#pragma once
#include "game/framework/component/SimplePanel.h"
#include "game/net/records/Kinds.h"
#include "game/widgets/fwd.h"

class RoomController;
class RoomData;

// Who stands in the room, and whether she is set to fight.
class RoomCharacterSelectPanel : public SimplePanel {
public:
  struct ToggleHolder {
    engine::Ref<ToggleButton> Button;
    engine::Ref<ImageLoader> Thumbnail;
    engine::Ref<engine::SceneObject> LockIconObject;
    CorvaneServer::CharacterKind Character{};

    // Chosen, but for 0.
    ToggleHolder& SetNumber(int number);
    FIELDS(Button, Thumbnail, LockIconObject)
  };

  void OnInitialization() override;
  void OnShow() override;
  // As the last answer has it: who can be chosen, and who is there.
  void Refresh() override;

private:
  std::vector<ToggleHolder> _toggleHollderList;  // in the order of their kinds
  engine::Ref<ToggleButton> _fightModeToggleButton;
  engine::Ref<RoomController> _controller;
  engine::Ref<RoomData> _data;

  FIELDS_ON(SimplePanel, _toggleHollderList, _fightModeToggleButton)
};
