#pragma once
#include "game/framework/component/SimplePanel.h"
#include "game/widgets/fwd.h"

// The id of a team or a player, and the button that copies it.
class TeamIdPanel : public SimplePanel {
public:
  void OnInitialization() override;
  void SetData(const std::string& id);

private:
  engine::Ref<engine::TextGraphic> _idText;
  engine::Ref<SimpleButton> _copyButton;
  FIELDS_ON(SimplePanel, _idText, _copyButton)
};
