#pragma once
#include "game/net/ApiBase.h"

class MasterApi : public ApiBase {
public:
  engine::Stream<ApiResult<>> GetRawAll();
  // Folder and name: "Guide/home".
  engine::Stream<ApiResult<CorvaneServer::MasterGetRawRequest>> GetRaw(const std::string& file);
};
