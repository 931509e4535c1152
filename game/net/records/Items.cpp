/*
 * Matches the EXTERN_RECORD list of Items.h with one RECORD line per type, covering gifts, the
 * item inventory, jewels, boosters and paging. Common.h comes in here because the header uses
 * CommonItemResponse only inside Rec and does not include Common.h directly.
 */
#include "game/net/records/Items.h"

#include "game/net/records/Common.h"

RECORD(CorvaneServer::BoosterItemResponse);
RECORD(CorvaneServer::GiftGetHistoryListRequest);
RECORD(CorvaneServer::GiftGetHistoryListResponse);
RECORD(CorvaneServer::GiftGetListRequest);
RECORD(CorvaneServer::GiftGetListResponse);
RECORD(CorvaneServer::GiftReceiveBatchRequest);
RECORD(CorvaneServer::GiftReceiveBatchResponse);
RECORD(CorvaneServer::GiftReceiveRequest);
RECORD(CorvaneServer::GiftReceiveResponse);
RECORD(CorvaneServer::GiftUserGiftResponse);
RECORD(CorvaneServer::ItemGetJewelDetailResponse);
RECORD(CorvaneServer::ItemGetUserItemInventoryResponse);
RECORD(CorvaneServer::ItemGetUserItemListRequest);
RECORD(CorvaneServer::ItemGetUserItemListResponse);
RECORD(CorvaneServer::ItemJewelDetailResponse);
RECORD(CorvaneServer::ItemUseItemRequest);
RECORD(CorvaneServer::PagerResponse);
