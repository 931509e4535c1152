#include "game/arena/SabbathApi.h"

#include "game/core/define/Api.h"

ApiCall<CorvaneServer::SabbathGetNotFinishedResponse> SabbathApi::GetNotFinished() const {
  return Server().Post(Define::Api::SabbathAction::GetNotFinished);
}

ApiCall<> SabbathApi::SabbathBattleRetire() const {
  return Server().Post(Define::Battle::Const::Uri::SabbathBattle::ApiRetire);
}
