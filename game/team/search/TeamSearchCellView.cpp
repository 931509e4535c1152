/*
 * Sends or withdraws a join offer to a found team through one switch button. OnSetData derives the
 * button's state from the row, the player's own team and the team's member count. Send and Cancel
 * do not touch the button: once the server has answered, OfferSetter writes the flag into the row
 * and runs OnSetData again.
 */
#include "game/team/search/TeamSearchCellView.h"

#include "game/core/define/Team.h"
#include "game/framework/Common.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/net/records/Errors.h"
#include "game/net/records/Teams.h"
#include "game/team/TeamController.h"
#include "game/team/TeamData.h"
#include "game/team/TeamRefusal.h"
#include "game/team/TeamSwitchButton.h"
#include "game/team/list/TeamCellData.h"
#include "game/team/search/TeamTeamSearchScreen.h"

REGISTER(TeamSearchCellView);

namespace {

// The first two refusals also take the row out of the list; the last two only inform the player
// and leave it there.
constexpr TeamRefusal SendOfferRefusals[] = {
    {CorvaneServer::ErrorCodeKind::TeamTeamNotFound, TeamReaction::TellAndRemove},
    {CorvaneServer::ErrorCodeKind::TeamTeamReceivedJoinOfferCountMax, TeamReaction::TellAndRemove},
    {CorvaneServer::ErrorCodeKind::TeamMemberCountMax, TeamReaction::Tell},
    {CorvaneServer::ErrorCodeKind::TeamUserSendJoinOfferCountMax, TeamReaction::Tell},
};
constexpr TeamRefusal CancelOfferRefusals[] = {
    {CorvaneServer::ErrorCodeKind::TeamTeamNotFound, TeamReaction::Remove},
    {CorvaneServer::ErrorCodeKind::TeamJoinOfferNotFound, TeamReaction::Remove},
};

}  // namespace

void TeamSearchCellView::OnInitialization() {
  _joinOfferSwitchButton->OnEnabledClickPositiveButtonAsObservable().Subscribe(*this, [this] { Send(); });
  _joinOfferSwitchButton->OnEnabledClickNegativeButtonAsObservable().Subscribe(*this, [this] { Cancel(); });
  // The message is read at the click, so it is the one that the latest OnSetData left behind.
  _joinOfferSwitchButton->OnDisabledClickAsObservable().Subscribe(
      *this, [this] { Common::PopUp().Error(_disableMessage).Show(); });
}

void TeamSearchCellView::OnSetData(TeamTeamCellData& row) {
  auto screen = Window()->TeamTeamSearchScreen();
  // The id is used up here. If it stayed in the list, an offer sent again from this row would be
  // shown as withdrawn at the next OnSetData. The screen can be null, hence the check.
  if (screen && std::erase(screen->JoinOfferCancelIdList, row.Data->TeamId) > 0) row.HasSendJoinOffer = false;
  const TeamData& data = *Window()->TeamData();
  // EnableJoinOffer also fills _disableMessage, which nothing else in this class writes.
  bool isEnabled = Define::Team::Condition::EnableJoinOffer(data.HasTeam(), row.Data->CurrentUserCount,
                                                            row.Data->MaxUserCount, _disableMessage);
  // The first argument needs the player's profile to be there and the player to have no team. The
  // last one is true as long as no offer is out.
  _joinOfferSwitchButton->SetButton(data.MyProfileResponse.Value().Has() && !data.HasTeam(), isEnabled,
                                    !row.HasSendJoinOffer);
}

void TeamSearchCellView::Send() {
  Window()
      ->TeamController()
      ->JoinOfferSend(Row()->Data->TeamId, Window()->OnError(SendOfferRefusals, {.Remove = RowRemover()}))
      .Subscribe(*this, OfferSetter(true));
}

void TeamSearchCellView::Cancel() {
  Window()
      ->TeamController()
      ->JoinOfferCancel(Row()->Data->TeamId, Window()->OnError(CancelOfferRefusals, {.Remove = RowRemover()}))
      .Subscribe(*this, OfferSetter(false));
}

engine::Action TeamSearchCellView::OfferSetter(bool hasSent) {
  // The row is captured at the click, while Row() is read again on the answer. If the cell has
  // gone from team A to team B meanwhile, A gets the flag and the cell is redrawn with B's data.
  return [this, row = Row(), hasSent] {
    row->HasSendJoinOffer = hasSent;
    OnSetData(*Row());
  };
}
