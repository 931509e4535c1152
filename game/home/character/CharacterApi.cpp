/*
 * Turns each character request into a post of its own action on the server. Nothing is stored
 * here: the calls go back to the caller, who subscribes and decides where an answer is kept.
 * Methods with a request pass it on unchanged.
 */
#include "game/home/character/CharacterApi.h"

#include "game/core/define/Api.h"
#include "game/net/records/Characters.h"

ApiCall<CorvaneServer::CharacterGetProfileListResponse> CharacterApi::GetProfileList() const {
  return Server().Post(Define::Api::CharacterAction::GetProfileList);
}

ApiCall<CorvaneServer::CharacterGetKizunaRewardListResponse> CharacterApi::GetKizunaRewardList(
    const CorvaneServer::CharacterGetKizunaRewardListRequest& request) const {
  return Server().Post(Define::Api::CharacterAction::GetKizunaRewardList, request);
}

ApiCall<CorvaneServer::CharacterGetKizunaRewardAllCharacterListResponse> CharacterApi::GetKizunaRewardAllCharacterList()
    const {
  return Server().Post(Define::Api::CharacterAction::GetKizunaRewardAllCharacterList);
}

// ApiCall<> names no response type, so a caller learns that the release was answered but gets no
// typed data from it.
ApiCall<> CharacterApi::GetCharacterRelease(const CorvaneServer::CharacterGetCharacterReleaseRequest& request) const {
  return Server().Post(Define::Api::CharacterAction::GetCharacterRelease, request);
}

ApiCall<> CharacterApi::GetEpisodeRelease(const CorvaneServer::CharacterGetEpisodeReleaseRequest& request) const {
  return Server().Post(Define::Api::CharacterAction::GetEpisodeRelease, request);
}
