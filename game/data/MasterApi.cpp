#include "game/data/MasterApi.h"

#include "game/core/define/Api.h"
#include "game/net/records/Login.h"

engine::Stream<ApiResult<>> MasterApi::GetRawAll() { return Server().Post(Define::Api::MasterAction::GetRawAll, 15); }

engine::Stream<ApiResult<CorvaneServer::MasterGetRawRequest>> MasterApi::GetRaw(const std::string& file) {
  return Server().Post(Define::Api::MasterAction::GetRaw, CorvaneServer::MasterGetRawRequest{file}, 15);
}
