#pragma once
#include "game/raid/lists/TeamRaidListPopupBase.h"

// What each member has done to one boss of one lap.
class TeamRaidBattleHistoryPopup : public TeamRaidListPopupBase {
public:
  TeamRaidBattleHistoryPopup& SetData(const CorvaneServer::TeamRaidGetBattleHistoryListResponse& history,
                                      const CorvaneServer::TeamRaidBossResponse& boss);

private:
  engine::Ref<ImageLoader> _bossIcon;
  engine::Ref<engine::TextGraphic> _bossNameText;
  FIELDS_ON(TeamRaidListPopupBase, _bossIcon, _bossNameText)
};
