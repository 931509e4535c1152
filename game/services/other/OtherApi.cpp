/*
 * Asks the server for the first screen's menu, without a request record.
 */
#include "game/services/other/OtherApi.h"

#include "game/core/define/Api.h"
#include "game/net/records/Information.h"

ApiCall<CorvaneServer::OtherFirstScreenResponse> OtherApi::GetOtherFirstScreenList() const {
  return Server().Post(Define::Api::OtherAction::Root);
}
