/*
 * Pairs the card, card container and skill records of Cards.h with their RECORD lines. Common.h
 * and Runes.h are included because the cards hold items, levels, voices and a rune by Rec, and
 * Cards.h itself has those types from fwd.h alone. Nothing here runs in an order of its own;
 * adding a record means a struct and an EXTERN_RECORD in the header and one line here.
 */
#include "game/net/records/Cards.h"

#include "game/net/records/Common.h"
#include "game/net/records/Runes.h"

// Alphabetical up to CardUserCardResponse, in the same order as the header, which makes a gap
// between the lists easy to spot.
RECORD(CorvaneServer::CardArousalCountInfoResponse);
RECORD(CorvaneServer::CardArousalItemResponse);
RECORD(CorvaneServer::CardArousalRequest);
RECORD(CorvaneServer::CardArousalResponse);
RECORD(CorvaneServer::CardCatalogResponse);
RECORD(CorvaneServer::CardConfirmResetRequest);
RECORD(CorvaneServer::CardConfirmResetResponse);
RECORD(CorvaneServer::CardConsumeItemRequest);
RECORD(CorvaneServer::CardEnhanceItemResponse);
RECORD(CorvaneServer::CardEnhanceRequest);
RECORD(CorvaneServer::CardEnhanceResponse);
RECORD(CorvaneServer::CardEquipRuneRequest);
RECORD(CorvaneServer::CardExchangeItemResponse);
RECORD(CorvaneServer::CardExchangeRequest);
RECORD(CorvaneServer::CardExecuteCardProtectionRequest);
RECORD(CorvaneServer::CardGetArousalInfoRequest);
RECORD(CorvaneServer::CardGetArousalInfoResponse);
RECORD(CorvaneServer::CardGetCardByMoukoRequest);
RECORD(CorvaneServer::CardGetCardByMoukoResponse);
RECORD(CorvaneServer::CardGetCardByUserCardIdRequest);
RECORD(CorvaneServer::CardGetCardByUserCardIdResponse);
RECORD(CorvaneServer::CardGetCatalogResponse);
RECORD(CorvaneServer::CardGetEnhanceInfoRequest);
RECORD(CorvaneServer::CardGetEnhanceInfoResponse);
RECORD(CorvaneServer::CardGetExchangeInfoResponse);
RECORD(CorvaneServer::CardGetMaxAmountExtendInfoResponse);
RECORD(CorvaneServer::CardGetResetCardListResponse);
RECORD(CorvaneServer::CardGetSkillEnhanceInfoRequest);
RECORD(CorvaneServer::CardGetSkillEnhanceInfoResponse);
RECORD(CorvaneServer::CardGetUserCardListResponse);
RECORD(CorvaneServer::CardResetCardResponse);
RECORD(CorvaneServer::CardResetRequest);
RECORD(CorvaneServer::CardSkillEnhanceItemResponse);
RECORD(CorvaneServer::CardSkillEnhanceRequest);
RECORD(CorvaneServer::CardSkillEnhanceResponse);
RECORD(CorvaneServer::CardSpecialEffectCardDetailResponse);
RECORD(CorvaneServer::CardSpecialEffectCardResponse);
RECORD(CorvaneServer::CardSpecialEffectResponse);
RECORD(CorvaneServer::CardUnequipRuneRequest);
RECORD(CorvaneServer::CardUserCardNoDetailResponse);
RECORD(CorvaneServer::CardUserCardResponse);
// The container records form a group of their own after the alphabetical part.
RECORD(CorvaneServer::CardContainerGetListResponse);
RECORD(CorvaneServer::CardContainerGetMaxAmountExtendInfoResponse);
RECORD(CorvaneServer::CardContainerPullRequest);
RECORD(CorvaneServer::CardContainerPullResponse);
RECORD(CorvaneServer::CardContainerPushRequest);
RECORD(CorvaneServer::CardContainerPushResponse);
// Not card messages themselves: SkillResponse is held in the SkillList of a card and holds the
// level descriptions in turn.
RECORD(CorvaneServer::SkillLvDescriptionResponse);
RECORD(CorvaneServer::SkillResponse);
