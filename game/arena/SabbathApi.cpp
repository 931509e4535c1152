#include "game/arena/SabbathApi.h"

#include "game/core/define/Api.h"
#include "game/core/define/Framework.h"

using Corvane::Framework::Define::Net::Timeout;

engine::Stream<ApiResult<>> SabbathApi::GetNotFinished() const {
  return Server().Post(Define::Api::SabbathAction::GetNotFinished, Timeout);
}

engine::Stream<ApiResult<>> SabbathApi::SabbathBattleRetire() const {
  return Server().Post(Define::Battle::Const::Uri::SabbathBattle::ApiRetire, Timeout);
}
