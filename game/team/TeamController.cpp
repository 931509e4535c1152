/*
 * Runs the team window's requests and routes their outcomes. Refusals go to the caller's onError,
 * and most answers go through Publish into a field of TeamData, whose subscribers then update.
 * Methods that return a call leave the caller free to chain its own work; those that return
 * nothing end in the data or, for an empty name, in a notice. Texts written by the player pass an
 * inspection before they are sent to the team API.
 */
#include "game/team/TeamController.h"

#include "game/boot/AnalyticsUtility.h"
#include "game/core/define/Analytics.h"
#include "game/framework/Common.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/net/records/Response.h"
#include "game/net/records/Teams.h"
#include "game/shop/InspectionApi.h"
#include "game/shop/VexaApiManager.h"
#include "game/team/TeamData.h"
#include "game/team/TeamText.h"
#include "game/team/TeamWindow.h"
#include "game/widgets/text/InputFieldUtility.h"

REGISTER(TeamController);

::TeamData& TeamController::Data() { return *TeamWindow::Of(*this)->TeamData(); }

// Joins a call to the field that takes its answer. It returns the call, so a caller can add
// handlers after the one that fills the data.
template <class T>
ApiCall<T> TeamController::Publish(const ApiCall<T>& call, engine::Rx<engine::Rec<T>>& answer, OnError onError) {
  // The handler keeps a reference to the field, so it is bound to Data(), the object that holds
  // the fields passed in here. Bound to another owner, it could outlive the field.
  return call.OnRefused(*this, onError).OnAnswer(Data(), [&answer](const engine::Rec<T>& record) {
    answer.SetForced(record);
  });
}

// Request is deduced from the member pointer: &TeamApi::SettingSetName makes it
// TeamSettingSetNameRequest. It works for requests that have TextId declared before Text, as the
// designated initialisers below demand.
template <class Request>
void TeamController::SetText(TopCall (TeamApi::*set)(const Request&) const, const std::string& text, OnError onError) {
  // The captures are copies, onError included although it is a reference type, because the
  // inspection answers after this method has returned.
  Common::VexaApi().Inspection().Create(text).Subscribe(*this, [=, this](const auto& checked) {
    // Sends the text that the inspection returned, not the one typed, together with its id. Only
    // this second call is given onError.
    Publish((_teamApi.*set)({.TextId = checked.TextId, .Text = checked.Text}), Data().TeamResponse, onError);
  });
}

TeamController::TopCall TeamController::GetTeamTop(OnError onError) {
  return Publish(_teamApi.TeamGetTop(), Data().TeamResponse, onError);
}

void TeamController::GetTeamUserList(const std::string& teamId, OnError onError) {
  Publish(_teamApi.TeamGetUserList({teamId}), Data().TeamTeamGetUserListResponse, onError);
}

// Tracked on the answer and not on sending, so a refused request does not count as a new team.
TeamController::TopCall TeamController::TeamCreate(OnError onError) {
  return _teamApi.TeamCreate().OnRefused(*this, onError).OnAnswer(*this, [] {
    AnalyticsUtility::Track(Define::AnalyticsTrackEvent::Team::Create);
  });
}

TeamController::TopCall TeamController::TeamDelete(OnError onError) {
  return _teamApi.TeamDelete().OnRefused(*this, onError);
}

TeamController::TopCall TeamController::TeamLeave(OnError onError) {
  return _teamApi.TeamLeave().OnRefused(*this, onError);
}

// The icons are not stored in TeamData; the caller takes them from the returned call.
ApiCall<CorvaneServer::TeamSettingGetIconListResponse> TeamController::GetIconList(OnError onError) {
  return _teamApi.SettingGetIconList().OnRefused(*this, onError);
}

void TeamController::SetIcon(int id, OnError onError) {
  Publish(_teamApi.SettingSetIcon({id}), Data().TeamResponse, onError);
}

void TeamController::SetName(const std::string& comment, OnError onError) {
  // The emptiness test comes after the input rule, so a name that the rule reduces to nothing is
  // stopped as well, and what is inspected is the regulated name.
  const std::string name = InputFieldUtility::RegulateStringByInputRule(comment);
  if (name.empty()) return Common::PopUp().Info(TeamText("NameIsEmpty")).Show();
  SetText(&TeamApi::SettingSetName, name, onError);
}

// Has no check for emptiness, unlike SetName; the text goes to the inspection as it was typed. The
// same holds for SetNotice.
void TeamController::SetIntroduction(const std::string& comment, OnError onError) {
  SetText(&TeamApi::SettingSetIntroduction, comment, onError);
}

void TeamController::SetNotice(const std::string& comment, OnError onError) {
  SetText(&TeamApi::SettingSetNotice, comment, onError);
}

void TeamController::SetAutoApprove(bool isAutoApprove, OnError onError) {
  Publish(_teamApi.SettingSetAutoApprove({isAutoApprove}), Data().TeamResponse, onError);
}

void TeamController::SetAutoLeave(bool isAutoLeave, OnError onError) {
  Publish(_teamApi.SettingSetAutoLeave({isAutoLeave}), Data().TeamResponse, onError);
}

// The answered member list replaces the one in the data, so the new roles reach the view without
// another request. The other role changes and RemoveUser rely on this too.
TeamController::MembersCall TeamController::AssignCaptain(const std::string& userId, OnError onError) {
  return Publish(_teamApi.AdminAssignCaptain({userId}), Data().TeamTeamGetUserListResponse, onError);
}

void TeamController::AssignViceCaptain(const std::string& userId, OnError onError) {
  Publish(_teamApi.AdminAssignViceCaptain({userId}), Data().TeamTeamGetUserListResponse, onError);
}

void TeamController::DismissViceCaptain(const std::string& userId, OnError onError) {
  Publish(_teamApi.AdminDismissViceCaptain({userId}), Data().TeamTeamGetUserListResponse, onError);
}

void TeamController::ResignViceCaptain(engine::Callback callback, OnError onError) {
  // The callback is attached before Publish attaches its own handler; swapping the two would let
  // the list change first.
  MembersCall call = _teamApi.AdminResignViceCaptain().OnAnswer(*this, [callback] { callback(); });
  Publish(call, Data().TeamTeamGetUserListResponse, onError);
}

TeamController::MembersCall TeamController::RemoveUser(const std::string& userId, OnError onError) {
  return Publish(_teamApi.AdminRemoveUser({userId}), Data().TeamTeamGetUserListResponse, onError);
}

void TeamController::GetJoinOfferUserList(OnError onError) {
  Publish(_teamApi.JoinOfferGetUserList(), Data().TeamJoinOfferGetUserListResponse, onError);
}

// Leaves the list of applicants as it is. The caller gets the call and decides what follows,
// whereas JoinOfferDeny takes the user out itself.
ApiCall<> TeamController::JoinOfferApply(const std::string& userId, OnError onError) {
  return _teamApi.JoinOfferApply({userId}).OnRefused(*this, onError);
}

void TeamController::JoinOfferDeny(const std::string& userId, OnError onError) {
  // The answer brings no new list, so the denied user is removed from the stored one. The id is
  // copied for use after the method returns.
  _teamApi.JoinOfferDeny({userId}).OnRefused(*this, onError).Subscribe(*this, [=, this] {
    Data().RemoveApplicant(userId);
  });
}

void TeamController::GetJoinOfferTeamList(OnError onError) {
  Publish(_teamApi.JoinOfferGetTeamList(), Data().TeamJoinOfferGetTeamListResponse, onError);
}

TeamController::TopCall TeamController::JoinOfferSend(const std::string& teamId, OnError onError) {
  // Tracking is attached first, then Publish adds the step that stores the team record.
  TopCall call = _teamApi.JoinOfferSend({teamId}).OnAnswer(
      *this, [] { AnalyticsUtility::Track(Define::AnalyticsTrackEvent::Team::Join); });
  return Publish(call, Data().TeamResponse, onError);
}

// The stored list of teams is not changed here; a caller that shows it has to follow up on the
// returned call.
ApiCall<> TeamController::JoinOfferCancel(const std::string& teamId, OnError onError) {
  return _teamApi.JoinOfferCancel({teamId}).OnRefused(*this, onError);
}

void TeamController::GetScoutUserList(OnError onError) {
  Publish(_teamApi.ScoutGetUserList(), Data().TeamScoutGetUserListResponse, onError);
}

// Sending and cancelling a scout bring no record to publish, so the call goes back to the caller
// with only the refusals handled.
ApiCall<> TeamController::ScoutSend(const std::string& userId, OnError onError) {
  return _teamApi.ScoutSend({userId}).OnRefused(*this, onError);
}

ApiCall<> TeamController::ScoutCancel(const std::string& userId, OnError onError) {
  return _teamApi.ScoutCancel({userId}).OnRefused(*this, onError);
}

void TeamController::GetScoutTeamList(OnError onError) {
  Publish(_teamApi.ScoutGetTeamList(), Data().TeamScoutGetTeamListResponse, onError);
}

// The answer is a team record, so it goes where the top page's answer goes and updates what
// TeamData derives from it.
void TeamController::ScoutApply(const std::string& teamId, OnError onError) {
  Publish(_teamApi.ScoutApply({teamId}), Data().TeamResponse, onError);
}

ApiCall<> TeamController::ScoutDeny(const std::string& teamId, OnError onError) {
  return _teamApi.ScoutDeny({teamId}).OnRefused(*this, onError);
}

void TeamController::GetUserList(const CorvaneServer::TeamUserSearchRequest& search, OnError onError) {
  Publish(_teamApi.UserSearchGetUserList(search), Data().TeamUserSearchResponse, onError);
}

// Shares its field with GetUserList: whichever of the two answers last is what the user list
// shows.
void TeamController::GetRecommendUserList(OnError onError) {
  Publish(_teamApi.UserSearchRecommend(), Data().TeamUserSearchResponse, onError);
}

void TeamController::GetTeamList(const CorvaneServer::TeamTeamSearchRequest& search, OnError onError) {
  Publish(_teamApi.TeamSearchGetTeamList(search), Data().TeamTeamSearchResponse, onError);
}
