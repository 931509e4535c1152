#pragma once
#include "server/core/fwd.h"

namespace server {

// As the player last saved them.
const SettingResponse& SettingsOf(Call& call);

}  // namespace server
