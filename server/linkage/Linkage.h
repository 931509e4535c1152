#pragma once
#include "server/core/fwd.h"

namespace server {

// Whether the player is linked to an account of the platform.
bool HasSocialConnect(Call& call);

}  // namespace server
