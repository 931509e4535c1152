/*
 * Posts the request for one campaign's details and returns the call itself, so the caller decides
 * how to wait for the answer.
 */
#include "game/services/other/invite/InviteCampaignApi.h"

#include "game/core/define/Api.h"
#include "game/net/records/Campaigns.h"

ApiCall<CorvaneServer::InviteCampaignDetailResponse> InviteCampaignApi::GetInviteCampaignDetail(
    const CorvaneServer::InviteCampaignGetInviteCampaignDetailRequest& request) const {
  return Server().Post(Define::Api::InviteCampaignAction::GetInviteCampaignDetail, request);
}
