#pragma once
#include "game/framework/component/SimplePanel.h"
#include "game/widgets/fwd.h"

// Leaves for home. The battle stays open on the server.
class BattleMenuHomePanel : public SimplePanel {
public:
  void OnInitialization() override;
  void OnShow() override;

private:
  engine::Ref<SimpleButton> _homeButton;
  engine::Ref<PopUp> _parentPopup;
  FIELDS_ON(SimplePanel, _homeButton, _parentPopup)
};
