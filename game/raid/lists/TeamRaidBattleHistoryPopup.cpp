/*
 * Fills a popup with one boss and a row for each entry of the history answer. SetData hands the
 * list to the scroller, which shows it in TeamRaidBattleHistoryCellView rows, and returns the
 * popup so that Show can be chained.
 */
#include "game/raid/lists/TeamRaidBattleHistoryPopup.h"

#include "engine/text/TextGraphic.h"
#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/net/records/TeamRaid.h"
#include "game/raid/lists/TeamRaidPlaceCellBase.h"
#include "game/raid/lists/TeamRaidScroller.h"
#include "game/widgets/picture/ImageLoader.h"

class TeamRaidBattleHistoryCellView : public TeamRaidPlaceCellBase {
public:
  void SetData(const engine::Rec<CorvaneServer::TeamRaidBattleHistoryResponse>& member) {
    // The tap handler captures its own handle to the record, since it runs after this call has
    // returned.
    SetLine({member->Rank, member->UserIconAssetName, member->UserName, member->TotalDamage, IsOwnUser(member->UserId)},
            [member] { Common::PopUp().UserProfile(member->UserId); });
  }
  FIELDS_ON(TeamRaidPlaceCellBase)
};

REGISTER(TeamRaidBattleHistoryCellView);
REGISTER(TeamRaidBattleHistoryPopup);

TeamRaidBattleHistoryPopup& TeamRaidBattleHistoryPopup::SetData(
    const CorvaneServer::TeamRaidGetBattleHistoryListResponse& history,
    const CorvaneServer::TeamRaidBossResponse& boss) {
  _bossIcon->Load(boss.IconAssetName);
  _bossNameText->SetText(boss.Name);
  _scroller->SetData<TeamRaidBattleHistoryCellView>(history.HistoryList);
  return *this;
}
