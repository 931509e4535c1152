/*
 * Applies RECORD to the shared records. Cards.h, Items.h and Runes.h are included for the detail
 * records that CommonItemResponse nests.
 */
#include "game/net/records/Common.h"

#include "game/net/records/Cards.h"
#include "game/net/records/Items.h"
#include "game/net/records/Runes.h"

RECORD(CorvaneServer::CommonItemResponse);
RECORD(CorvaneServer::CommonButtonResponse);
RECORD(CorvaneServer::CommonIconButtonResponse);
RECORD(CorvaneServer::CommonLvResponse);
RECORD(CorvaneServer::CommonVoiceResponse);
RECORD(CorvaneServer::CommonCharacterActionResponse);
RECORD(CorvaneServer::CommonSkitResponse);
