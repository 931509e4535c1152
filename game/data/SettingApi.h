#pragma once
#include "game/net/ApiBase.h"

class SettingApi : public ApiBase {
public:
  engine::Stream<ApiResult<>> SettingGet();
  engine::Stream<ApiResult<CorvaneServer::SettingSetRequest>> SettingSet(
      const CorvaneServer::SettingSetRequest& request);
};
