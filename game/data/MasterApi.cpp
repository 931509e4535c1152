/*
 * Asks the server for the raw master tables, either all in one call or a single file named in the
 * request.
 */
#include "game/data/MasterApi.h"

#include "game/core/define/Api.h"
#include "game/net/records/Login.h"

ApiCall<CorvaneServer::MasterGetRawAllResponse> MasterApi::GetRawAll() {
  return Server().Post(Define::Api::MasterAction::GetRawAll);
}

ApiCall<CorvaneServer::MasterGetRawResponse> MasterApi::GetRaw(const std::string& file) {
  return Server().Post(Define::Api::MasterAction::GetRaw, CorvaneServer::MasterGetRawRequest{file});
}
