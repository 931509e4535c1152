/*
 * Withdraws an offer the player has made to a team. The stop button starts a routine that cancels
 * the offer at the server, notes the team for the search tab and then removes the row.
 */
#include "game/team/search/TeamApplyingCellView.h"

#include "game/net/records/Errors.h"
#include "game/net/records/Teams.h"
#include "game/team/TeamController.h"
#include "game/team/TeamRefusal.h"
#include "game/team/search/TeamTeamSearchScreen.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(TeamApplyingCellView);

namespace {

constexpr TeamRefusal StopOfferRefusals[] = {
    {CorvaneServer::ErrorCodeKind::TeamTeamNotFound, TeamReaction::Ignore},
    {CorvaneServer::ErrorCodeKind::TeamScoutNotFound, TeamReaction::Ignore},
};

}  // namespace

void TeamApplyingCellView::OnInitialization() {
  // Id and remover are taken at the click, so the routine stays with that row even if Row()
  // changes while it waits.
  OnClick(_stopButton, [this] { engine::Start(*this, Stop(Row()->Data->TeamId, RowRemover())); });
}

engine::Routine TeamApplyingCellView::Stop(std::string teamId, engine::Callback remove) {
  Hold lock = Hold::Button(_stopButton);
  co_await Window()->TeamController()->JoinOfferCancel(teamId, Window()->OnError(StopOfferRefusals));
  // The matching search row takes this id out in its OnSetData and then shows the offer as not
  // sent.
  if (auto screen = Window()->TeamTeamSearchScreen()) screen->JoinOfferCancelIdList.push_back(teamId);
  remove();
}
