/*
 * Carries the messages of four features: invitations, login bonuses, lotteries and serial codes. A
 * campaign or lottery is addressed by a kind and an id together, and the detail answer brings what
 * its screen shows. Kinds are plain ints here, so no enum header is needed.
 */
#pragma once
#include "engine/reflect/Fields.h"
#include "game/net/records/fwd.h"

namespace CorvaneServer {

// Answers "InviteCampaign/GetInviteCampaignDetail".
struct InviteCampaignDetailResponse {
  std::string BannerAssetName;
  // Use it as it is: a second escaping would turn each % into %25 and spoil the link.
  std::string Tracker;  // the invitation link of the user, URL-escaped
  std::vector<Rec<InviteCampaignRewardItemResponse>> RewardList;
  std::vector<Rec<UserProfileResponse>> InviteCompletedUserList;
  std::string Caution;
  std::string Procedure;
  FIELDS(BannerAssetName, Tracker, RewardList, InviteCompletedUserList, Caution, Procedure)
};

// Both parts are sent, as the id is paired with its kind.
struct InviteCampaignGetInviteCampaignDetailRequest {
  int InviteCampaignKind = 0;
  std::string InviteCampaignId;
  FIELDS(InviteCampaignKind, InviteCampaignId)
};

struct InviteCampaignRewardItemResponse {
  // Text, not a number: compared as strings, "10" sorts before "9".
  std::string InviteNum;
  std::string Name;
  std::string IconAssetName;
  FIELDS(InviteNum, Name, IconAssetName)
};

// Answers "LoginBonus/ExecuteLoginBonus".
struct LoginBonusExecuteResponse {
  std::vector<Rec<LoginBonusListResponse>> LoginBonusList;  // one board each
  FIELDS(LoginBonusList)
};

struct LoginBonusItemResponse {
  std::string IconAssetName;
  int Amount = 0;
  FIELDS(IconAssetName, Amount)
};

struct LoginBonusListResponse {
  std::vector<Rec<LoginBonusItemResponse>> RewardList;
  int TotalCount = 0;
  // Take 1 off to use it as an index into RewardList: day 3 is element 2.
  int TodayCount = 0;  // from 1
  bool HasLoopReward = false;
  std::string Name;
  std::string PrefabAssetName;  // the board
  std::string Description;
  FIELDS(RewardList, TotalCount, TodayCount, HasLoopReward, Name, PrefabAssetName, Description)
};

// Answers "Lottery/GetLotteryDetail".
struct LotteryDetailResponse {
  // Kind and id are the pair that LotteryDrawLotteryRequest has to send for this lottery.
  int LotteryKind = 0;
  std::string LotteryId;
  std::string BannerAssetName;
  // Dates arrive as text and must be parsed before they are compared with a clock.
  std::string StartDateTime;
  std::string EndDateTime;
  int OwnTicketCount = 0;
  int GotPointCount = 0;
  // What can be won; GotSpecialRewardList below holds what has been won already.
  std::vector<Rec<LotteryRewardItemResponse>> RewardList;
  std::vector<Rec<LotteryGotSpecialRewardItemResponse>> GotSpecialRewardList;
  std::string Name;
  std::string Caution;
  FIELDS(LotteryKind, LotteryId, BannerAssetName, StartDateTime, EndDateTime, OwnTicketCount, GotPointCount, RewardList,
         GotSpecialRewardList, Name, Caution)
};

struct LotteryDrawLotteryRequest {
  int LotteryKind = 0;
  std::string LotteryId;
  FIELDS(LotteryKind, LotteryId)
};

// Names just the picture of the prize. Tickets and points are not repeated, so their new values
// need another LotteryDetailResponse.
struct LotteryDrawLotteryResponse {
  std::string ResultRewardAssetName;
  FIELDS(ResultRewardAssetName)
};

// Answers "Lottery/GetLotteryData".
struct LotteryFirstScreenResponse {
  Rec<CommonButtonResponse> Button;
  FIELDS(Button)
};

// Same fields as LotteryDrawLotteryRequest, but this one reads and the other draws; the type is
// what keeps them apart.
struct LotteryGetLotteryDetailRequest {
  int LotteryKind = 0;
  std::string LotteryId;
  FIELDS(LotteryKind, LotteryId)
};

struct LotteryGotSpecialRewardItemResponse {
  std::string Name;
  int WinningAmount = 0;
  FIELDS(Name, WinningAmount)
};

struct LotteryRewardItemResponse {
  std::string Rank;
  std::string Name;
  std::string IconAssetName;
  // Test for 0 before showing it, or an unlimited rank would read as one without winners.
  int WinningNumber = 0;  // winners of the rank; 0: unlimited
  FIELDS(Rank, Name, IconAssetName, WinningNumber)
};

struct SerialCodeCampaignCampaignResponse {
  std::string Name;
  FIELDS(Name)
};

struct SerialCodeCampaignEntryRequest {
  std::string SerialCode;
  FIELDS(SerialCode)
};

struct SerialCodeCampaignEntryResponse {
  // Starts as false, so an answer that leaves it out counts as a failure.
  bool IsSuccess = false;
  Rec<SerialCodeCampaignCampaignResponse> CampaignResponse;
  std::vector<Rec<CommonItemResponse>> ItemList;
  FIELDS(IsSuccess, CampaignResponse, ItemList)
};

}  // namespace CorvaneServer

// Each line needs its RECORD in Campaigns.cpp.
EXTERN_RECORD(CorvaneServer::InviteCampaignDetailResponse);
EXTERN_RECORD(CorvaneServer::InviteCampaignGetInviteCampaignDetailRequest);
EXTERN_RECORD(CorvaneServer::InviteCampaignRewardItemResponse);
EXTERN_RECORD(CorvaneServer::LoginBonusExecuteResponse);
EXTERN_RECORD(CorvaneServer::LoginBonusItemResponse);
EXTERN_RECORD(CorvaneServer::LoginBonusListResponse);
EXTERN_RECORD(CorvaneServer::LotteryDetailResponse);
EXTERN_RECORD(CorvaneServer::LotteryDrawLotteryRequest);
EXTERN_RECORD(CorvaneServer::LotteryDrawLotteryResponse);
EXTERN_RECORD(CorvaneServer::LotteryFirstScreenResponse);
EXTERN_RECORD(CorvaneServer::LotteryGetLotteryDetailRequest);
EXTERN_RECORD(CorvaneServer::LotteryGotSpecialRewardItemResponse);
EXTERN_RECORD(CorvaneServer::LotteryRewardItemResponse);
EXTERN_RECORD(CorvaneServer::SerialCodeCampaignCampaignResponse);
EXTERN_RECORD(CorvaneServer::SerialCodeCampaignEntryRequest);
EXTERN_RECORD(CorvaneServer::SerialCodeCampaignEntryResponse);
