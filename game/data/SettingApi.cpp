#include "game/data/SettingApi.h"

#include "game/core/define/Api.h"
#include "game/net/records/Account.h"

engine::Stream<ApiResult<>> SettingApi::SettingGet() { return Server().Post(Define::Api::SettingAction::Get, 15); }

engine::Stream<ApiResult<CorvaneServer::SettingSetRequest>> SettingApi::SettingSet(
    const CorvaneServer::SettingSetRequest& request) {
  return Server().Post(Define::Api::SettingAction::Set, request, 15);
}
