/*
 * Models the part of an answer that is the same whatever action was called. CommonResponse is the
 * root: its Header refreshes the balances and counters that the client keeps, while the lists
 * beside it report what the action caused, such as mission progress, released episodes and
 * unlocked contents. The header parts each carry their own IsUpdate flag, so one answer can
 * refresh the jewels and leave everything else alone. Code that applies a header therefore has to
 * test the flag part by part before it copies any values.
 */
#pragma once
// What every answer carries beside the record of its action.
#include "engine/reflect/Fields.h"
#include "game/net/records/Kinds.h"
#include "game/net/records/fwd.h"

namespace CorvaneServer {

// Not interchangeable with EpisodeCategoryKind: Kizuna (2) and Card (3) agree in both, but 1 means
// Character here and Story there.
enum class EpisodeReleaseKind { Character = 1, Kizuna = 2, Card = 3 };
ENUM_NAMES(EpisodeReleaseKind, Character, Kizuna, Card)

struct CommonResponse {
  std::string ServerTime;
  // Holds state to be merged into what the client already has, whereas the lists that follow are
  // news about this one action.
  Rec<CommonHeaderResponse> Header;
  std::vector<Rec<CommonMissionProgressResponse>> MissionProgressList;  // each shows a mission toast
  // Not to be confused with Header.Episode, which has another type and holds the release keys
  // instead of released episodes.
  Rec<CommonEpisodeResponse> Episode;                                   // released by this action
  std::string RedirectTransitionCode;
  std::vector<Rec<CommonUnlockedContentsResponse>> UnlockedContentsList;  // unlocked by this action
  // Repayment of refunded store purchases.
  Rec<CommonPaymentGoogleRepaymentCollectResponse> PaymentGoogleRepaymentCollect;
  bool ReviewGuidanceStart = false;  // the prompt for a store review may be offered
  bool IsUpdateTips = false;         // the loading tips are to be fetched again
  FIELDS(ServerTime, Header, MissionProgressList, Episode, RedirectTransitionCode, UnlockedContentsList,
         PaymentGoogleRepaymentCollect, ReviewGuidanceStart, IsUpdateTips)
};

// Only parts with IsUpdate replace what the client holds.
struct CommonHeaderResponse {
  // Quest and arena stamina share one record type but are separate parts, so each has its own flag
  // and either can be refreshed without the other.
  Rec<CommonHeaderStaminaResponse> QuestStamina;
  Rec<CommonHeaderStaminaResponse> ArenaStamina;
  Rec<CommonHeaderBellResponse> Bell;
  Rec<CommonHeaderJewelResponse> Jewel;
  Rec<CommonHeaderArenaPResponse> ArenaP;
  Rec<CommonHeaderCharacterMedalResponse> CharacterMedal;
  Rec<CommonHeaderTeamPResponse> TeamP;
  Rec<CommonHeaderUserCardCountResponse> UserCardCount;
  Rec<CommonHeaderUserCardContainerCountResponse> UserCardContainerCount;
  Rec<CommonHeaderUserRuneCountResponse> UserRuneCount;
  Rec<CommonHeaderUserResponse> User;
  Rec<CommonHeaderEventShopCurrencyResponse> EventShopCurrency;
  Rec<CommonHeaderBoosterListResponse> BoosterList;
  Rec<CommonHeaderTeamRaidResponse> TeamRaid;
  Rec<CommonHeaderQuestEventItemListResponse> QuestEventItemList;
  Rec<CommonHeaderEpisodeResponse> Episode;
  FIELDS(QuestStamina, ArenaStamina, Bell, Jewel, ArenaP, CharacterMedal, TeamP, UserCardCount, UserCardContainerCount,
         UserRuneCount, User, EventShopCurrency, BoosterList, TeamRaid, QuestEventItemList, Episode)
};

struct CommonHeaderStaminaResponse {
  // False by default, and the numbers below default to 0. Copying them without testing the flag
  // would therefore wipe a valid balance whenever the part was not filled in.
  bool IsUpdate = false;
  int Stamina = 0;
  int Max = 0;
  // A limit of its own beside Max, so a check on whether an item may be used has to compare
  // Stamina with this value and not with Max.
  int RecoverMax = 0;         // stamina items may be used below this
  std::string RecoveredTime;  // of the last point that came back
  // Starts at 0 until an answer fills it, so code that divides elapsed time by it has to rule out
  // 0 first.
  int RecoverInterval = 0;    // seconds
  FIELDS(IsUpdate, Stamina, Max, RecoverMax, RecoveredTime, RecoverInterval)
};

struct CommonHeaderBellResponse {
  bool IsUpdate = false;
  int Amount = 0;
  FIELDS(IsUpdate, Amount)
};

// Has the same shape as the bell and TeamP parts, yet stays a type of its own, so the compiler
// rejects assigning one balance to another by mistake.
struct CommonHeaderArenaPResponse {
  bool IsUpdate = false;
  int Amount = 0;
  FIELDS(IsUpdate, Amount)
};

struct CommonHeaderTeamPResponse {
  bool IsUpdate = false;
  int Amount = 0;
  FIELDS(IsUpdate, Amount)
};

struct CommonHeaderJewelResponse {
  bool IsUpdate = false;
  // The total arrives as a number of its own beside the payment and free amounts; nothing in this
  // record adds the two up or checks that they agree with it.
  int TotalJewel = 0;
  int PaymentJewel = 0;
  int FreeJewel = 0;
  FIELDS(IsUpdate, TotalJewel, PaymentJewel, FreeJewel)
};

struct CommonHeaderCharacterMedalResponse {
  bool IsUpdate = false;
  // One flag covers the whole list. When it is set, the list replaces the one held before, so an
  // entry that is missing from it is gone and must not be kept from earlier.
  std::vector<Rec<CommonItemResponse>> CharacterMedalList;
  FIELDS(IsUpdate, CharacterMedalList)
};

struct CommonHeaderUserCardCountResponse {
  bool IsUpdate = false;
  int UserCardCount = 0;
  int MaxUserCardCount = 0;
  FIELDS(IsUpdate, UserCardCount, MaxUserCardCount)
};

struct CommonHeaderUserCardContainerCountResponse {
  bool IsUpdate = false;
  // Counts containers, separately from the cards counted in CommonHeaderUserCardCountResponse, and
  // each of the two is measured against its own maximum.
  int UserCardContainerCount = 0;
  int MaxUserCardContainerCount = 0;
  FIELDS(IsUpdate, UserCardContainerCount, MaxUserCardContainerCount)
};

struct CommonHeaderUserRuneCountResponse {
  bool IsUpdate = false;
  int UserRuneCount = 0;
  int MaxUserRuneCount = 0;
  FIELDS(IsUpdate, UserRuneCount, MaxUserRuneCount)
};

struct CommonHeaderUserResponse {
  bool IsUpdate = false;
  std::string IconAssetName;
  int Level = 0;
  int MaxLevel = 0;
  // A fraction despite its name: 0.25 stands for 25 percent, so multiply by 100 for a text but use
  // it directly as the fill of a bar.
  float ExpPercent = 0;  // 0 to 1
  FIELDS(IsUpdate, IconAssetName, Level, MaxLevel, ExpPercent)
};

struct CommonHeaderEventShopCurrencyResponse {
  bool IsUpdate = false;
  std::vector<Rec<CommonItemResponse>> CurrencyList;
  FIELDS(IsUpdate, CurrencyList)
};

struct CommonHeaderBoosterListResponse {
  bool IsUpdate = false;
  // The entries have no IsUpdate of their own; the flag above decides for all of them together.
  std::vector<Rec<CommonHeaderBoosterResponse>> BoosterList;
  FIELDS(IsUpdate, BoosterList)
};

struct CommonHeaderBoosterResponse {
  std::string BoosterKind;
  std::string IconAssetName;
  std::string Name;
  // A booster can be listed without running, so being in the list is not enough: this time has to
  // be compared with the current time, after the empty case is handled.
  std::string EndDateTime;  // past or empty: not running
  FIELDS(BoosterKind, IconAssetName, Name, EndDateTime)
};

struct CommonHeaderTeamRaidResponse {
  bool IsUpdate = false;
  int RemainChallengeCount = 0;  // today
  int MaxChallengeCount = 0;
  // Independent of RemainChallengeCount, so a check that looks only at the remaining challenges
  // would miss a battle that can still be continued.
  int CarryOverTurnCount = 0;  // above 0: a battle may be continued with these turns
  FIELDS(IsUpdate, RemainChallengeCount, MaxChallengeCount, CarryOverTurnCount)
};

struct CommonHeaderQuestEventItemListResponse {
  bool IsUpdate = false;
  std::vector<Rec<CommonItemResponse>> EventItemList;
  FIELDS(IsUpdate, EventItemList)
};

struct CommonHeaderEpisodeResponse {
  bool IsUpdate = false;
  // A single item record, so the number of keys is its Amount.
  Rec<CommonItemResponse> ReleaseKey;  // the keys that the user owns
  FIELDS(IsUpdate, ReleaseKey)
};

struct CommonMissionProgressResponse {
  std::string MissionId;
  std::string Title;
  std::string Description;
  FIELDS(MissionId, Title, Description)
};

struct CommonEpisodeResponse {
  // Two separate kinds of notice: releases name an EpisodeReleaseKind with a level, and popups an
  // EpisodeStoryKind with an icon. Either list may be empty while the other is not.
  std::vector<Rec<CommonEpisodeReleaseResponse>> EpisodeReleaseList;
  std::vector<Rec<CommonEpisodePopupResponse>> EpisodePopupList;
  FIELDS(EpisodeReleaseList, EpisodePopupList)
};

struct CommonEpisodeReleaseResponse {
  // Written with its namespace because member and type share a name. The braces give 0, which is
  // none of the enumerators, so a switch over the kind should allow for it.
  CorvaneServer::EpisodeReleaseKind EpisodeReleaseKind{};
  std::string Name;
  std::string Title;
  std::string AssetName1;
  std::string AssetName2;
  std::string AssetName3;
  int Level = 0;
  FIELDS(EpisodeReleaseKind, Name, Title, AssetName1, AssetName2, AssetName3, Level)
};

struct CommonEpisodePopupResponse {
  CorvaneServer::EpisodeStoryKind EpisodeStoryKind{};
  std::string Title;
  std::string IconAssetName;
  FIELDS(EpisodeStoryKind, Title, IconAssetName)
};

struct CommonUnlockedContentsResponse {
  // Each unlocked content has its own code, apart from the single RedirectTransitionCode of the
  // whole answer.
  std::string TransitionCode;
  std::string PopupMessage;
  FIELDS(TransitionCode, PopupMessage)
};

struct CommonPaymentGoogleRepaymentCollectResponse {
  // Free and payment jewels are tracked as separate pairs of needed and collected amounts, so
  // progress has to be worked out for each pair and not from one sum.
  int NeedCollectFreeJewelAmount = 0;
  int CollectedFreeJewelAmount = 0;
  int NeedCollectPaymentJewelAmount = 0;
  int CollectedPaymentJewelAmount = 0;
  bool HasAccountLocked = false;
  FIELDS(NeedCollectFreeJewelAmount, CollectedFreeJewelAmount, NeedCollectPaymentJewelAmount,
         CollectedPaymentJewelAmount, HasAccountLocked)
};

}  // namespace CorvaneServer

EXTERN_RECORD(CorvaneServer::CommonResponse);
EXTERN_RECORD(CorvaneServer::CommonHeaderResponse);
EXTERN_RECORD(CorvaneServer::CommonHeaderStaminaResponse);
EXTERN_RECORD(CorvaneServer::CommonHeaderBellResponse);
EXTERN_RECORD(CorvaneServer::CommonHeaderArenaPResponse);
EXTERN_RECORD(CorvaneServer::CommonHeaderTeamPResponse);
EXTERN_RECORD(CorvaneServer::CommonHeaderJewelResponse);
EXTERN_RECORD(CorvaneServer::CommonHeaderCharacterMedalResponse);
EXTERN_RECORD(CorvaneServer::CommonHeaderUserCardCountResponse);
EXTERN_RECORD(CorvaneServer::CommonHeaderUserCardContainerCountResponse);
EXTERN_RECORD(CorvaneServer::CommonHeaderUserRuneCountResponse);
EXTERN_RECORD(CorvaneServer::CommonHeaderUserResponse);
EXTERN_RECORD(CorvaneServer::CommonHeaderEventShopCurrencyResponse);
EXTERN_RECORD(CorvaneServer::CommonHeaderBoosterListResponse);
EXTERN_RECORD(CorvaneServer::CommonHeaderBoosterResponse);
EXTERN_RECORD(CorvaneServer::CommonHeaderTeamRaidResponse);
EXTERN_RECORD(CorvaneServer::CommonHeaderQuestEventItemListResponse);
EXTERN_RECORD(CorvaneServer::CommonHeaderEpisodeResponse);
EXTERN_RECORD(CorvaneServer::CommonMissionProgressResponse);
EXTERN_RECORD(CorvaneServer::CommonEpisodeResponse);
EXTERN_RECORD(CorvaneServer::CommonEpisodeReleaseResponse);
EXTERN_RECORD(CorvaneServer::CommonEpisodePopupResponse);
EXTERN_RECORD(CorvaneServer::CommonUnlockedContentsResponse);
EXTERN_RECORD(CorvaneServer::CommonPaymentGoogleRepaymentCollectResponse);
