/*
 * Puts the battle list and the past records behind tabs. SetData hands each panel its share of one
 * server response, and OnShow goes back to the first tab whenever the popup is shown.
 */
#include "game/arena/records/SabbathHistoryPopup.h"

#include "game/arena/records/SabbathAttackHistoryPanel.h"
#include "game/arena/records/SabbathRecordHistoryPanel.h"
#include "game/net/records/Arena.h"
#include "game/widgets/button/TabGroup.h"

REGISTER(SabbathHistoryPopup);

void SabbathHistoryPopup::OnInitialization() {
  SetParentAndRootAndInitializationUis(*this, {_attackHistoryPanel, _recordHistoryPanel, _tabGroup});
}

void SabbathHistoryPopup::OnShow() {
  _tabGroup->Show();
  _tabGroup->ActivateTabIndex(0);
}

SabbathHistoryPopup& SabbathHistoryPopup::SetData(
    const engine::Rec<CorvaneServer::SabbathGetSabbathHistoryResponse>& data) {
  _attackHistoryPanel->SetData(data->AttackHistoryList);
  _recordHistoryPanel->SetData(data->PastRecord);
  return *this;
}
