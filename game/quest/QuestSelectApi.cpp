#include "game/quest/QuestSelectApi.h"

#include "game/core/define/Api.h"
#include "game/core/define/Framework.h"

using Corvane::Framework::Define::Net::Timeout;

engine::Stream<ApiResult<>> QuestSelectApi::GetNotFinished() const {
  return Server().Post(Define::Api::QuestSelectAction::GetNotFinished, Timeout);
}

engine::Stream<ApiResult<>> QuestSelectApi::QuestBattleRetire() const {
  return Server().Post(Define::Battle::Const::Uri::QuestBattle::ApiRetire, Timeout);
}
