#pragma once
#include <string>

#include "server/core/fwd.h"

namespace server {

// Of the place with that transition code.
bool HasReadGuide(Call& call, const std::string& transitionCode);

}  // namespace server
