/*
 * Knows its popup only in order to close it. The battle is looked up through the root window on
 * each use, so no battle data is kept here between two openings.
 */
#pragma once
#include "game/battle/flow/fwd.h"
#include "game/framework/component/SimplePanel.h"
#include "game/widgets/fwd.h"

// Gives the battle up, unless it is decided already.
class BattleMenuWithdrawPanel : public SimplePanel {
public:
  void OnInitialization() override;
  void OnShow() override;

private:
  engine::Ref<::BattleWindow> BattleWindow() const;
  void Withdraw();

  engine::Ref<SimpleButton> _withdrawButton;
  engine::Ref<engine::TextGraphic> _stageNameText, _panelText;
  engine::Ref<PopUp> _parentPopup;
  FIELDS_ON(SimplePanel, _withdrawButton, _stageNameText, _panelText, _parentPopup)
};
