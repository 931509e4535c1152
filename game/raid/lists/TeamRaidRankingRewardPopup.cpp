/*
 * Lists the rewards for each range of places. SetData passes the bands to the scroller, whose
 * cells take their condition text from RangeText and set up their item panel on each fill.
 */
#include "game/raid/lists/TeamRaidRankingRewardPopup.h"

#include "engine/text/TextGraphic.h"
#include "game/battle/result/reward/ResultMoukoListPopup.h"
#include "game/net/records/TeamRaid.h"
#include "game/raid/lists/TeamRaidScroller.h"
#include "game/widgets/item/ClientMouko.h"
#include "game/widgets/item/ClientMoukoListPanel.h"
#include "game/widgets/list/CorvaneCellViewBase.h"

class TeamRaidRankingRewardCellView : public CorvaneCellViewBase {
public:
  void SetData(const engine::Rec<CorvaneServer::TeamRaidRankingRewardResponse>& band) {
    _conditionText->SetText(TeamRaidRankingRewardPopup::RangeText(band->RankRangeMin, band->RankRangeMax));
    _moukoListPanel->Initialization();
    _moukoListPanel->SetMoukoList(ToMoukoList(band->RewardList));
    _moukoListPanel->Show();
  }

private:
  engine::Ref<engine::TextGraphic> _conditionText;
  engine::Ref<ClientMoukoListPanel> _moukoListPanel;
  FIELDS_ON(CorvaneCellViewBase, _conditionText, _moukoListPanel)
};

REGISTER(TeamRaidRankingRewardCellView);
REGISTER(TeamRaidRankingRewardPopup);

TeamRaidRankingRewardPopup& TeamRaidRankingRewardPopup::SetData(
    const CorvaneServer::TeamRaidGetTeamRankingRewardListResponse& bands) {
  _scroller->SetData<TeamRaidRankingRewardCellView>(bands.RewardList);
  return *this;
}

// Ranks 2 and 10 give 2位, ～ and 10位 on three lines; 101 and 0 give 101位 over ～; 0 and 10 give ～
// over 10位. Equal bounds such as 1 and 1 give just 1位.
std::string TeamRaidRankingRewardPopup::RangeText(int min, int max) {
  auto place = [](int rank) { return std::to_string(rank) + "位"; };
  if (min == max) return place(min);
  return (min != 0 ? place(min) + "\n" : "") + "～" + (max != 0 ? "\n" + place(max) : "");
}
