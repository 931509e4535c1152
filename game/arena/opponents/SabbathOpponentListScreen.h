/*
 * Declares the screen around the opponent list panel, which does the drawing while the screen
 * handles request, background and readiness.
 */
#pragma once
#include "game/arena/SabbathScreenBase.h"

class SabbathOpponentListPanel;

class SabbathOpponentListScreen : public SabbathScreenBase {
public:
  void OnInitialization() override;
  void OnShow() override;

  void SetData(const OpponentListRecord& data);

private:
  engine::Ref<SabbathOpponentListPanel> _sabbathOpponentListPanel;

  FIELDS_ON(SabbathScreenBase, _sabbathOpponentListPanel)
};
