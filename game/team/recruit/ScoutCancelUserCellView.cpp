/*
 * A list row for a player whom the team has scouted, with one button to take the scout back.
 * Filling the row decides whether the button works, and a click on a disabled one shows the stored
 * reason. Unlike answering a join offer, cancelling asks no question first.
 */
#include "game/team/recruit/ScoutCancelUserCellView.h"

#include "game/core/define/Team.h"
#include "game/framework/Common.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/net/records/Errors.h"
#include "game/net/records/Teams.h"
#include "game/team/TeamController.h"
#include "game/team/TeamData.h"
#include "game/team/TeamRefusal.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(ScoutCancelUserCellView);

namespace {

constexpr TeamRefusal CancelScoutRefusals[] = {
    {CorvaneServer::ErrorCodeKind::TeamTeamNotFound, TeamReaction::TellAndRemove},
    {CorvaneServer::ErrorCodeKind::TeamScoutNotFound, TeamReaction::Remove},
};

}  // namespace

void ScoutCancelUserCellView::OnInitialization() {
  OnClick(_negativeButton, [this] { Cancel(); });
  _negativeButton->OnDisabledClickAsObservable().Subscribe(*this,
                                                           [this] { Common::PopUp().Error(_disableMessage).Show(); });
}

void ScoutCancelUserCellView::OnSetData(TeamUserCellData& row) {
  const TeamData& data = *Window()->TeamData();
  // Cancelling is allowed under the same condition as scouting. The third argument is true when
  // the player has a team by now.
  _negativeButton->SetInteractable(Define::Team::Condition::EnableScout(
      data.MyRole, data.HasTeam(), !row.Data->Team->TeamId.empty(), _disableMessage));
}

void ScoutCancelUserCellView::Cancel() {
  // One callback serves both the success and the refusals that remove, so the row goes the same
  // way in each case.
  engine::Callback remove = UserRemover(&TeamData::RemoveScouted);
  Window()
      ->TeamController()
      ->ScoutCancel(UserId(), Window()->OnError(CancelScoutRefusals, {.Remove = remove}))
      .Holding(Hold::Button(_negativeButton))
      .Subscribe(*this, [remove] { remove(); });
}
