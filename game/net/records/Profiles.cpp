/*
 * Emits the RECORD entry for each profile record, in the order in which the header declares the
 * structs and their matching EXTERN_RECORD lines.
 */
#include "game/net/records/Profiles.h"

#include "game/net/records/Arena.h"
#include "game/net/records/Cards.h"

RECORD(CorvaneServer::UserProfileExecuteRemoveAkaRequest);
RECORD(CorvaneServer::UserProfileExecuteSetAkaRequest);
RECORD(CorvaneServer::UserProfileExecuteSetFavoriteCardRequest);
RECORD(CorvaneServer::UserProfileExecuteSetIntroductionRequest);
RECORD(CorvaneServer::UserProfileExecuteSetProfileIconRequest);
RECORD(CorvaneServer::UserProfileExecuteSetUserNameRequest);
RECORD(CorvaneServer::UserProfileGetKeywordListResponse);
RECORD(CorvaneServer::UserProfileGetRequest);
RECORD(CorvaneServer::UserProfileGetResponse);
RECORD(CorvaneServer::UserProfileGetUserProfileIconListResponse);
RECORD(CorvaneServer::UserProfileKeywordListResponse);
RECORD(CorvaneServer::UserProfileKeywordRequest);
RECORD(CorvaneServer::UserProfileKeywordResponse);
// Holds Rec handles to card and rank records that the profile header only refers to, which is why
// other record headers are included above.
RECORD(CorvaneServer::UserProfileResponse);
RECORD(CorvaneServer::UserProfileSabbathRankRecordResponse);
RECORD(CorvaneServer::UserProfileTeamInfoResponse);
RECORD(CorvaneServer::UserProfileUserIconResponse);
