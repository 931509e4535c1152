/*
 * Lets raid headers name each other's classes in references and handles without including them,
 * which keeps include cycles out. A source that calls into one of these classes still has to
 * include that class's own header.
 */
#pragma once
#include <vector>

#include "engine/fwd.h"
#include "game/net/records/fwd.h"

// The classes of the team raid that its folders share; see game/framework/fwd.h.

using TeamRaidStageList = std::vector<engine::Rec<CorvaneServer::TeamRaidStageResponse>>;

class TeamRaidController;
class TeamRaidData;
class TeamRaidPopupScreen;
class TeamRaidWindow;

class TeamRaidBossDetailScreen;
class TeamRaidTopFlashPanel;
class TeamRaidTopScreen;

class TeamRaidTopBossDetailWorld;
class TeamRaidTopBossGroupWorld;
class TeamRaidWorldController;

class TeamRaidBattleHistoryPopup;
class TeamRaidBattleLogPopup;
class TeamRaidRankingPopup;
class TeamRaidRankingRewardPopup;
class TeamRaidScroller;
class TeamRaidTeamMemberInfoPopup;
class TeamRaidUserBattleLogPopup;
