#pragma once
#include "game/team/list/TeamTeamCellViewBase.h"

class TeamSwitchButton;

// A team that was found: ask to join it, or withdraw.
class TeamSearchCellView : public TeamTeamCellViewBase {
  void OnInitialization() override;
  void OnSetData(TeamTeamCellData& row) override;
  void Send();
  void Cancel();
  // What notes the answer in the present row.
  engine::Action OfferSetter(bool hasSent);

  engine::Ref<TeamSwitchButton> _joinOfferSwitchButton;
  std::string _disableMessage;
  FIELDS_ON(TeamTeamCellViewBase, _joinOfferSwitchButton)
};
