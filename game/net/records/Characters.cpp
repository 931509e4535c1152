/*
 * Applies RECORD to the character records, matching the EXTERN_RECORD lines of the header one for
 * one. Common.h and Episodes.h are included because these records nest CommonItemResponse and
 * EpisodeEpisodeResponse, whose definitions the header itself does not include.
 */
#include "game/net/records/Characters.h"

#include "game/net/records/Common.h"
#include "game/net/records/Episodes.h"

RECORD(CorvaneServer::CharacterGetCharacterReleaseRequest);
RECORD(CorvaneServer::CharacterGetEpisodeReleaseRequest);
RECORD(CorvaneServer::CharacterGetKizunaRewardAllCharacterListResponse);
RECORD(CorvaneServer::CharacterGetKizunaRewardListRequest);
RECORD(CorvaneServer::CharacterGetKizunaRewardListResponse);
RECORD(CorvaneServer::CharacterGetProfileListResponse);
RECORD(CorvaneServer::CharacterKizunaRewardAllCharacterListResponse);
RECORD(CorvaneServer::CharacterKizunaRewardListResponse);
RECORD(CorvaneServer::CharacterProfileResponse);
RECORD(CorvaneServer::CharacterSelectionGetDataResponse);
RECORD(CorvaneServer::CharacterSelectionGetEpisodeResponse);
RECORD(CorvaneServer::CharacterSelectionSetCharacterRequest);
