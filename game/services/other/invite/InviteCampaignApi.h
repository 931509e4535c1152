/*
 * Gives the server's invite campaign request a typed form on top of ApiBase.
 */
#pragma once
#include "game/net/ApiBase.h"

class InviteCampaignApi : public ApiBase {
public:
  ApiCall<CorvaneServer::InviteCampaignDetailResponse> GetInviteCampaignDetail(
      const CorvaneServer::InviteCampaignGetInviteCampaignDetailRequest& request) const;
};
