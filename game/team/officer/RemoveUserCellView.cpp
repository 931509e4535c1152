/*
 * Removes a member by a button in the row. A tap fetches the team's state anew, asks for
 * confirmation if a raid is running and then sends the removal.
 */
#include "game/team/officer/RemoveUserCellView.h"

#include "game/core/define/Team.h"
#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/popup/SelectPopUp.h"
#include "game/net/records/Profiles.h"
#include "game/team/TeamController.h"
#include "game/team/TeamData.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(RemoveUserCellView);

void RemoveUserCellView::OnInitialization() {
  // The id is copied at the tap, since the cell may show another player by the time the routine
  // has finished waiting.
  OnClick(_removeUserButton, [this] { engine::Start(*this, Remove(UserId())); });
}

void RemoveUserCellView::OnSetData(TeamUserCellData& row) {
  // Players cannot remove themselves here, whatever their role.
  bool isPlayer = UserId() == Window()->TeamData()->MyProfileResponse.Value()->UserId;
  _removeUserButton->SetInteractable(!isPlayer && row.Data->Team->Role != CorvaneServer::TeamRoleKind::Captain);
}

engine::Routine RemoveUserCellView::Remove(std::string userId) {
  Hold lock = Hold::Button(_removeUserButton);
  co_await Window()->TeamController()->GetTeamTop(Window()->OnError());  // a raid may have begun since
  if (Window()->TeamData()->IsRaidRunning()) {
    // Declining ends the routine before the request, and the hold on the button ends with it.
    if (!co_await Common::PopUp().Select(Define::Team::WarningText::InTeamRaidPeriodRemove).Ask()) co_return;
  }
  co_await Window()->TeamController()->RemoveUser(userId, Window()->OnError());
}
