/*
 * Holds the RECORD lines for the records of Gacha.h, in the order of the EXTERN_RECORD lines
 * there. The header names card and common item records only inside Rec, so their headers are
 * included here first.
 */
#include "game/net/records/Gacha.h"

#include "game/net/records/Cards.h"
#include "game/net/records/Common.h"

// Requests, answers and nested parts are all listed, since a nested record such as
// GachaOddsDetailItemResponse needs its own line as much as the answer that contains it.
RECORD(CorvaneServer::GachaBannerResponse);
RECORD(CorvaneServer::GachaButtonResponse);
RECORD(CorvaneServer::GachaExchangeSealRequest);
RECORD(CorvaneServer::GachaExecuteGachaRequest);
RECORD(CorvaneServer::GachaExecuteGachaResponse);
RECORD(CorvaneServer::GachaGetGachaBannerListResponse);
RECORD(CorvaneServer::GachaGetGachaDescriptionHtmlRequest);
RECORD(CorvaneServer::GachaGetGachaDescriptionHtmlResponse);
RECORD(CorvaneServer::GachaGetGachaDetailRequest);
RECORD(CorvaneServer::GachaGetGachaDetailResponse);
RECORD(CorvaneServer::GachaGetGachaOddsRequest);
RECORD(CorvaneServer::GachaGetGachaOddsResponse);
RECORD(CorvaneServer::GachaOddsDetailItemResponse);
RECORD(CorvaneServer::GachaOddsDetailResponse);
RECORD(CorvaneServer::GachaOddsOverallItemResponse);
RECORD(CorvaneServer::GachaOddsResponse);
RECORD(CorvaneServer::GachaOwnItemExtResponse);
RECORD(CorvaneServer::GachaOwnItemResponse);
RECORD(CorvaneServer::GachaPickUpCharacterItemResponse);
RECORD(CorvaneServer::GachaPickUpCharacterResponse);
RECORD(CorvaneServer::GachaPickUpCharacterSkillResponse);
RECORD(CorvaneServer::GachaResultCardItemResponse);
RECORD(CorvaneServer::GachaResultItemResponse);
RECORD(CorvaneServer::GachaShopButtonResponse);
RECORD(CorvaneServer::GachaShopResponse);
