/*
 * Applies RECORD to the episode records, one line for each EXTERN_RECORD in the header. Cards.h is
 * included for the CardUserCardResponse in an episode card, and Common.h for the
 * CommonItemResponse in rewards and release keys and for the CommonButtonResponse of a category.
 * The header uses all three without including their definitions, so these includes have to stay.
 */
#include "game/net/records/Episodes.h"

#include "game/net/records/Cards.h"
#include "game/net/records/Common.h"

RECORD(CorvaneServer::EpisodeAddLogRequest);
RECORD(CorvaneServer::EpisodeBannerResponse);
RECORD(CorvaneServer::EpisodeBulkReadEpisodeRequest);
RECORD(CorvaneServer::EpisodeBulkReadEpisodeResponse);
RECORD(CorvaneServer::EpisodeCardResponse);
RECORD(CorvaneServer::EpisodeCategoryKindResponse);
RECORD(CorvaneServer::EpisodeChapterResponse);
RECORD(CorvaneServer::EpisodeCharacterResponse);
RECORD(CorvaneServer::EpisodeEpisodeResponse);
RECORD(CorvaneServer::EpisodeGetBannerListResponse);
RECORD(CorvaneServer::EpisodeGetCardListResponse);
RECORD(CorvaneServer::EpisodeGetCategoryKindListResponse);
RECORD(CorvaneServer::EpisodeGetChapterListResponse);
RECORD(CorvaneServer::EpisodeGetCharacterListResponse);
RECORD(CorvaneServer::EpisodeGetEpisodeListRequest);
RECORD(CorvaneServer::EpisodeGetEpisodeListResponse);
RECORD(CorvaneServer::EpisodeReadEpisodeRequest);
RECORD(CorvaneServer::EpisodeReadEpisodeResponse);
RECORD(CorvaneServer::EpisodeReleaseRequest);
RECORD(CorvaneServer::EpisodeReleaseResponse);
RECORD(CorvaneServer::EpisodeSkipIndexRequest);
