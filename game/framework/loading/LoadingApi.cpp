/*
 * Posts the request for the loading tips and returns its typed call.
 */
#include "game/framework/loading/LoadingApi.h"

#include "game/core/define/Api.h"

ApiCall<CorvaneServer::LoadingGetTipsListResponse> LoadingApi::GetTipsList() const {
  return Server().Post(Define::Api::LoadingAction::GetTipsList);
}
