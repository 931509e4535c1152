/*
 * The one request of the debug title: a login by user number.
 */
#pragma once
#include "game/debug/title/DebugLoginResponse.h"
#include "game/net/ApiBase.h"

class DebugApi : public ApiBase {
public:
  engine::Stream<ApiResult<EmptyRequest, DebugLoginResponse>> Login(int userId) const;
};
