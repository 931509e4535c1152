/*
 * Models the gift box and the item inventory as request and reply records. A gift list request
 * picks category, order and page; its reply holds GiftUserGiftResponse entries plus a
 * PagerResponse, and an entry's UserGiftId is what GiftReceiveRequest sends back to collect that
 * one gift. What is received comes as CommonItemResponse, the same record the inventory lists use.
 * Kinds.h is not included, as both enums used are declared here.
 */
#pragma once
#include "engine/reflect/Fields.h"
#include "game/net/records/fwd.h"

namespace CorvaneServer {

// Neither this enum nor GiftSortKind has a 0, so a request whose kinds were left unset carries a
// number outside both enums; set them before sending.
enum class GiftCategoryKind { Item = 1, Card = 2, Rune = 3 };
ENUM_NAMES(GiftCategoryKind, Item, Card, Rune)

enum class GiftSortKind { TimeDesc = 1, TimeAsc = 2, RarityDesc = 3, RarityAsc = 4 };
ENUM_NAMES(GiftSortKind, TimeDesc, TimeAsc, RarityDesc, RarityAsc)

struct BoosterItemResponse {
  std::string BoosterKind;
  int Hours = 0;
  FIELDS(BoosterKind, Hours)
};

struct GiftGetHistoryListRequest {
  GiftCategoryKind CategoryKind{};
  // History has no SortKind; category and page are the whole selection.
  int Page = 0;
  FIELDS(CategoryKind, Page)
};

struct GiftGetHistoryListResponse {
  std::vector<Rec<GiftUserGiftResponse>> List;
  Rec<PagerResponse> Pager;
  FIELDS(List, Pager)
};

struct GiftGetListRequest {
  GiftCategoryKind CategoryKind{};
  GiftSortKind SortKind{};
  int Page = 0;
  FIELDS(CategoryKind, SortKind, Page)
};

struct GiftGetListResponse {
  std::vector<Rec<GiftUserGiftResponse>> List;
  Rec<PagerResponse> Pager;
  FIELDS(List, Pager)
};

// Names a category and an order but no page and no gift ids, so the request itself does not limit
// the batch to the page on show.
struct GiftReceiveBatchRequest {
  GiftCategoryKind CategoryKind{};
  GiftSortKind SortKind{};
  FIELDS(CategoryKind, SortKind)
};

struct GiftReceiveBatchResponse {
  std::vector<Rec<CommonItemResponse>> List;
  // Starts out false, so a reply that was never filled in does not count as full success.
  bool IsAllSuccess = false;
  FIELDS(List, IsAllSuccess)
};

struct GiftReceiveRequest {
  std::string UserGiftId;
  FIELDS(UserGiftId)
};

struct GiftReceiveResponse {
  Rec<CommonItemResponse> Item;
  FIELDS(Item)
};

// Shared by GiftGetListResponse and GiftGetHistoryListResponse, so a change here reaches both
// lists.
struct GiftUserGiftResponse {
  std::string UserGiftId;
  std::string GiftMessage;
  std::string ReceiveLimitTime;  // empty: no limit
  std::string GiftTime;
  std::string ReceiveTime;  // history only
  Rec<CommonItemResponse> Item;
  FIELDS(UserGiftId, GiftMessage, ReceiveLimitTime, GiftTime, ReceiveTime, Item)
};

struct ItemGetJewelDetailResponse {
  int TotalAmount = 0;
  std::vector<Rec<ItemJewelDetailResponse>> List;
  FIELDS(TotalAmount, List)
};

struct ItemGetUserItemInventoryResponse {
  std::vector<Rec<CommonItemResponse>> ItemList;
  FIELDS(ItemList)
};

struct ItemGetUserItemListRequest {
  std::string MoukoKind;
  FIELDS(MoukoKind)
};

struct ItemGetUserItemListResponse {
  std::vector<Rec<CommonItemResponse>> ItemList;
  FIELDS(ItemList)
};

struct ItemJewelDetailResponse {
  // TotalAmount in the enclosing reply is a field of its own; nothing in these structs computes it
  // from the rows or keeps the two in agreement.
  int Amount = 0;
  int BuyAmount = 0;
  std::string BuyTime;
  FIELDS(Amount, BuyAmount, BuyTime)
};

// Body of "Item/UseBoosterItem", "Item/UseSabbathStaminaItem" and "Item/UseStaminaItem".
struct ItemUseItemRequest {
  // The body has no item kind and no count; which of the three paths is called tells the uses
  // apart.
  std::string MoukoId;
  FIELDS(MoukoId)
};

struct PagerResponse {
  int CurrentPage = 0;
  int MaxPage = 0;
  int Count = 0;
  FIELDS(CurrentPage, MaxPage, Count)
};

}  // namespace CorvaneServer

EXTERN_RECORD(CorvaneServer::BoosterItemResponse);
EXTERN_RECORD(CorvaneServer::GiftGetHistoryListRequest);
EXTERN_RECORD(CorvaneServer::GiftGetHistoryListResponse);
EXTERN_RECORD(CorvaneServer::GiftGetListRequest);
EXTERN_RECORD(CorvaneServer::GiftGetListResponse);
EXTERN_RECORD(CorvaneServer::GiftReceiveBatchRequest);
EXTERN_RECORD(CorvaneServer::GiftReceiveBatchResponse);
EXTERN_RECORD(CorvaneServer::GiftReceiveRequest);
EXTERN_RECORD(CorvaneServer::GiftReceiveResponse);
EXTERN_RECORD(CorvaneServer::GiftUserGiftResponse);
EXTERN_RECORD(CorvaneServer::ItemGetJewelDetailResponse);
EXTERN_RECORD(CorvaneServer::ItemGetUserItemInventoryResponse);
EXTERN_RECORD(CorvaneServer::ItemGetUserItemListRequest);
EXTERN_RECORD(CorvaneServer::ItemGetUserItemListResponse);
EXTERN_RECORD(CorvaneServer::ItemJewelDetailResponse);
EXTERN_RECORD(CorvaneServer::ItemUseItemRequest);
EXTERN_RECORD(CorvaneServer::PagerResponse);
