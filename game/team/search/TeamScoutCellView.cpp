/*
 * Answers a team's scout with a refusal or an approval, each after a question to the player.
 * Refuse waits for the server and then removes the row itself. Approve sends its request and
 * leaves the rest to TeamTeamSearchScreen, which loads the top screen as soon as TeamResponse
 * carries a team id.
 */
#include "game/team/search/TeamScoutCellView.h"

#include "game/core/define/Team.h"
#include "game/framework/Common.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/popup/SelectPopUp.h"
#include "game/net/records/Errors.h"
#include "game/net/records/Teams.h"
#include "game/team/TeamController.h"
#include "game/team/TeamRefusal.h"
#include "game/team/TeamText.h"
#include "game/team/list/TeamCellData.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(TeamScoutCellView);

namespace {

// Refusing a scout that is already gone drops the row without a message, as the player has what
// they wanted. Approving one, in the table below, does tell them.
constexpr TeamRefusal RefuseScoutRefusals[] = {
    {CorvaneServer::ErrorCodeKind::TeamTeamNotFound, TeamReaction::TellAndRemove},
    {CorvaneServer::ErrorCodeKind::TeamScoutNotFound, TeamReaction::Remove},
};
constexpr TeamRefusal ApproveScoutRefusals[] = {
    {CorvaneServer::ErrorCodeKind::TeamTeamNotFound, TeamReaction::TellAndRemove},
    {CorvaneServer::ErrorCodeKind::TeamScoutNotFound, TeamReaction::TellAndRemove},
    {CorvaneServer::ErrorCodeKind::TeamMemberCountMax, TeamReaction::Tell},
};

}  // namespace

void TeamScoutCellView::OnInitialization() {
  OnClick(_refuseButton, [this] { engine::Start(*this, Refuse(Row()->Data, RowRemover())); });
  OnClick(_approveButton, [this] { engine::Start(*this, Approve(Row()->Data, RowRemover())); });
  // A click on the disabled button still gets an answer: the reason why approving is impossible.
  _approveButton->OnDisabledClickAsObservable().Subscribe(
      *this, [] { Common::PopUp().Error(Define::Team::ErrorText::TeamMemberCountMax).Show(); });
}

void TeamScoutCellView::OnSetData(TeamTeamCellData& row) {
  // A full team cannot be joined: with 30 of 30 members, 30 < 30 is false and the button is
  // disabled.
  _approveButton->SetInteractable(row.Data->CurrentUserCount < row.Data->MaxUserCount);
}

engine::Routine TeamScoutCellView::Refuse(engine::Rec<CorvaneServer::TeamProfileResponse> team,
                                          engine::Callback remove) {
  Hold lock = Hold::Button(_refuseButton);
  // If the player says no, the row stays and the hold ends with the routine.
  if (!co_await Common::PopUp().Select(TeamText("AskRefuseScout", team->TeamName)).Ask()) co_return;
  co_await Window()->TeamController()->ScoutDeny(team->TeamId,
                                                 Window()->OnError(RefuseScoutRefusals, {.Remove = remove}));
  // The error handler has its own copy of the remover for the refusals; this call is for the
  // normal end.
  remove();
}

// The screen hears of the new team and leaves.
engine::Routine TeamScoutCellView::Approve(engine::Rec<CorvaneServer::TeamProfileResponse> team,
                                           engine::Callback remove) {
  if (!co_await Common::PopUp().Select(TeamText("AskApproveScout", team->TeamName)).Ask()) co_return;
  Window()->TeamController()->ScoutApply(team->TeamId, Window()->OnError(ApproveScoutRefusals, {.Remove = remove}));
}
