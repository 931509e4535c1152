/*
 * Supplies the RECORD counterpart of each EXTERN_RECORD in Campaigns.h, and includes the headers
 * for buttons, items and user profiles, which Campaigns.h knows through fwd.h alone.
 */
#include "game/net/records/Campaigns.h"

#include "game/net/records/Common.h"
#include "game/net/records/Profiles.h"

// Keep this list in step with the one at the end of Campaigns.h.
RECORD(CorvaneServer::InviteCampaignDetailResponse);
RECORD(CorvaneServer::InviteCampaignGetInviteCampaignDetailRequest);
RECORD(CorvaneServer::InviteCampaignRewardItemResponse);
RECORD(CorvaneServer::LoginBonusExecuteResponse);
RECORD(CorvaneServer::LoginBonusItemResponse);
RECORD(CorvaneServer::LoginBonusListResponse);
RECORD(CorvaneServer::LotteryDetailResponse);
RECORD(CorvaneServer::LotteryDrawLotteryRequest);
RECORD(CorvaneServer::LotteryDrawLotteryResponse);
RECORD(CorvaneServer::LotteryFirstScreenResponse);
RECORD(CorvaneServer::LotteryGetLotteryDetailRequest);
RECORD(CorvaneServer::LotteryGotSpecialRewardItemResponse);
RECORD(CorvaneServer::LotteryRewardItemResponse);
RECORD(CorvaneServer::SerialCodeCampaignCampaignResponse);
RECORD(CorvaneServer::SerialCodeCampaignEntryRequest);
RECORD(CorvaneServer::SerialCodeCampaignEntryResponse);
