/*
 * Declares a panel with one button, whose tap starts the Resign coroutine.
 */
#pragma once
#include "game/team/TeamPanelBase.h"
#include "game/widgets/fwd.h"

class ViceCaptainMenuResignationPanel : public TeamPanelBase {
public:
  void OnInitialization() override;

private:
  engine::Routine Resign();

  engine::Ref<SimpleButton> _resignationButton;
  FIELDS_ON(TeamPanelBase, _resignationButton)
};
