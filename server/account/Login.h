#pragma once
#include "server/core/Hook.h"

namespace server {

// The answer to a login, before it leaves. It sends the player home unless a feature names another place to start.
using OnLogin = Hook<struct LoginTag, MobileLoginResponse&>;

}  // namespace server
