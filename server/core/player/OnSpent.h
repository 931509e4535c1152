#pragma once
#include "server/core/Hook.h"

namespace server {

struct Thing;

// A player has paid with it. Like all that a rule does, it is undone when the rule throws later.
using OnSpent = Hook<struct SpentTag, const Thing&>;

}  // namespace server
