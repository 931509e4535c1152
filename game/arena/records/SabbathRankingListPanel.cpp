/*
 * Lists one ranking and marks the player's own row, found by the user id stored in the
 * preferences.
 */
#include "game/arena/records/SabbathRankingListPanel.h"

#include "game/arena/parts/SabbathListScroller.h"
#include "game/arena/records/SabbathRankingCellView.h"
#include "game/data/PlayerPrefsManager.h"
#include "game/framework/Common.h"
#include "game/net/records/Arena.h"
#include "game/net/records/Profiles.h"

REGISTER(SabbathRankingListPanel);

void SabbathRankingListPanel::OnInitialization() {
  SetParentAndRootAndInitializationUis(*this, {_sabbathRankingListScroller});
}

void SabbathRankingListPanel::OnShow() { _sabbathRankingListScroller->Show(); }

void SabbathRankingListPanel::SetRankingList(const SabbathUserRecords& ranking) {
  auto found = std::ranges::find(ranking, Common::PlayerPrefs().MyUserId(),
                                 [](const SabbathUserRecord& user) { return user->UserInfo->UserId; });
  // Stays empty when the player is not in this ranking, and then no row is highlighted.
  SabbathUserRecord own = found == ranking.end() ? SabbathUserRecord() : *found;
  // The own record is captured by copy, so the callback doesn't depend on this local.
  _sabbathRankingListScroller->SetRows<SabbathRankingCellView>(
      ranking, [own](auto& cell, const SabbathUserRecord& user) { cell.SetData(user, user == own); });
}
