#pragma once
#include "game/team/TeamPanelBase.h"
#include "game/widgets/fwd.h"

// The buttons of a top screen, of which one counts what waits.
class TeamTopButtonPanelBase : public TeamPanelBase {
public:
  // The server's number; any other text hides the badge.
  void SetBadge(const std::string& text);

protected:
  // Initialises and shows the button, and listens to it in any state.
  void OnClick(const engine::Ref<SimpleButton>& button, engine::Action action);

private:
  engine::Ref<engine::SceneObject> _badgeObject;
  engine::Ref<engine::TextGraphic> _badgeText;
  FIELDS_ON(TeamPanelBase, _badgeObject, _badgeText)
};
