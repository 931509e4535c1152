/*
 * Applies RECORD to the common answer, its header parts and the notices it carries, one line for
 * each EXTERN_RECORD in the header. Common.h is included because the medal, currency, event item
 * and release key parts hold CommonItemResponse, which the header uses without including its
 * definition. A record added to the header needs its line here as well, written with the namespace
 * because these lines stand outside it.
 */
#include "game/net/records/CommonResponse.h"

#include "game/net/records/Common.h"

RECORD(CorvaneServer::CommonResponse);
RECORD(CorvaneServer::CommonHeaderResponse);
RECORD(CorvaneServer::CommonHeaderStaminaResponse);
RECORD(CorvaneServer::CommonHeaderBellResponse);
RECORD(CorvaneServer::CommonHeaderArenaPResponse);
RECORD(CorvaneServer::CommonHeaderTeamPResponse);
RECORD(CorvaneServer::CommonHeaderJewelResponse);
RECORD(CorvaneServer::CommonHeaderCharacterMedalResponse);
RECORD(CorvaneServer::CommonHeaderUserCardCountResponse);
RECORD(CorvaneServer::CommonHeaderUserCardContainerCountResponse);
RECORD(CorvaneServer::CommonHeaderUserRuneCountResponse);
RECORD(CorvaneServer::CommonHeaderUserResponse);
RECORD(CorvaneServer::CommonHeaderEventShopCurrencyResponse);
RECORD(CorvaneServer::CommonHeaderBoosterListResponse);
RECORD(CorvaneServer::CommonHeaderBoosterResponse);
RECORD(CorvaneServer::CommonHeaderTeamRaidResponse);
RECORD(CorvaneServer::CommonHeaderQuestEventItemListResponse);
RECORD(CorvaneServer::CommonHeaderEpisodeResponse);
RECORD(CorvaneServer::CommonMissionProgressResponse);
RECORD(CorvaneServer::CommonEpisodeResponse);
RECORD(CorvaneServer::CommonEpisodeReleaseResponse);
RECORD(CorvaneServer::CommonEpisodePopupResponse);
RECORD(CorvaneServer::CommonUnlockedContentsResponse);
RECORD(CorvaneServer::CommonPaymentGoogleRepaymentCollectResponse);
