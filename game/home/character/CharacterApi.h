/*
 * The character calls of the server, each returned unsubscribed.
 */
#pragma once
#include "game/net/ApiBase.h"

class CharacterApi : public ApiBase {
public:
  ApiCall<CorvaneServer::CharacterGetProfileListResponse> GetProfileList() const;
  /* Asks for the rewards of the one character named in the request, while the call below takes no
     request and covers all characters. */
  ApiCall<CorvaneServer::CharacterGetKizunaRewardListResponse> GetKizunaRewardList(
      const CorvaneServer::CharacterGetKizunaRewardListRequest& request) const;
  ApiCall<CorvaneServer::CharacterGetKizunaRewardAllCharacterListResponse> GetKizunaRewardAllCharacterList() const;
  ApiCall<> GetCharacterRelease(const CorvaneServer::CharacterGetCharacterReleaseRequest& request) const;
  ApiCall<> GetEpisodeRelease(const CorvaneServer::CharacterGetEpisodeReleaseRequest& request) const;
};
