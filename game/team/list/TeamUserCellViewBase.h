#pragma once
#include "game/team/list/TeamCellViewBase.h"

class TeamUserCellOtherInfoPanel;
class TeamUserCellProfileInfoPanel;

class TeamUserCellViewBase : public TeamCellViewBase {
protected:
  virtual void OnSetData(TeamUserCellData&) {}
  void Fill() final;

  std::shared_ptr<TeamUserCellData> Row() const { return std::static_pointer_cast<TeamUserCellData>(AnyRow()); }
  const std::string& UserId() const;
  // Calls that function of the team's data for the present row's player, also when the cell shows another by then.
  engine::Callback UserRemover(void (TeamData::*remove)(const std::string&));

private:
  engine::Ref<TeamUserCellProfileInfoPanel> _profileInfoPanel;
  engine::Ref<TeamUserCellOtherInfoPanel> _otherInfoPanel;
  FIELDS_ON(TeamCellViewBase, _profileInfoPanel, _otherInfoPanel)
};
