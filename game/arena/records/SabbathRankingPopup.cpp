/*
 * Shows several rankings in tabs, with one panel for each, and opens on the first tab.
 */
#include "game/arena/records/SabbathRankingPopup.h"

#include "game/arena/records/SabbathRankingListPanel.h"
#include "game/net/records/Arena.h"
#include "game/widgets/button/TabGroup.h"

REGISTER(SabbathRankingPopup);

void SabbathRankingPopup::OnInitialization() {
  SetParentAndRootAndInitializationUis(*this, Parts(_panelList.begin(), _panelList.end()));
  _tabGroup->Initialization();
}

void SabbathRankingPopup::OnShow() {
  _tabGroup->Show();
  _tabGroup->ActivateTabIndex(0);
}

SabbathRankingPopup& SabbathRankingPopup::SetData(
    const std::vector<engine::Rec<CorvaneServer::SabbathRankingResponse>>& rankings) {
  // Rankings and panels are matched by index. The shorter list sets the end, so a surplus on
  // either side is left alone.
  for (size_t i = 0; i < std::min(rankings.size(), _panelList.size()); i++) {
    _panelList[i]->SetRankingList(rankings[i]->RankingList);
  }
  return *this;
}
