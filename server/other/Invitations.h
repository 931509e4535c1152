#pragma once
#include <string>

#include "server/core/fwd.h"

namespace server {

// Whether the code is that of a campaign, "other/inviteCampaign/1/1", which is over for this player.
bool LeadsToEndedInvitation(Call& call, const std::string& transitionCode);

}  // namespace server
