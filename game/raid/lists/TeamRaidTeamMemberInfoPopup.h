#pragma once
#include "game/raid/lists/TeamRaidListPopupBase.h"

// The members with their damage of this raid, and the way to their battles.
class TeamRaidTeamMemberInfoPopup : public TeamRaidListPopupBase {
public:
  TeamRaidTeamMemberInfoPopup& SetData(const CorvaneServer::TeamRaidGetTeamMemberListResponse& members);
  FIELDS_ON(TeamRaidListPopupBase)
};
