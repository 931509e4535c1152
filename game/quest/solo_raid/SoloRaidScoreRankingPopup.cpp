/*
 * Shows the ranking in a scrolling list, or an object for the empty case. The solo raid screen
 * passes in each new answer, apart from the showing of the popup.
 */
#include "game/quest/solo_raid/SoloRaidScoreRankingPopup.h"

#include "game/net/records/Quests.h"
#include "game/quest/solo_raid/SoloRaidRankingListScroller.h"

REGISTER(SoloRaidScoreRankingPopup);

void SoloRaidScoreRankingPopup::OnInitialization() {
  SetParentAndRootAndInitializationUis(*this, {_soloRaidRankingListScroller});
}

void SoloRaidScoreRankingPopup::OnShow() { _soloRaidRankingListScroller->Show(); }

SoloRaidScoreRankingPopup& SoloRaidScoreRankingPopup::SetData(
    const engine::Rec<CorvaneServer::SoloRaidGetScoreRankingResponse>& ranking) {
  _soloRaidRankingListScroller->SetRankingData(ranking->RankingList);
  // Set both ways, so that a filled ranking after an empty one takes the object away again.
  _emptyObject->SetActive(ranking->RankingList.empty());
  return *this;
}
