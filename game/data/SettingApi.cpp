/*
 * Posts the two setting calls to the server: the first sends no data, the second sends the
 * request.
 */
#include "game/data/SettingApi.h"

#include "game/core/define/Api.h"
#include "game/net/records/Account.h"

ApiCall<CorvaneServer::SettingResponse> SettingApi::SettingGet() {
  return Server().Post(Define::Api::SettingAction::Get);
}

ApiCall<> SettingApi::SettingSet(const CorvaneServer::SettingSetRequest& request) {
  return Server().Post(Define::Api::SettingAction::Set, request);
}
