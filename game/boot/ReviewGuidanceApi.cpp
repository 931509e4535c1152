/*
 * Posts the player's answer to the review questions; no response record is expected back.
 */
#include "game/boot/ReviewGuidanceApi.h"

#include "game/core/define/Api.h"
#include "game/net/records/Account.h"

ApiCall<> ReviewGuidanceApi::Answer(const CorvaneServer::ReviewGuidanceAnswerRequest& request) const {
  return Server().Post(Define::Api::ReviewGuidanceAction::Answer, request);
}
