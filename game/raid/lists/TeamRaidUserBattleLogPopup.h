/*
 * Declares the popup that a click in the member list opens; SetData returns the popup itself, so
 * that Show can be chained after the data is in.
 */
#pragma once
#include "game/raid/lists/TeamRaidListPopupBase.h"

// All battles of one member.
class TeamRaidUserBattleLogPopup : public TeamRaidListPopupBase {
public:
  TeamRaidUserBattleLogPopup& SetData(const CorvaneServer::TeamRaidTeamMemberListResponse& member,
                                      const CorvaneServer::TeamRaidGetUserBattleLogListResponse& logs);

private:
  engine::Ref<ImageLoader> _userIcon;
  engine::Ref<engine::TextGraphic> _userNameText, _totalDamageText;
  FIELDS_ON(TeamRaidListPopupBase, _userIcon, _userNameText, _totalDamageText)
};
