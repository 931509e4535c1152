#pragma once
#include "game/net/ApiBase.h"

class LoadingApi : public ApiBase {
public:
  engine::Stream<ApiResult<>> GetTipsList() const;
};
