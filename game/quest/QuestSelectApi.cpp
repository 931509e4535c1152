#include "game/quest/QuestSelectApi.h"

#include "game/core/define/Api.h"

ApiCall<CorvaneServer::QuestSelectorGetNotFinishedResponse> QuestSelectApi::GetNotFinished() const {
  return Server().Post(Define::Api::QuestSelectAction::GetNotFinished);
}

ApiCall<> QuestSelectApi::QuestBattleRetire() const {
  return Server().Post(Define::Battle::Const::Uri::QuestBattle::ApiRetire);
}
