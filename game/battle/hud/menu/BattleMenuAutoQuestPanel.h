#pragma once
#include "game/framework/component/SimplePanel.h"
#include "game/widgets/fwd.h"

// Lets the quest repeat by itself, where it may.
class BattleMenuAutoQuestPanel : public SimplePanel {
public:
  void OnInitialization() override;
  void OnShow() override;

private:
  engine::Ref<SimpleButton> _startButton;
  engine::Ref<engine::SceneObject> _unavailableObject;
  engine::Ref<PopUp> _parentPopup;
  FIELDS_ON(SimplePanel, _startButton, _unavailableObject, _parentPopup)
};
