#pragma once
#include "game/framework/component/ControllerBase.h"
#include "game/net/ApiCall.h"
#include "game/net/records/fwd.h"
#include "game/team/TeamApi.h"

class TeamData;

// Sends what the team window asks and puts the answers into its data. `onError` reads the refusals of teams; see
// TeamWindow::OnError.
class TeamController : public ControllerBase {
public:
  using OnError = const AnyApiCall::RefusalCallback&;
  using TopCall = ApiCall<CorvaneServer::TeamResponse>;
  using MembersCall = ApiCall<CorvaneServer::TeamTeamGetUserListResponse>;

  TopCall GetTeamTop(OnError onError);
  void GetTeamUserList(const std::string& teamId, OnError onError);
  // These three leave the data as it is: the window is built anew.
  TopCall TeamCreate(OnError onError);
  TopCall TeamDelete(OnError onError);
  TopCall TeamLeave(OnError onError);

  ApiCall<CorvaneServer::TeamSettingGetIconListResponse> GetIconList(OnError onError);
  void SetIcon(int id, OnError onError);
  // An empty one is not sent; the player reads why.
  void SetName(const std::string& comment, OnError onError);
  void SetIntroduction(const std::string& comment, OnError onError);
  void SetNotice(const std::string& comment, OnError onError);
  void SetAutoApprove(bool isAutoApprove, OnError onError);
  void SetAutoLeave(bool isAutoLeave, OnError onError);

  MembersCall AssignCaptain(const std::string& userId, OnError onError);
  void AssignViceCaptain(const std::string& userId, OnError onError);
  void DismissViceCaptain(const std::string& userId, OnError onError);
  // The callback comes before the new list.
  void ResignViceCaptain(engine::Callback callback, OnError onError);
  MembersCall RemoveUser(const std::string& userId, OnError onError);

  void GetJoinOfferUserList(OnError onError);
  ApiCall<> JoinOfferApply(const std::string& userId, OnError onError);
  void JoinOfferDeny(const std::string& userId, OnError onError);
  void GetJoinOfferTeamList(OnError onError);
  TopCall JoinOfferSend(const std::string& teamId, OnError onError);
  ApiCall<> JoinOfferCancel(const std::string& teamId, OnError onError);

  void GetScoutUserList(OnError onError);
  ApiCall<> ScoutSend(const std::string& userId, OnError onError);
  ApiCall<> ScoutCancel(const std::string& userId, OnError onError);
  void GetScoutTeamList(OnError onError);
  void ScoutApply(const std::string& teamId, OnError onError);
  ApiCall<> ScoutDeny(const std::string& teamId, OnError onError);

  // What a search leaves empty holds for all.
  void GetUserList(const CorvaneServer::TeamUserSearchRequest& search, OnError onError);
  void GetRecommendUserList(OnError onError);
  void GetTeamList(const CorvaneServer::TeamTeamSearchRequest& search, OnError onError);

private:
  ::TeamData& Data();
  template <class T>
  ApiCall<T> Publish(const ApiCall<T>& call, engine::Rx<engine::Rec<T>>& answer, OnError onError);
  template <class Request>
  void SetText(TopCall (TeamApi::*set)(const Request&) const, const std::string& text, OnError onError);

  TeamApi _teamApi;
  FIELDS_ON(ControllerBase)
};
