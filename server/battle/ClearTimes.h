#pragma once
#include <string>

#include "game/net/records/Kinds.h"
#include "server/core/fwd.h"

namespace server {

// Whole seconds, as the client has measured them; 0 for none.
int BestClearTimeOf(Call& call, QuestKind kind, const std::string& stageId);

}  // namespace server
