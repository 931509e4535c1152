/*
 * Declares the records for listing gacha machines, showing one in detail, reading its odds and
 * drawing from it. GachaKindId and GachaMachineId run through the whole path: a banner supplies
 * the pair, the detail, description and odds requests send it back, and a button adds its own two
 * ids for the draw. The draw then answers with the results and the refreshed button. Texts often
 * use the empty string as a switch that hides a part of the screen.
 */
#pragma once
#include "engine/reflect/Fields.h"
#include "game/net/records/Kinds.h"
#include "game/net/records/fwd.h"

namespace CorvaneServer {

struct GachaBannerResponse {
  int GachaKindId = 0;
  std::string GachaMachineId;
  std::string GachaBannerBadgeText;   // empty: no badge
  std::string GachaBannerBannerText;  // empty: no ribbon
  std::string BannerAssetName;
  bool IsSoldOut = false;
  FIELDS(GachaKindId, GachaMachineId, GachaBannerBadgeText, GachaBannerBannerText, BannerAssetName, IsSoldOut)
};

// Used both in the detail list and in the answer to a draw, so the pressed button can be replaced
// in place by matching its ids.
struct GachaButtonResponse {
  int GachaKindId = 0;
  std::string GachaMachineId;
  std::string GachaButtonGroupId;
  std::string GachaButtonId;
  int DrawCount = 0;
  // Kind and id only mean something together. The special meaning of id "1" holds for the jewels
  // alone, so check the kind before the id.
  std::string ConsumeMoukoKind;
  std::string ConsumeMoukoId;  // "1" of the jewels: paid ones only
  // Covers the whole press and not one draw: DrawCount 10 with ConsumeAmount 3000 costs 3000, not
  // 30000. Compare it with OwnAmount as it is.
  int ConsumeAmount = 0;       // for one press
  std::string ConsumeMoukoAssetName;
  int OwnAmount = 0;
  std::string BadgeText;        // empty: hidden
  std::string CatchphraseText;  // empty: hidden
  bool IsEnabled = false;
  bool IsAppeal = false;
  FIELDS(GachaKindId, GachaMachineId, GachaButtonGroupId, GachaButtonId, DrawCount, ConsumeMoukoKind, ConsumeMoukoId,
         ConsumeAmount, ConsumeMoukoAssetName, OwnAmount, BadgeText, CatchphraseText, IsEnabled, IsAppeal)
};

struct GachaExchangeSealRequest {
  int TargetId = 0;
  FIELDS(TargetId)
};

// Repeats the four ids of the button and nothing else. Draw count and price are not sent, so the
// ids alone have to identify what was pressed.
struct GachaExecuteGachaRequest {
  int GachaKindId = 0;
  std::string GachaMachineId;
  std::string GachaButtonGroupId;
  std::string GachaButtonId;
  FIELDS(GachaKindId, GachaMachineId, GachaButtonGroupId, GachaButtonId)
};

struct GachaExecuteGachaResponse {
  std::vector<Rec<GachaResultItemResponse>> ResultList;
  // Qualified because member and type share a name, as is the next field; the plain type name
  // would clash with the member inside the struct.
  Rec<CorvaneServer::GachaButtonResponse> GachaButtonResponse;  // the pressed one, with its amounts after the draw
  Rec<CorvaneServer::GachaOwnItemExtResponse> GachaOwnItemExtResponse;
  FIELDS(ResultList, GachaButtonResponse, GachaOwnItemExtResponse)
};

struct GachaGetGachaBannerListResponse {
  std::vector<Rec<GachaBannerResponse>> BannerList;
  FIELDS(BannerList)
};

struct GachaGetGachaDescriptionHtmlRequest {
  int GachaKindId = 0;
  std::string GachaMachineId;
  FIELDS(GachaKindId, GachaMachineId)
};

struct GachaGetGachaDescriptionHtmlResponse {
  // Markup, so it has to go to something that renders HTML and not to a plain label. The same
  // holds for Caution.
  std::string Description;  // HTML
  std::string Caution;      // HTML
  FIELDS(Description, Caution)
};

struct GachaGetGachaDetailRequest {
  int GachaKindId = 0;
  std::string GachaMachineId;
  FIELDS(GachaKindId, GachaMachineId)
};

struct GachaGetGachaDetailResponse {
  int GachaKindId = 0;
  std::string GachaMachineId;
  std::string GachaTitle;
  std::string GachaDetailAssetName;
  // Because empty keeps the present background, the previous machine's picture remains visible
  // when switching to a machine without its own.
  std::string GachaBgAssetName;              // empty: the background stays
  std::string GachaBgOptionPrefabAssetName;  // empty: no effect
  std::vector<Rec<GachaPickUpCharacterResponse>> PickUpCharacterList;
  std::vector<Rec<CardSpecialEffectCardResponse>> SpecialEffectCardList;
  Rec<GachaOwnItemResponse> OwnConsumeItem;
  // The order matters, as a button from index 3 onwards is in the list but not on screen.
  std::vector<Rec<GachaButtonResponse>> GachaButtonList;  // the first three are shown
  std::string GachaEndTime;                               // empty: no end is shown
  int GachaUiKindId = 0;
  // FIELDS uses exactly this spelling, so a rename has to change both places.
  Rec<GachaShopResponse> GahcaShopResponse;
  FIELDS(GachaKindId, GachaMachineId, GachaTitle, GachaDetailAssetName, GachaBgAssetName, GachaBgOptionPrefabAssetName,
         PickUpCharacterList, SpecialEffectCardList, OwnConsumeItem, GachaButtonList, GachaEndTime, GachaUiKindId,
         GahcaShopResponse)
};

struct GachaGetGachaOddsRequest {
  int GachaKindId = 0;
  std::string GachaMachineId;
  FIELDS(GachaKindId, GachaMachineId)
};

struct GachaGetGachaOddsResponse {
  std::vector<Rec<GachaOddsResponse>> OddsDataList;
  FIELDS(OddsDataList)
};

struct GachaOddsDetailItemResponse {
  std::string CardName;
  // Ready for display, unlike Odds in GachaOddsOverallItemResponse, which still needs its percent
  // sign. Treating both alike would drop the sign in one or double it in the other.
  std::string Odds;  // shown as it is
  FIELDS(CardName, Odds)
};

struct GachaOddsDetailResponse {
  RarityKind Rarity{};
  std::vector<Rec<GachaOddsDetailItemResponse>> OddsDetailList;
  FIELDS(Rarity, OddsDetailList)
};

struct GachaOddsOverallItemResponse {
  RarityKind Rarity{};
  std::string Odds;  // without the percent sign
  FIELDS(Rarity, Odds)
};

// One tab of the odds screen. OddsOverall has one rate per rarity, while OddsDetail goes down to
// the single cards, grouped by rarity.
struct GachaOddsResponse {
  std::string TabName;
  std::vector<Rec<GachaOddsOverallItemResponse>> OddsOverall;
  std::vector<Rec<GachaOddsDetailResponse>> OddsDetail;
  // False by default, so check it before reading the two lists.
  bool HasOdds = false;
  FIELDS(TabName, OddsOverall, OddsDetail, HasOdds)
};

struct GachaOwnItemExtResponse {
  std::string Name;
  std::string Description;
  std::string MoukoKind;
  std::string MoukoId;      // empty: the machine has no exchange item
  // The gain of a draw is OwnAmount - BeforeOwnAmount: 40 before and 50 after means 10 received.
  // If MoukoId is empty the amounts have no item to refer to, so test that first.
  int BeforeOwnAmount = 0;  // before the draw
  int OwnAmount = 0;
  std::string MoukoAssetName;
  std::string ExpiredTime;
  FIELDS(Name, Description, MoukoKind, MoukoId, BeforeOwnAmount, OwnAmount, MoukoAssetName, ExpiredTime)
};

// The short form, for the item that a draw consumes. GachaOwnItemExtResponse adds texts, the
// amount before the draw and an expiry.
struct GachaOwnItemResponse {
  std::string MoukoKind;
  std::string MoukoId;
  int OwnAmount = 0;
  std::string MoukoAssetName;
  FIELDS(MoukoKind, MoukoId, OwnAmount, MoukoAssetName)
};

// A card with its values written out flat and its skills nested below. CardId and UserCardId are
// separate numbers and must not be swapped in a lookup.
struct GachaPickUpCharacterItemResponse {
  int CardId = 0;
  int UserCardId = 0;
  int Level = 0;
  int MaxLevel = 0;
  std::string Name;
  float ExpPercent = 0;
  CharacterKind CharacterId{};
  RarityKind Rarity{};
  int Star = 0;
  int ArousalCount = 0;
  int Atk = 0;
  int Def = 0;
  int Matk = 0;
  int Mdef = 0;
  bool IsProtection = false;
  bool InUnit = false;
  bool IsFavorite = false;
  std::vector<Rec<GachaPickUpCharacterSkillResponse>> Skills;
  FIELDS(CardId, UserCardId, Level, MaxLevel, Name, ExpPercent, CharacterId, Rarity, Star, ArousalCount, Atk, Def, Matk,
         Mdef, IsProtection, InUnit, IsFavorite, Skills)
};

// Wraps the general card record and adds only the name of a preview scene.
struct GachaPickUpCharacterResponse {
  Rec<CardUserCardResponse> Card;
  std::string RSceneAssetName;  // empty: no preview
  FIELDS(Card, RSceneAssetName)
};

struct GachaPickUpCharacterSkillResponse {
  // Value-initialised, so it has a defined value even before the record is filled. Its type is
  // qualified because of the shared name.
  CorvaneServer::SkillKind SkillKind{};
  int SkillId = 0;
  int Level = 0;
  int MaxLevel = 0;
  std::string Name;
  float ExpPercent = 0;
  ElementKind Element{};
  int UseLimitCount = 0;
  std::string IconId;
  FIELDS(SkillKind, SkillId, Level, MaxLevel, Name, ExpPercent, Element, UseLimitCount, IconId)
};

struct GachaResultCardItemResponse {
  int CardId = 0;
  int Level = 0;
  int MaxLevel = 0;
  std::string Name;
  CharacterKind CharacterId{};
  RarityKind Rarity{};
  int Star = 0;
  int ArousalCount = 0;
  bool IsNew = false;
  bool IsGifted = false;
  FIELDS(CardId, Level, MaxLevel, Name, CharacterId, Rarity, Star, ArousalCount, IsNew, IsGifted)
};

// The drawn thing is a general item, so it need not be a card. IsGifted and IsNew are independent,
// and both can be set on one result.
struct GachaResultItemResponse {
  Rec<CommonItemResponse> Item;
  bool IsGifted = false;  // went to the gift box
  bool IsNew = false;
  CharacterKind CharacterId{};
  std::string CostumeId;
  FIELDS(Item, IsGifted, IsNew, CharacterId, CostumeId)
};

struct GachaShopButtonResponse {
  std::string CatchphraseText;
  bool IsEnabled = false;
  // Separate from IsEnabled: the shop can be open while nothing in it can be bought.
  bool IsExistedBuyableItem = false;
  int ShopKind = 0;
  std::string ShopId;
  FIELDS(CatchphraseText, IsEnabled, IsExistedBuyableItem, ShopKind, ShopId)
};

struct GachaShopResponse {
  // A list here, whereas the answer to a draw carries a single record of this type.
  std::vector<Rec<GachaOwnItemExtResponse>> GachaOwnItemExtResponseList;
  Rec<CorvaneServer::GachaShopButtonResponse> GachaShopButtonResponse;
  FIELDS(GachaOwnItemExtResponseList, GachaShopButtonResponse)
};

}  // namespace CorvaneServer

// Every struct above has its line here and its RECORD counterpart in Gacha.cpp, so a new record
// takes an entry in both.
EXTERN_RECORD(CorvaneServer::GachaBannerResponse);
EXTERN_RECORD(CorvaneServer::GachaButtonResponse);
EXTERN_RECORD(CorvaneServer::GachaExchangeSealRequest);
EXTERN_RECORD(CorvaneServer::GachaExecuteGachaRequest);
EXTERN_RECORD(CorvaneServer::GachaExecuteGachaResponse);
EXTERN_RECORD(CorvaneServer::GachaGetGachaBannerListResponse);
EXTERN_RECORD(CorvaneServer::GachaGetGachaDescriptionHtmlRequest);
EXTERN_RECORD(CorvaneServer::GachaGetGachaDescriptionHtmlResponse);
EXTERN_RECORD(CorvaneServer::GachaGetGachaDetailRequest);
EXTERN_RECORD(CorvaneServer::GachaGetGachaDetailResponse);
EXTERN_RECORD(CorvaneServer::GachaGetGachaOddsRequest);
EXTERN_RECORD(CorvaneServer::GachaGetGachaOddsResponse);
EXTERN_RECORD(CorvaneServer::GachaOddsDetailItemResponse);
EXTERN_RECORD(CorvaneServer::GachaOddsDetailResponse);
EXTERN_RECORD(CorvaneServer::GachaOddsOverallItemResponse);
EXTERN_RECORD(CorvaneServer::GachaOddsResponse);
EXTERN_RECORD(CorvaneServer::GachaOwnItemExtResponse);
EXTERN_RECORD(CorvaneServer::GachaOwnItemResponse);
EXTERN_RECORD(CorvaneServer::GachaPickUpCharacterItemResponse);
EXTERN_RECORD(CorvaneServer::GachaPickUpCharacterResponse);
EXTERN_RECORD(CorvaneServer::GachaPickUpCharacterSkillResponse);
EXTERN_RECORD(CorvaneServer::GachaResultCardItemResponse);
EXTERN_RECORD(CorvaneServer::GachaResultItemResponse);
EXTERN_RECORD(CorvaneServer::GachaShopButtonResponse);
EXTERN_RECORD(CorvaneServer::GachaShopResponse);
