/*
 * Declares the campaign's three server calls; the class adds no state of its own, so they are all
 * const.
 */
#pragma once
#include "game/net/ApiBase.h"
#include "game/net/records/fwd.h"

class CharacterSelectionApi : public ApiBase {
public:
  ApiCall<CorvaneServer::CharacterSelectionGetDataResponse> GetData() const;
  ApiCall<> SetCharacter(const CorvaneServer::CharacterSelectionSetCharacterRequest& request) const;
  ApiCall<CorvaneServer::CharacterSelectionGetEpisodeResponse> GetEpisode() const;
};
