/*
 * Expands RECORD once for each rune and rune craft record that Runes.h lists under EXTERN_RECORD.
 * That header names the card and common item records only inside Rec, so Cards.h and Common.h are
 * included here instead. A new record needs a line in both lists.
 */
#include "game/net/records/Runes.h"

#include "game/net/records/Cards.h"
#include "game/net/records/Common.h"

RECORD(CorvaneServer::RuneEffectResponse);
RECORD(CorvaneServer::RuneExchangeItemResponse);
RECORD(CorvaneServer::RuneExchangeRequest);
RECORD(CorvaneServer::RuneGetExchangeInfoResponse);
RECORD(CorvaneServer::RuneGetRuneByMoukoRequest);
RECORD(CorvaneServer::RuneGetRuneByMoukoResponse);
RECORD(CorvaneServer::RuneGetRuneByUserRuneIdRequest);
RECORD(CorvaneServer::RuneGetRuneByUserRuneIdResponse);
RECORD(CorvaneServer::RuneGetUserRuneListResponse);
RECORD(CorvaneServer::RuneUserRuneResponse);
RECORD(CorvaneServer::RuneCraftConsumeItemRequest);
RECORD(CorvaneServer::RuneCraftEnhanceMainItemResponse);
RECORD(CorvaneServer::RuneCraftEnhanceMainRequest);
RECORD(CorvaneServer::RuneCraftEnhanceMainResponse);
RECORD(CorvaneServer::RuneCraftGetEnhanceMainInfoRequest);
RECORD(CorvaneServer::RuneCraftGetEnhanceMainInfoResponse);
RECORD(CorvaneServer::RuneCraftGetUserItemListResponse);
RECORD(CorvaneServer::RuneCraftItemCategoryResponse);
