/*
 * The members of the debug login's answer, listed for reflection so that they can be filled by
 * name.
 */
#pragma once
#include <string>

#include "engine/reflect/Fields.h"

// The whole answer, without an envelope.
struct DebugLoginResponse {
  std::string status;
  // Text here, though the request sends a number. Empty means that the login was refused.
  std::string userId;
  int platformUserId = 0;
  std::string sessionId;
  std::string url;
  std::string startTransitionCode;
  FIELDS(status, userId, platformUserId, sessionId, url, startTransitionCode)
};
