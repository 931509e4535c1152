/*
 * Carries what client and server tell each other about cards: lists, levels, limit breaks, skills,
 * resets, exchanges, runes and the card container. For most changes an info record first shows the
 * costs or the outcome, and a request then names the card by UserCardId. CardUserCardResponse is
 * the core that many answers share. UserCardId stands for one owned card and CardId is a different
 * number, so the two must not be swapped, though both are ints.
 */
#pragma once
#include "engine/reflect/Fields.h"
#include "game/net/records/Kinds.h"
#include "game/net/records/fwd.h"

namespace CorvaneServer {

enum class CardResetStateKind {
  // The one state in which a reset is possible; the others tell why it is not.
  ResetEnabled = 1,
  AlreadyReset = 2,
  NoReturnItem = 3,
  CardGetTimeExpired = 4,
  ResetScheduleExpired = 5,
  // The numbers jump from 5 to 99, so do not use them as array indexes or loop over them.
  UnknownError = 99,
};
// Lists names without numbers; a new state has to be added here as well as above.
ENUM_NAMES(CardResetStateKind, ResetEnabled, AlreadyReset, NoReturnItem, CardGetTimeExpired, ResetScheduleExpired,
           UnknownError)

enum class CardSpecialEffectKind { Special1 = 1, Special2 = 2, Special3 = 3, Special4 = 4 };
ENUM_NAMES(CardSpecialEffectKind, Special1, Special2, Special3, Special4)

enum class CardRoleKind { Hp = 1, Attack = 2, Defense = 3, Support = 4 };
// Roles begin at 1, so a Role that was never filled is 0 and has no name in this list.
ENUM_NAMES(CardRoleKind, Hp, Attack, Defense, Support)

struct CardArousalCountInfoResponse {
  // One row of a table by limit breaks: find it by ArousalCount and not by its position, and read
  // the cost and the level cap from the same row.
  int ArousalCount = 0;
  std::vector<Rec<CommonItemResponse>> BaseConsumeItemList;
  int MaxLv = 0;  // after that many limit breaks
  FIELDS(ArousalCount, BaseConsumeItemList, MaxLv)
};

struct CardArousalItemResponse {
  bool CanUse = false;
  Rec<CommonItemResponse> Item;
  FIELDS(CanUse, Item)
};

// BaseUserCardId is the card that stays. The cost comes in two forms: cards given up are listed
// one id each, while items are grouped, so three of one item are a single entry with Amount 3.
struct CardArousalRequest {
  int BaseUserCardId = 0;
  std::vector<int> ConsumeUserCardIdList;
  std::vector<Rec<CardConsumeItemRequest>> ConsumeItemList;
  FIELDS(BaseUserCardId, ConsumeUserCardIdList, ConsumeItemList)
};

// Returns the card itself, so its new values can be taken over without asking for it again.
struct CardArousalResponse {
  Rec<CardUserCardResponse> Card;
  FIELDS(Card)
};

struct CardCatalogResponse {
  Rec<CardUserCardResponse> Card;
  // A filled Card does not prove ownership, since the catalog also covers cards that the user
  // lacks; ask this flag.
  bool HasCard = false;
  bool HasVoice = false;
  FIELDS(Card, HasCard, HasVoice)
};

// Same shape as CardResetRequest, but this one asks what a reset would return and that one carries
// it out. Mixing them up would compile wherever just the fields are used.
struct CardConfirmResetRequest {
  int UserCardId = 0;
  FIELDS(UserCardId)
};

struct CardConfirmResetResponse {
  std::string ResetEndDateTime;
  // What the user gets back, known before the reset is confirmed.
  std::vector<Rec<CommonItemResponse>> ReturnItemList;
  FIELDS(ResetEndDateTime, ReturnItemList)
};

// Shared by level and limit break requests. The item is named by its string MoukoId, unlike cards,
// which go by an int.
struct CardConsumeItemRequest {
  std::string MoukoId;
  int Amount = 0;
  FIELDS(MoukoId, Amount)
};

struct CardEnhanceItemResponse {
  // Multiply by the number used: three items with Exp 100 and ConsumeBellAmount 50 give 300 Exp
  // and cost 150.
  int Exp = 0;                // of one item
  int ConsumeBellAmount = 0;  // for one item
  Rec<CommonItemResponse> Item;
  FIELDS(Exp, ConsumeBellAmount, Item)
};

struct CardEnhanceRequest {
  int UserCardId = 0;
  std::vector<Rec<CardConsumeItemRequest>> ItemList;
  FIELDS(UserCardId, ItemList)
};

// Holds rewards but not the card. Its new values have to come from LvUpList of
// CardGetEnhanceInfoResponse or from another fetch.
struct CardEnhanceResponse {
  std::vector<Rec<CommonItemResponse>> CardLevelRewardList;
  FIELDS(CardLevelRewardList)
};

struct CardEquipRuneRequest {
  int UserCardId = 0;
  int UserRuneId = 0;
  FIELDS(UserCardId, UserRuneId)
};

// What one card of that rarity and character turns into.
struct CardExchangeItemResponse {
  // Rarity and character together are the key of a row. Two cards that match the same row bring
  // its ItemList twice.
  RarityKind Rarity{};
  // Needs the namespace because the member hides the enum of the same name; Rarity above has a
  // name of its own and does not.
  CorvaneServer::CharacterKind CharacterKind{};
  std::vector<Rec<CommonItemResponse>> ItemList;
  FIELDS(Rarity, CharacterKind, ItemList)
};

struct CardExchangeRequest {
  std::vector<int> UserCardIds;
  FIELDS(UserCardIds)
};

struct CardExecuteCardProtectionRequest {
  int UserCardId = 0;
  // The state that is wanted, not a toggle: sending true twice asks for the same thing twice.
  bool IsProtection = false;
  FIELDS(UserCardId, IsProtection)
};

struct CardGetArousalInfoRequest {
  int UserCardId = 0;
  FIELDS(UserCardId)
};

struct CardGetArousalInfoResponse {
  std::vector<Rec<CardArousalCountInfoResponse>> ArousalCountInfoList;
  std::vector<Rec<CardArousalItemResponse>> ConsumeItemList;
  FIELDS(ArousalCountInfoList, ConsumeItemList)
};

// Describes a card by id, kind, limit breaks and level in place of a UserCardId, so it can ask
// about a card that is not owned.
struct CardGetCardByMoukoRequest {
  std::string MoukoId;
  std::string MoukoKind;
  int ArousalCount = 0;
  int Lv = 0;
  FIELDS(MoukoId, MoukoKind, ArousalCount, Lv)
};

struct CardGetCardByMoukoResponse {
  Rec<CardUserCardResponse> Card;
  FIELDS(Card)
};

struct CardGetCardByUserCardIdRequest {
  int UserCardId = 0;
  FIELDS(UserCardId)
};

struct CardGetCardByUserCardIdResponse {
  Rec<CardUserCardResponse> Card;
  FIELDS(Card)
};

struct CardGetCatalogResponse {
  std::vector<Rec<CardCatalogResponse>> Cards;
  FIELDS(Cards)
};

struct CardGetEnhanceInfoRequest {
  int UserCardId = 0;
  FIELDS(UserCardId)
};

struct CardGetEnhanceInfoResponse {
  std::vector<Rec<CardEnhanceItemResponse>> ConsumeItemList;
  // Stats at a level are read from here and not calculated. Look an entry up by its Lv instead of
  // taking the index for the level.
  std::vector<Rec<CardUserCardResponse>> LvUpList;  // the card at each level
  FIELDS(ConsumeItemList, LvUpList)
};

struct CardGetExchangeInfoResponse {
  std::vector<Rec<CardExchangeItemResponse>> ExchangeItemList;
  FIELDS(ExchangeItemList)
};

struct CardGetMaxAmountExtendInfoResponse {
  Rec<CommonItemResponse> UserItem;  // the jewels that the user owns
  int ConsumeAmount = 0;             // jewels that one extension costs
  // Test this first: at 0 there is nothing to buy, whatever ConsumeAmount and AddMaxAmount say.
  int AfterMaxAmount = 0;            // 0: no extension is possible
  int AddMaxAmount = 0;
  FIELDS(UserItem, ConsumeAmount, AfterMaxAmount, AddMaxAmount)
};

struct CardGetResetCardListResponse {
  std::vector<Rec<CardResetCardResponse>> ResetCardList;
  FIELDS(ResetCardList)
};

struct CardGetSkillEnhanceInfoRequest {
  int UserCardId = 0;
  FIELDS(UserCardId)
};

struct CardGetSkillEnhanceInfoResponse {
  std::vector<Rec<CardSkillEnhanceItemResponse>> ConsumeItemList;
  FIELDS(ConsumeItemList)
};

struct CardGetUserCardListResponse {
  std::vector<Rec<CardUserCardResponse>> UserCardList;
  FIELDS(UserCardList)
};

struct CardResetCardResponse {
  int UserCardId = 0;
  // A card in the list is not always one that can be reset; this state decides.
  CorvaneServer::CardResetStateKind CardResetStateKind{};
  std::string ResetEndDateTime;
  FIELDS(UserCardId, CardResetStateKind, ResetEndDateTime)
};

struct CardResetRequest {
  int UserCardId = 0;
  FIELDS(UserCardId)
};

struct CardSkillEnhanceItemResponse {
  // Compare it with the amount in Item: 4 owned against 6 taken leaves the user 2 short.
  int UserItemAmount = 0;        // owned
  Rec<CommonItemResponse> Item;  // with the amount that it takes
  FIELDS(UserItemAmount, Item)
};

// Names no items, unlike CardEnhanceRequest: the user has nothing to choose, and the cost is the
// one listed by CardGetSkillEnhanceInfoResponse.
struct CardSkillEnhanceRequest {
  int UserCardId = 0;
  FIELDS(UserCardId)
};

struct CardSkillEnhanceResponse {
  Rec<CardUserCardResponse> Card;
  FIELDS(Card)
};

// Holds the whole card for display, whereas CardSpecialEffectCardResponse gives a CardId to match
// against cards already loaded, together with the name of the event.
struct CardSpecialEffectCardDetailResponse {
  Rec<CardUserCardResponse> Card;
  std::vector<Rec<CardSpecialEffectResponse>> SpecialEffectList;
  CardSpecialEffectKind SpecialEffectKind{};
  FIELDS(Card, SpecialEffectList, SpecialEffectKind)
};

struct CardSpecialEffectCardResponse {
  int CardId = 0;
  std::vector<Rec<CardSpecialEffectResponse>> SpecialEffectList;
  CardSpecialEffectKind SpecialEffectKind{};
  std::string EventName;
  FIELDS(CardId, SpecialEffectList, SpecialEffectKind, EventName)
};

struct CardSpecialEffectResponse {
  std::string Description;
  FIELDS(Description)
};

// The card alone is enough, as a card has a single Rune.
struct CardUnequipRuneRequest {
  int UserCardId = 0;
  FIELDS(UserCardId)
};

// The short form of CardUserCardResponse.
struct CardUserCardNoDetailResponse {
  int UserCardId = 0;
  int CardId = 0;
  // A record and not a number, unlike the int Lv of a skill.
  Rec<CommonLvResponse> Lv;
  bool IsProtected = false;
  std::string Name;
  CorvaneServer::CharacterKind CharacterKind{};
  RarityKind Rarity{};
  ElementKind Element{};
  int ArousalCount = 0;
  bool InUnit = false;
  bool InFavorite = false;
  std::string Costume3dId;  // empty: the default costume of the character
  std::string ThumbnailAssetName;
  CardRoleKind Role{};
  FIELDS(UserCardId, CardId, Lv, IsProtected, Name, CharacterKind, Rarity, Element, ArousalCount, InUnit, InFavorite,
         Costume3dId, ThumbnailAssetName, Role)
};

// The full record of one owned card. A CardId of 0 means no card.
struct CardUserCardResponse {
  // Not a test for an empty slot; that is CardId 0.
  int UserCardId = 0;
  int CardId = 0;
  Rec<CommonLvResponse> Lv;
  bool IsProtected = false;
  std::string Name;
  CorvaneServer::CharacterKind CharacterKind{};
  RarityKind Rarity{};
  ElementKind Element{};
  int ArousalCount = 0;
  int BaseMhp = 0;  // the six base values go without the rune
  int BaseAtk = 0;
  int BaseDef = 0;
  int BaseAcc = 0;
  int BaseRes = 0;
  int BaseAgi = 0;
  // The six values without Base are the ones to set against those above: Atk 1150 beside BaseAtk
  // 1000 shows 150 on top of the base.
  int Mhp = 0;
  int Atk = 0;
  int Def = 0;
  int Acc = 0;
  int Res = 0;
  int Agi = 0;
  bool InUnit = false;
  bool InFavorite = false;
  bool CanArousal = false;
  bool IsNew = false;
  std::string Costume3dId;  // empty: the default costume of the character
  std::string ThumbnailAssetName;
  CardRoleKind Role{};
  std::vector<Rec<SkillResponse>> SkillList;
  Rec<RuneUserRuneResponse> Rune;
  // Holds bare enum values, not Rec, and comes in addition to the main Element.
  std::vector<ElementKind> SubElementList;
  Rec<CommonVoiceResponse> Voice;
  bool HasRScene = false;
  FIELDS(UserCardId, CardId, Lv, IsProtected, Name, CharacterKind, Rarity, Element, ArousalCount, BaseMhp, BaseAtk,
         BaseDef, BaseAcc, BaseRes, BaseAgi, Mhp, Atk, Def, Acc, Res, Agi, InUnit, InFavorite, CanArousal, IsNew,
         Costume3dId, ThumbnailAssetName, Role, SkillList, Rune, SubElementList, Voice, HasRScene)
};

// Keeps the cards at hand and those in the container in two lists. Pull and push answer with the
// same two, so both sides of a move can be updated together.
struct CardContainerGetListResponse {
  std::vector<Rec<CardUserCardResponse>> UserCardList;
  std::vector<Rec<CardUserCardResponse>> UserContainerCardList;
  FIELDS(UserCardList, UserContainerCardList)
};

struct CardContainerGetMaxAmountExtendInfoResponse {
  Rec<CommonItemResponse> UserItem;  // the jewels that the user owns
  int ConsumeAmount = 0;             // jewels that one extension costs
  // Same rule as for the card limit: 0 rules out an extension, so check it before offering the
  // price.
  int AfterMaxAmount = 0;            // 0: no extension is possible
  int AddMaxAmount = 0;
  FIELDS(UserItem, ConsumeAmount, AfterMaxAmount, AddMaxAmount)
};

struct CardContainerPullRequest {
  // Container ids, whereas CardContainerPushRequest sends UserCardIds. Both are lists of int, so
  // the compiler will not notice a mix-up.
  std::vector<int> UserCardContainerIds;
  FIELDS(UserCardContainerIds)
};

struct CardContainerPullResponse {
  std::vector<Rec<CardUserCardResponse>> UserCardList;
  std::vector<Rec<CardUserCardResponse>> UserContainerCardList;
  FIELDS(UserCardList, UserContainerCardList)
};

struct CardContainerPushRequest {
  std::vector<int> UserCardIds;
  FIELDS(UserCardIds)
};

struct CardContainerPushResponse {
  std::vector<Rec<CardUserCardResponse>> UserCardList;
  std::vector<Rec<CardUserCardResponse>> UserContainerCardList;
  FIELDS(UserCardList, UserContainerCardList)
};

// One line of the description table of a skill; Lv says which level the text is for.
struct SkillLvDescriptionResponse {
  int Lv = 0;
  std::string Description;
  FIELDS(Lv, Description)
};

struct SkillResponse {
  CorvaneServer::SkillKind SkillKind{};
  // The number of the skill on the card, not to be confused with SkillId, which identifies the
  // skill itself.
  int SkillNo = 0;
  int SkillId = 0;
  std::string Name;
  ElementKind Element{};
  int Lv = 0;
  int MaxLv = 0;
  // The text for the present Lv stands here by itself; LvDescriptions holds texts with their
  // levels for comparison.
  std::string Description;
  int RecastTurn = 0;
  std::vector<Rec<SkillLvDescriptionResponse>> LvDescriptions;
  std::string IconAssetName;
  std::string Motion;
  FIELDS(SkillKind, SkillNo, SkillId, Name, Element, Lv, MaxLv, Description, RecastTurn, LvDescriptions, IconAssetName,
         Motion)
};

}  // namespace CorvaneServer

// Every name here must also have its RECORD in Cards.cpp, and a renamed struct has to be changed
// in both lists.
EXTERN_RECORD(CorvaneServer::CardArousalCountInfoResponse);
EXTERN_RECORD(CorvaneServer::CardArousalItemResponse);
EXTERN_RECORD(CorvaneServer::CardArousalRequest);
EXTERN_RECORD(CorvaneServer::CardArousalResponse);
EXTERN_RECORD(CorvaneServer::CardCatalogResponse);
EXTERN_RECORD(CorvaneServer::CardConfirmResetRequest);
EXTERN_RECORD(CorvaneServer::CardConfirmResetResponse);
EXTERN_RECORD(CorvaneServer::CardConsumeItemRequest);
EXTERN_RECORD(CorvaneServer::CardEnhanceItemResponse);
EXTERN_RECORD(CorvaneServer::CardEnhanceRequest);
EXTERN_RECORD(CorvaneServer::CardEnhanceResponse);
EXTERN_RECORD(CorvaneServer::CardEquipRuneRequest);
EXTERN_RECORD(CorvaneServer::CardExchangeItemResponse);
EXTERN_RECORD(CorvaneServer::CardExchangeRequest);
EXTERN_RECORD(CorvaneServer::CardExecuteCardProtectionRequest);
EXTERN_RECORD(CorvaneServer::CardGetArousalInfoRequest);
EXTERN_RECORD(CorvaneServer::CardGetArousalInfoResponse);
EXTERN_RECORD(CorvaneServer::CardGetCardByMoukoRequest);
EXTERN_RECORD(CorvaneServer::CardGetCardByMoukoResponse);
EXTERN_RECORD(CorvaneServer::CardGetCardByUserCardIdRequest);
EXTERN_RECORD(CorvaneServer::CardGetCardByUserCardIdResponse);
EXTERN_RECORD(CorvaneServer::CardGetCatalogResponse);
EXTERN_RECORD(CorvaneServer::CardGetEnhanceInfoRequest);
EXTERN_RECORD(CorvaneServer::CardGetEnhanceInfoResponse);
EXTERN_RECORD(CorvaneServer::CardGetExchangeInfoResponse);
EXTERN_RECORD(CorvaneServer::CardGetMaxAmountExtendInfoResponse);
EXTERN_RECORD(CorvaneServer::CardGetResetCardListResponse);
EXTERN_RECORD(CorvaneServer::CardGetSkillEnhanceInfoRequest);
EXTERN_RECORD(CorvaneServer::CardGetSkillEnhanceInfoResponse);
EXTERN_RECORD(CorvaneServer::CardGetUserCardListResponse);
EXTERN_RECORD(CorvaneServer::CardResetCardResponse);
EXTERN_RECORD(CorvaneServer::CardResetRequest);
EXTERN_RECORD(CorvaneServer::CardSkillEnhanceItemResponse);
EXTERN_RECORD(CorvaneServer::CardSkillEnhanceRequest);
EXTERN_RECORD(CorvaneServer::CardSkillEnhanceResponse);
EXTERN_RECORD(CorvaneServer::CardSpecialEffectCardDetailResponse);
EXTERN_RECORD(CorvaneServer::CardSpecialEffectCardResponse);
EXTERN_RECORD(CorvaneServer::CardSpecialEffectResponse);
EXTERN_RECORD(CorvaneServer::CardUnequipRuneRequest);
EXTERN_RECORD(CorvaneServer::CardUserCardNoDetailResponse);
EXTERN_RECORD(CorvaneServer::CardUserCardResponse);
EXTERN_RECORD(CorvaneServer::CardContainerGetListResponse);
EXTERN_RECORD(CorvaneServer::CardContainerGetMaxAmountExtendInfoResponse);
EXTERN_RECORD(CorvaneServer::CardContainerPullRequest);
EXTERN_RECORD(CorvaneServer::CardContainerPullResponse);
EXTERN_RECORD(CorvaneServer::CardContainerPushRequest);
EXTERN_RECORD(CorvaneServer::CardContainerPushResponse);
EXTERN_RECORD(CorvaneServer::SkillLvDescriptionResponse);
EXTERN_RECORD(CorvaneServer::SkillResponse);
