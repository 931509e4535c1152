/*
 * Fills a player's row: both panels are made ready and shown, then given the profile, and last the
 * subclass adds its part through OnSetData.
 */
#include "game/team/list/TeamUserCellViewBase.h"

#include "game/net/records/Profiles.h"
#include "game/team/TeamData.h"
#include "game/team/list/TeamUserCellOtherInfoPanel.h"
#include "game/team/list/TeamUserCellProfileInfoPanel.h"

void TeamUserCellViewBase::Fill() {
  ComponentUiBase::InitializationUis({_profileInfoPanel, _otherInfoPanel});
  ComponentUiBase::ShowUis({_profileInfoPanel, _otherInfoPanel});
  _profileInfoPanel->SetData(Row()->Data);
  _otherInfoPanel->SetData(*Row()->Data);
  OnSetData(*Row());
}

const std::string& TeamUserCellViewBase::UserId() const { return Row()->Data->UserId; }

engine::Callback TeamUserCellViewBase::UserRemover(void (TeamData::*remove)(const std::string&)) {
  engine::Ref<TeamData> data = Window()->TeamData();
  // UserId() returns a reference into the present row's record, so the capture makes a copy that
  // no longer depends on the row.
  return {*data, [data, remove, userId = UserId()] { (*data.*remove)(userId); }};
}
