/*
 * Posts the birthday skit action without a request and hands the call back.
 */
#include "game/home/SkitApi.h"

#include "game/core/define/Api.h"
#include "game/net/records/Home.h"

ApiCall<CorvaneServer::BirthdayGetBirthdaySkitResponse> SkitApi::GetBirthdaySkit() const {
  return Server().Post(Define::Api::BirthdayAction::GetBirthdaySkit);
}
