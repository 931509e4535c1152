#pragma once
#include "game/framework/component/SimplePanel.h"
#include "game/raid/TeamRaidWindow.h"
#include "game/widgets/fwd.h"

class TeamRaidTopCountUpText;

// Period, rank and lap, and the ways to the ranking and the members.
class TeamRaidTopInfoPanel : public TeamRaidPart<SimplePanel> {
public:
  void OnInitialization() override;

  void SetData(const CorvaneServer::TeamRaidResponse& data);
  // Another lap until it is restored or counted up.
  void SetTempData(int lapCount);
  void RestoreData();
  void PlayLapCountUpAnimation(float delaySec);

private:
  engine::Routine OpenRanking();
  engine::Routine OpenMembers();

  engine::Ref<engine::TextGraphic> _eventPeriodText, _rankingText;
  engine::Ref<TeamRaidTopCountUpText> _lapText;
  engine::Ref<SimpleButton> _rankingPopupButton, _teamMemberInfoPopupButton;
  FIELDS_ON(SimplePanel, _eventPeriodText, _rankingText, _lapText, _rankingPopupButton, _teamMemberInfoPopupButton)
};
