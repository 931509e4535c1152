/*
 * A list row for a player who asks to join, with buttons to approve and to refuse. Filling the row
 * enables each button by the viewer's role and the team's state, and keeps a message for clicks on
 * a disabled one. An enabled click starts a routine that asks for confirmation before it calls the
 * server. Refusals by the server are handled through one table for each action.
 */
#include "game/team/recruit/JoinOfferUserCellView.h"

#include "game/core/define/Team.h"
#include "game/framework/Common.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/popup/SelectPopUp.h"
#include "game/net/records/Errors.h"
#include "game/net/records/Profiles.h"
#include "game/net/records/Teams.h"
#include "game/team/TeamController.h"
#include "game/team/TeamData.h"
#include "game/team/TeamRefusal.h"
#include "game/team/TeamText.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(JoinOfferUserCellView);

namespace {

constexpr TeamRefusal ApproveOfferRefusals[] = {
    {CorvaneServer::ErrorCodeKind::TeamAlreadyInTeam, TeamReaction::Tell},
    {CorvaneServer::ErrorCodeKind::TeamMemberCountMax, TeamReaction::Tell},
    {CorvaneServer::ErrorCodeKind::TeamJoinOfferNotFound, TeamReaction::Tell},
    {CorvaneServer::ErrorCodeKind::TeamTeamNotFound, TeamReaction::TellAndRemove},
};
// Nothing here removes the row or counts as success, so Refuse hands OnError no actions.
constexpr TeamRefusal RefuseOfferRefusals[] = {
    {CorvaneServer::ErrorCodeKind::TeamTeamNotFound, TeamReaction::Tell},
    {CorvaneServer::ErrorCodeKind::TeamAlreadyInTeam, TeamReaction::Tell},
    {CorvaneServer::ErrorCodeKind::TeamMemberCountMax, TeamReaction::Tell},
    {CorvaneServer::ErrorCodeKind::TeamJoinOfferNotFound, TeamReaction::Ignore},
};

}  // namespace

void JoinOfferUserCellView::OnInitialization() {
  // Row() is read at the click, because the cell can be given another row after this subscription.
  OnClick(_approveButton, [this] { engine::Start(*this, Approve(Row()->Data)); });
  OnClick(_refuseButton, [this] { engine::Start(*this, Refuse(Row()->Data)); });
  _approveButton->OnDisabledClickAsObservable().Subscribe(
      *this, [this] { Common::PopUp().Error(_approveDisableMessage).Show(); });
  _refuseButton->OnDisabledClickAsObservable().Subscribe(
      *this, [this] { Common::PopUp().Error(_refuseDisableMessage).Show(); });
}

// By the team as the window found it; the server refuses who comes too many.
void JoinOfferUserCellView::OnSetData(TeamUserCellData&) {
  using namespace Define::Team::Condition;
  const TeamData& data = *Window()->TeamData();
  const CorvaneServer::UserProfileTeamInfoResponse& team = data.MyTeam();
  // Approving also depends on the member count, since it adds a member; refusing below does not.
  _approveButton->SetInteractable(EnableApproveJoinOffer(data.HasTeam(), team.Role, team.TeamUserCount,
                                                         team.MaxTeamUserCount, _approveDisableMessage));
  _refuseButton->SetInteractable(EnableRefuseJoinOffer(data.HasTeam(), team.Role, _refuseDisableMessage));
}

// The record comes by value, so the routine keeps the player it was started for while it waits,
// even if the cell gets another row.
engine::Routine JoinOfferUserCellView::Approve(engine::Rec<CorvaneServer::UserProfileResponse> user) {
  // Lives as long as the routine, so the button is held through the question and the call, and let
  // go on every way out.
  Hold lock = Hold::Button(_approveButton);
  // Made before the first wait, while the cell still stands on the row that was clicked.
  engine::Callback remove = UserRemover(&TeamData::RemoveApplicant);
  if (!co_await Common::PopUp().Select(TeamText("AskApproveOffer", user->UserName)).Ask()) co_return;
  co_await Window()->TeamController()->JoinOfferApply(user->UserId,
                                                      Window()->OnError(ApproveOfferRefusals, {.Remove = remove}));
  // The new member is counted here by hand, as this path does not fetch the team again.
  Window()->TeamData()->CurrentMemberCount++;
  remove();
}

engine::Routine JoinOfferUserCellView::Refuse(engine::Rec<CorvaneServer::UserProfileResponse> user) {
  if (!co_await Common::PopUp().Select(TeamText("AskRefuseOffer", user->UserName)).Ask()) co_return;
  // The call is started and not waited for, so the routine ends here.
  Window()->TeamController()->JoinOfferDeny(user->UserId, Window()->OnError(RefuseOfferRefusals));
}
