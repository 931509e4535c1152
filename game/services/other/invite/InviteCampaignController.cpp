/*
 * Packs a campaign's kind and id into a request and passes the call on unchanged.
 */
#include "game/services/other/invite/InviteCampaignController.h"

#include "game/net/records/Campaigns.h"

REGISTER(InviteCampaignController);

ApiCall<CorvaneServer::InviteCampaignDetailResponse> InviteCampaignController::GetInviteCampaignDetail(
    int inviteCampaignKind, const std::string& inviteCampaignId) {
  // The braces fill the record by position, so kind must stay ahead of id.
  return _inviteCampaignApi.GetInviteCampaignDetail({inviteCampaignKind, inviteCampaignId});
}
