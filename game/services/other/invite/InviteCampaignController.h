/*
 * Lets callers ask for a campaign by its kind and id without building a request record. It keeps
 * no answer, so a repeated call asks the server again.
 */
#pragma once
#include "game/framework/component/ControllerBase.h"
#include "game/services/other/invite/InviteCampaignApi.h"

class InviteCampaignController : public ControllerBase {
public:
  ApiCall<CorvaneServer::InviteCampaignDetailResponse> GetInviteCampaignDetail(int inviteCampaignKind,
                                                                               const std::string& inviteCampaignId);

private:
  InviteCampaignApi _inviteCampaignApi;
  FIELDS_ON(ControllerBase)
};
