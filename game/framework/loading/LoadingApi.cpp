#include "game/framework/loading/LoadingApi.h"

#include "game/core/define/Api.h"
#include "game/core/define/Framework.h"

engine::Stream<ApiResult<>> LoadingApi::GetTipsList() const {
  return Server().Post(Define::Api::LoadingAction::GetTipsList, Corvane::Framework::Define::Net::Timeout);
}
