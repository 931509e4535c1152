/*
 * A list row for a player found by the search, with a two-sided scout button and the player's
 * introduction. A click calls the server through the window's TeamController. On success the row's
 * record is changed first and the cell is then drawn again from its data, so the button is not
 * switched by hand. Players who turn out to have a team are removed from the found users.
 */
#include "game/team/recruit/ScoutUserCellView.h"

#include <algorithm>

#include "engine/text/TextGraphic.h"
#include "engine/text/Utf16.h"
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

REGISTER(ScoutUserCellView);

namespace {

// The limit includes the ellipsis.
constexpr size_t MaxDescriptionCount = 108;  // 16-bit units

constexpr TeamRefusal SendScoutRefusals[] = {
    {CorvaneServer::ErrorCodeKind::TeamUserReceivedScoutCountMax, TeamReaction::Tell},
    {CorvaneServer::ErrorCodeKind::TeamTeamSendScoutCountMax, TeamReaction::Tell},
    {CorvaneServer::ErrorCodeKind::TeamSendScoutAlreadyInTeamUser, TeamReaction::TellAndRemove},
    {CorvaneServer::ErrorCodeKind::TeamScoutNotFound, TeamReaction::Succeed},
};
// A missing scout counts as withdrawn, while a player who has joined a team leaves the list.
constexpr TeamRefusal WithdrawScoutRefusals[] = {
    {CorvaneServer::ErrorCodeKind::TeamAlreadyInTeam, TeamReaction::TellAndRemove},
    {CorvaneServer::ErrorCodeKind::TeamSendScoutAlreadyInTeamUser, TeamReaction::TellAndRemove},
    {CorvaneServer::ErrorCodeKind::TeamScoutNotFound, TeamReaction::Succeed},
};

}  // namespace

void ScoutUserCellView::OnInitialization() {
  _scoutSwitchButton->OnEnabledClickPositiveButtonAsObservable().Subscribe(*this, [this] { SetScouted(true); });
  _scoutSwitchButton->OnEnabledClickNegativeButtonAsObservable().Subscribe(*this, [this] { SetScouted(false); });
  _scoutSwitchButton->OnDisabledClickAsObservable().Subscribe(
      *this, [this] { Common::PopUp().Error(_disableMessage).Show(); });
}

void ScoutUserCellView::OnSetData(TeamUserCellData& row) {
  const TeamData& data = *Window()->TeamData();
  bool isEnabled = Define::Team::Condition::EnableScout(data.MyRole, data.HasTeam(), !row.Data->Team->TeamId.empty(),
                                                        _disableMessage);
  // Only officers see the button. The last argument picks its side: true offers the scout, false
  // offers to withdraw it.
  _scoutSwitchButton->SetButton(data.IsOfficer(), isEnabled, !row.HasScouted);
  SetDescriptionText(row.Data->UserIntroduction);
}

void ScoutUserCellView::SetDescriptionText(std::string introduction) {
  // Line breaks become spaces, so an introduction of many short lines cannot grow past the row.
  std::ranges::replace(introduction, '\n', ' ');  // a row has room for four lines
  std::u16string units = engine::ToUtf16(introduction);
  // The ellipsis is one unit, so a text of 109 units becomes 107 units and the ellipsis, 108 in
  // all. A text of exactly 108 stays whole.
  if (units.size() > MaxDescriptionCount) units = units.substr(0, MaxDescriptionCount - 1) + u"…";
  _descriptionText->SetText(engine::FromUtf16(units));
}

void ScoutUserCellView::SetScouted(bool isScouted) {
  // Keeps the row that was clicked, because the cell may show another one when the answer comes.
  // The flag goes to the kept row, and the drawing uses the row shown now.
  auto done = [this, row = Row(), isScouted] {
    row->HasScouted = isScouted;
    OnSetData(*Row());
  };
  // Refusals marked Succeed run the same step as a real answer, so the record and the button agree
  // in both cases.
  TeamRefusal::Actions actions{.Succeed = {*this, done}, .Remove = UserRemover(&TeamData::RemoveFoundUser)};
  TeamController& controller = *Window()->TeamController();
  // Each direction has its own refusal table but shares the actions.
  ApiCall<> call = isScouted ? controller.ScoutSend(UserId(), Window()->OnError(SendScoutRefusals, actions))
                             : controller.ScoutCancel(UserId(), Window()->OnError(WithdrawScoutRefusals, actions));
  call.Subscribe(*this, done);
}
