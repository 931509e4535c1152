#pragma once
#include "engine/reflect/Fields.h"
#include "game/net/records/Kinds.h"
#include "game/net/records/fwd.h"

namespace CorvaneServer {

enum class RuneCraftResultKind { Failure = 1, Success = 2, GreatSuccess = 3 };
ENUM_NAMES(RuneCraftResultKind, Failure, Success, GreatSuccess)

struct RuneEffectResponse {
  std::string RuneEffectId;
  RarityKind Rarity{};
  std::string ParameterKind;  // "mhp", "atk", "def", "agi", "acc", "res", "all" or "element"
  std::string ValueKind;      // "add", "ratio" or "element"
  int Value = 0;              // points, or percent of the base value
  std::string ValueText;      // shown as it is
  std::string EffectKind;     // both kinds joined: "atk_ratio"
  std::vector<ElementKind> SubElementList;
  FIELDS(RuneEffectId, Rarity, ParameterKind, ValueKind, Value, ValueText, EffectKind, SubElementList)
};

// What one rune of that rarity turns into.
struct RuneExchangeItemResponse {
  RarityKind Rarity{};
  std::vector<Rec<CommonItemResponse>> ItemList;
  FIELDS(Rarity, ItemList)
};

struct RuneExchangeRequest {
  std::vector<int> UserRuneIds;
  FIELDS(UserRuneIds)
};

struct RuneGetExchangeInfoResponse {
  std::vector<Rec<RuneExchangeItemResponse>> ExchangeItemList;
  FIELDS(ExchangeItemList)
};

struct RuneGetRuneByMoukoRequest {
  std::string MoukoKind;
  std::string MoukoId;
  FIELDS(MoukoKind, MoukoId)
};

struct RuneGetRuneByMoukoResponse {
  Rec<RuneUserRuneResponse> Rune;
  FIELDS(Rune)
};

struct RuneGetRuneByUserRuneIdRequest {
  int UserRuneId = 0;
  FIELDS(UserRuneId)
};

struct RuneGetRuneByUserRuneIdResponse {
  Rec<RuneUserRuneResponse> Rune;
  FIELDS(Rune)
};

struct RuneGetUserRuneListResponse {
  std::vector<Rec<RuneUserRuneResponse>> UserRuneList;
  FIELDS(UserRuneList)
};

// An empty RuneId or IconAssetName means no rune.
struct RuneUserRuneResponse {
  int UserRuneId = 0;
  std::string RuneId;
  std::string Name;
  std::string Description;
  RarityKind Rarity{};
  std::string IconAssetName;
  Rec<RuneEffectResponse> MainEffect;
  std::vector<Rec<RuneEffectResponse>> SubEffectList;
  Rec<CardUserCardNoDetailResponse> EquippedCard;  // worn when its UserCardId is not 0
  int UnequipBellCost = 0;                         // bells that taking it off costs
  FIELDS(UserRuneId, RuneId, Name, Description, Rarity, IconAssetName, MainEffect, SubEffectList, EquippedCard,
         UnequipBellCost)
};

struct RuneCraftConsumeItemRequest {
  std::string MoukoKind;
  std::string MoukoId;
  int Amount = 0;
  FIELDS(MoukoKind, MoukoId, Amount)
};

struct RuneCraftEnhanceMainItemResponse {
  int ConsumeAmount = 0;         // for one attempt
  int ConsumeBellAmount = 0;     // for one attempt
  Rec<CommonItemResponse> Item;  // with the amount that the user owns
  FIELDS(ConsumeAmount, ConsumeBellAmount, Item)
};

struct RuneCraftEnhanceMainRequest {
  int UserRuneId = 0;
  Rec<RuneCraftConsumeItemRequest> Item;
  FIELDS(UserRuneId, Item)
};

struct RuneCraftEnhanceMainResponse {
  Rec<CommonItemResponse> Rune;  // its RuneDetail is the rune after the attempt
  RuneCraftResultKind ResultKind{};
  FIELDS(Rune, ResultKind)
};

struct RuneCraftGetEnhanceMainInfoRequest {
  int UserRuneId = 0;
  FIELDS(UserRuneId)
};

struct RuneCraftGetEnhanceMainInfoResponse {
  std::vector<Rec<RuneCraftEnhanceMainItemResponse>> ConsumeItemList;
  bool IsMax = false;  // the main effect can rise no further
  FIELDS(ConsumeItemList, IsMax)
};

struct RuneCraftGetUserItemListResponse {
  std::vector<Rec<RuneCraftItemCategoryResponse>> ItemCategoryList;
  FIELDS(ItemCategoryList)
};

struct RuneCraftItemCategoryResponse {
  std::string Name;
  std::vector<Rec<CommonItemResponse>> ItemList;
  FIELDS(Name, ItemList)
};

}  // namespace CorvaneServer

EXTERN_RECORD(CorvaneServer::RuneEffectResponse);
EXTERN_RECORD(CorvaneServer::RuneExchangeItemResponse);
EXTERN_RECORD(CorvaneServer::RuneExchangeRequest);
EXTERN_RECORD(CorvaneServer::RuneGetExchangeInfoResponse);
EXTERN_RECORD(CorvaneServer::RuneGetRuneByMoukoRequest);
EXTERN_RECORD(CorvaneServer::RuneGetRuneByMoukoResponse);
EXTERN_RECORD(CorvaneServer::RuneGetRuneByUserRuneIdRequest);
EXTERN_RECORD(CorvaneServer::RuneGetRuneByUserRuneIdResponse);
EXTERN_RECORD(CorvaneServer::RuneGetUserRuneListResponse);
EXTERN_RECORD(CorvaneServer::RuneUserRuneResponse);
EXTERN_RECORD(CorvaneServer::RuneCraftConsumeItemRequest);
EXTERN_RECORD(CorvaneServer::RuneCraftEnhanceMainItemResponse);
EXTERN_RECORD(CorvaneServer::RuneCraftEnhanceMainRequest);
EXTERN_RECORD(CorvaneServer::RuneCraftEnhanceMainResponse);
EXTERN_RECORD(CorvaneServer::RuneCraftGetEnhanceMainInfoRequest);
EXTERN_RECORD(CorvaneServer::RuneCraftGetEnhanceMainInfoResponse);
EXTERN_RECORD(CorvaneServer::RuneCraftGetUserItemListResponse);
EXTERN_RECORD(CorvaneServer::RuneCraftItemCategoryResponse);
