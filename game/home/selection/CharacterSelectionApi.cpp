/*
 * Posts the campaign's requests to the server, each to its own action, and hands the running call
 * back to the caller, who deals with the answer.
 */
#include "game/home/selection/CharacterSelectionApi.h"

#include "game/core/define/Api.h"
#include "game/net/records/Characters.h"

ApiCall<CorvaneServer::CharacterSelectionGetDataResponse> CharacterSelectionApi::GetData() const {
  return Server().Post(Define::Api::CharacterSelectionAction::GetData);
}

// Sends a body, unlike the other two, and its answer carries no record.
ApiCall<> CharacterSelectionApi::SetCharacter(
    const CorvaneServer::CharacterSelectionSetCharacterRequest& request) const {
  return Server().Post(Define::Api::CharacterSelectionAction::SetCharacter, request);
}

ApiCall<CorvaneServer::CharacterSelectionGetEpisodeResponse> CharacterSelectionApi::GetEpisode() const {
  return Server().Post(Define::Api::CharacterSelectionAction::GetEpisode);
}
