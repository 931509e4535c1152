#pragma once
#include "game/framework/component/SimplePanel.h"
#include "game/team/TeamWindow.h"

// A panel of the team window.
class TeamPanelBase : public SimplePanel {
protected:
  engine::Ref<TeamWindow> Window() const { return TeamWindow::Of(*this); }
  FIELDS_ON(SimplePanel)
};
