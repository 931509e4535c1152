/*
 * Posts the rune event's requests, each to its own route. Only the generation sends a body, which
 * names the fragments to use up; handling the answers is left to the caller.
 */
#include "game/event/rune/RuneEventApi.h"

#include "game/core/define/Api.h"
#include "game/net/records/Events.h"

ApiCall<CorvaneServer::RuneEventTopResponse> RuneEventApi::GetRuneEventTop() const {
  return Server().Post(Define::Api::RuneEventAction::Root);
}

ApiCall<CorvaneServer::RuneEventGetRuneGenerateInfoResponse> RuneEventApi::GetRuneGenerateInfo() const {
  return Server().Post(Define::Api::RuneEventAction::GetRuneGenerateInfo);
}

ApiCall<CorvaneServer::RuneEventGenerateRuneResponse> RuneEventApi::GenerateRune(
    const CorvaneServer::RuneEventGenerateRuneRequest& request) const {
  return Server().Post(Define::Api::RuneEventAction::GenerateRune, request);
}
