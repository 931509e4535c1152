#pragma once
#include "game/team/list/TeamUserCellViewBase.h"
#include "game/widgets/fwd.h"

// A player who has not answered the team's scout yet.
class ScoutCancelUserCellView : public TeamUserCellViewBase {
  void OnInitialization() override;
  void OnSetData(TeamUserCellData& row) override;
  void Cancel();

  engine::Ref<SimpleButton> _negativeButton;
  std::string _disableMessage;
  FIELDS_ON(TeamUserCellViewBase, _negativeButton)
};
