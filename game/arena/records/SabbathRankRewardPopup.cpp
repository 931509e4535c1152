/*
 * Shows the rank rewards as a scrolling list, one row for each entry in the order received. The
 * scroller is initialized with the popup, and SetRankRewardList hands it the rows.
 */
#include "game/arena/records/SabbathRankRewardPopup.h"

#include "game/arena/parts/SabbathListScroller.h"
#include "game/arena/records/SabbathRankRewardCellView.h"

REGISTER(SabbathRankRewardPopup);

void SabbathRankRewardPopup::OnInitialization() {
  SetParentAndRootAndInitializationUis(*this, {_sabbathRankRewardListScroller});
}

void SabbathRankRewardPopup::OnShow() { _sabbathRankRewardListScroller->Show(); }

SabbathRankRewardPopup& SabbathRankRewardPopup::SetRankRewardList(
    const std::vector<engine::Rec<CorvaneServer::SabbathRankRewardResponse>>& list) {
  _sabbathRankRewardListScroller->SetRows<SabbathRankRewardCellView>(list);
  return *this;
}
