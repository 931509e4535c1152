/*
 * Declares a header panel whose text follows the user's raid data from OnInitialization on.
 */
#pragma once
#include "game/framework/component/SimplePanel.h"
#include "game/framework/fwd.h"

// Today's challenges in the header.
class TeamRaidStaminaPanel : public SimplePanel {
public:
  void OnInitialization() override;

private:
  engine::Ref<engine::TextGraphic> _text;
  engine::Ref<ToolTipBase> _toolTip;
  FIELDS_ON(SimplePanel, _text, _toolTip)
};
