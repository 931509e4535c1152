/*
 * Applies RECORD to the deck records, matching the header's EXTERN_RECORD lines. Cards.h is
 * included because DeckUnitCardResponse nests a CardUserCardResponse, whose definition the header
 * itself does not include.
 */
#include "game/net/records/Decks.h"

#include "game/net/records/Cards.h"

RECORD(CorvaneServer::DeckExecuteChangeDeckNameRequest);
RECORD(CorvaneServer::DeckGetAllCardRemovedDeckRequest);
RECORD(CorvaneServer::DeckGetCopiedDeckRequest);
RECORD(CorvaneServer::DeckGetDeckListRequest);
RECORD(CorvaneServer::DeckGetDeckListResponse);
RECORD(CorvaneServer::DeckGetRecommendedDeckRequest);
RECORD(CorvaneServer::DeckGetRecommendedDeckResponse);
RECORD(CorvaneServer::DeckResponse);
RECORD(CorvaneServer::DeckSaveRequest);
RECORD(CorvaneServer::DeckSetSabbathDefenseDeckRequest);
RECORD(CorvaneServer::DeckUnitCardResponse);
RECORD(CorvaneServer::DeckUnitItemRequest);
RECORD(CorvaneServer::DeckUnitResponse);
RECORD(CorvaneServer::DeckUnitSlotItemRequest);
