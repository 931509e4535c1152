/*
 * Puts one member's icon, name and total damage in the head of the popup and that member's battles
 * in the list below; it fetches nothing itself, so the caller must have the logs before it calls
 * SetData.
 */
#include "game/raid/lists/TeamRaidUserBattleLogPopup.h"

#include "engine/text/TextGraphic.h"
#include "game/net/records/TeamRaid.h"
#include "game/raid/TeamRaidWindow.h"
#include "game/raid/lists/TeamRaidBattleLogCellView.h"
#include "game/raid/lists/TeamRaidScroller.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(TeamRaidUserBattleLogPopup);

TeamRaidUserBattleLogPopup& TeamRaidUserBattleLogPopup::SetData(
    const CorvaneServer::TeamRaidTeamMemberListResponse& member,
    const CorvaneServer::TeamRaidGetUserBattleLogListResponse& logs) {
  _userIcon->Load(member.UserIconAssetName);
  _userNameText->SetText(member.UserName);
  _totalDamageText->SetText(std::to_string(member.TotalDamage));
  _scroller->SetData<TeamRaidBattleLogCellView>(logs.BattleLogList, engine::Ref<TeamRaidWindow>(Window()));
  return *this;
}
