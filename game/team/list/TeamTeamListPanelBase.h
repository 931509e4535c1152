/*
 * Base of panels that list teams, from plain profiles or from search results. Rows go to the
 * scroller first and DataSetSubject fires afterwards, so a listener finds the list already set.
 */
#pragma once
#include "game/net/records/fwd.h"
#include "game/team/TeamPanelBase.h"

class TeamTeamListScroller;

class TeamTeamListPanelBase : public TeamPanelBase {
public:
  // Only for a list with rows.
  engine::Subject<bool> DataSetSubject;

  void OnInitialization() override;
  void OnShow() override;
  void SetData(const std::vector<engine::Rec<CorvaneServer::TeamProfileResponse>>& teams);
  void SetData(const std::vector<engine::Rec<CorvaneServer::TeamTeamSearchTeamResponse>>& teams);

private:
  // Defined in the .cpp alone, so new kinds of entry need an overload of SetData there.
  template <class Entry>
  void SetRows(const std::vector<engine::Rec<Entry>>& entries);

  engine::Ref<TeamTeamListScroller> _teamListScroller;
  FIELDS_ON(TeamPanelBase, _teamListScroller)
};
