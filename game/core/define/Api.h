/*
 * Holds the paths that requests name, with the header names, page parameters and browser bridge
 * words that go with them. Each path is written out whole and not built from its group's Root, so
 * a renamed controller means changing the Root and each path below it. Some Roots end in a slash
 * and some do not: "Card/" takes "Enhance" directly, "Shop" needs a slash first. The constants are
 * char pointers, so == compares addresses; compare them as std::string_view. The battle paths
 * stand outside Api, in Battle::Const::Uri.
 */
#pragma once
#include "game/core/define/ConfiguredText.h"

namespace Define {

// The server's vocabulary: paths behind the end point, a group for each of its controllers.
namespace Api {

namespace DebugAction {
inline constexpr const char* Root = "Debug/";
// MobileLoginAction has a Login too, with the path "Login"; the group decides which of the two is
// meant.
inline constexpr const char* Login = "Debug/Login";
}  // namespace DebugAction

namespace CardAction {
// The slash belongs to this Root: joining "/Enhance" to it would give "Card//Enhance".
inline constexpr const char* Root = "Card/";
inline constexpr const char* GetUserCardList = "Card/GetUserCardList";
inline constexpr const char* ExecuteCardProtection = "Card/ExecuteCardProtection";
// GetExchangeInfo and Exchange come in the same pair in RuneAction, so only the controller in
// front tells cards from runes.
inline constexpr const char* GetExchangeInfo = "Card/GetExchangeInfo";
inline constexpr const char* Exchange = "Card/Exchange";
// Three pairs of a query and an action: GetEnhanceInfo with Enhance, GetSkillEnhanceInfo with
// SkillEnhance, GetArousalInfo with Arousal. Each pair has paths of its own, so a new kind of
// enhancement needs two.
inline constexpr const char* GetEnhanceInfo = "Card/GetEnhanceInfo";
inline constexpr const char* GetSkillEnhanceInfo = "Card/GetSkillEnhanceInfo";
inline constexpr const char* GetArousalInfo = "Card/GetArousalInfo";
inline constexpr const char* Enhance = "Card/Enhance";
inline constexpr const char* SkillEnhance = "Card/SkillEnhance";
inline constexpr const char* Arousal = "Card/Arousal";
inline constexpr const char* GetArousalItemList = "Card/GetArousalItemList";
// Two ways to one card, told apart by the ending; RuneAction has the same two for a rune.
inline constexpr const char* GetCardByMouko = "Card/GetCardByMouko";
inline constexpr const char* GetCardByUserCardId = "Card/GetCardByUserCardId";
// Putting a rune on and taking it off are actions of the card controller and not of "Rune/".
inline constexpr const char* EquipRune = "Card/EquipRune";
inline constexpr const char* UnequipRune = "Card/UnequipRune";
inline constexpr const char* GetCatalog = "Card/GetCatalog";
// CardContainerAction has the same two names for its own limit, under "CardContainer/".
inline constexpr const char* GetMaxAmountExtendInfo = "Card/GetMaxAmountExtendInfo";
inline constexpr const char* MaxAmountExtend = "Card/MaxAmountExtend";
inline constexpr const char* GetResetCardList = "Card/GetResetCardList";
// ConfirmReset and Reset are separate paths, so one cannot be sent in place of the other.
inline constexpr const char* ConfirmReset = "Card/ConfirmReset";
inline constexpr const char* Reset = "Card/Reset";
}  // namespace CardAction

namespace CardContainerAction {
inline constexpr const char* Root = "CardContainer/";
// The constant says Container once more, the path does not: the action is plain "Push". The same
// goes for ContainerPull and, with "GetList", for GetUserContainerCardList.
inline constexpr const char* ContainerPush = "CardContainer/Push";
inline constexpr const char* ContainerPull = "CardContainer/Pull";
inline constexpr const char* GetUserContainerCardList = "CardContainer/GetList";
inline constexpr const char* GetMaxAmountExtendInfo = "CardContainer/GetMaxAmountExtendInfo";
inline constexpr const char* MaxAmountExtend = "CardContainer/MaxAmountExtend";
}  // namespace CardContainerAction

namespace TeamAction {
// The same text as HomeAction::Team. The categories below reopen this namespace, and their paths
// have three parts, as in "Team/Team/Create".
inline constexpr const char* Root = "Team";
}  // namespace TeamAction

namespace TeamAction::TeamCategory {
// Hides the outer Root inside this namespace: a plain Root means "Team/Team" here and "Team" in
// TeamAction itself.
inline constexpr const char* Root = "Team/Team";
// JoinOfferCategory and ScoutCategory have a GetUserList too, each with its own path.
inline constexpr const char* GetUserList = "Team/Team/GetUserList";
inline constexpr const char* Create = "Team/Team/Create";
// Delete and Leave are different requests; a caller must not use one for the other.
inline constexpr const char* Delete = "Team/Team/Delete";
inline constexpr const char* Leave = "Team/Team/Leave";
}  // namespace TeamAction::TeamCategory

namespace TeamAction::SettingCategory {
inline constexpr const char* Root = "Team/Setting";
inline constexpr const char* GetIconList = "Team/Setting/GetIconList";
// Each field has its own path, so changing the name and the notice takes two requests.
inline constexpr const char* SetIcon = "Team/Setting/SetIcon";
inline constexpr const char* SetName = "Team/Setting/SetName";
inline constexpr const char* SetIntroduction = "Team/Setting/SetIntroduction";
inline constexpr const char* SetNotice = "Team/Setting/SetNotice";
inline constexpr const char* SetAutoApprove = "Team/Setting/SetAutoApprove";
inline constexpr const char* SetAutoLeave = "Team/Setting/SetAutoLeave";
}  // namespace TeamAction::SettingCategory

namespace TeamAction::AdminCategory {
inline constexpr const char* Root = "Team/Admin";
inline constexpr const char* AssignCaptain = "Team/Admin/AssignCaptain";
inline constexpr const char* AssignViceCaptain = "Team/Admin/AssignViceCaptain";
// Dismiss and Resign are kept apart as two paths, while the captain has only an Assign.
inline constexpr const char* DismissViceCaptain = "Team/Admin/DismissViceCaptain";
inline constexpr const char* ResignViceCaptain = "Team/Admin/ResignViceCaptain";
inline constexpr const char* RemoveUser = "Team/Admin/RemoveUser";
}  // namespace TeamAction::AdminCategory

namespace TeamAction::JoinOfferCategory {
inline constexpr const char* Root = "Team/JoinOffer";
// The lists and answers are those of ScoutCategory with the pairs the other way round. Here Apply
// and Deny follow the user list, and Send and Cancel the team list.
inline constexpr const char* GetUserList = "Team/JoinOffer/GetUserList";
inline constexpr const char* Apply = "Team/JoinOffer/Apply";
inline constexpr const char* Deny = "Team/JoinOffer/Deny";
inline constexpr const char* GetTeamList = "Team/JoinOffer/GetTeamList";
inline constexpr const char* Send = "Team/JoinOffer/Send";
inline constexpr const char* Cancel = "Team/JoinOffer/Cancel";
}  // namespace TeamAction::JoinOfferCategory

namespace TeamAction::ScoutCategory {
inline constexpr const char* Root = "Team/Scout";
// Send and Cancel follow the user list here, Apply and Deny the team list. The last parts equal
// those of JoinOfferCategory, so mixing up the groups still gives a path that exists.
inline constexpr const char* GetUserList = "Team/Scout/GetUserList";
inline constexpr const char* Send = "Team/Scout/Send";
inline constexpr const char* Cancel = "Team/Scout/Cancel";
inline constexpr const char* GetTeamList = "Team/Scout/GetTeamList";
inline constexpr const char* Apply = "Team/Scout/Apply";
inline constexpr const char* Deny = "Team/Scout/Deny";
}  // namespace TeamAction::ScoutCategory

namespace TeamAction::UserSearchCategory {
inline constexpr const char* Root = "Team/UserSearch";
// Recommend is the one action named below this Root.
inline constexpr const char* Recommend = "Team/UserSearch/Recommend";
}  // namespace TeamAction::UserSearchCategory

namespace TeamAction::TeamSearchCategory {
// A Root without actions below it.
inline constexpr const char* Root = "Team/TeamSearch";
}  // namespace TeamAction::TeamSearchCategory

namespace TeamRaidAction {
// A controller of its own and not a category of "Team". A test for the beginning "Team" would take
// these paths in as well, a test for "Team/" would not.
inline constexpr const char* Root = "TeamRaid/";
// GetBattleLogList, GetUserBattleLogList and GetBattleHistoryList are three different lists,
// despite their similar names.
inline constexpr const char* GetBattleLogList = "TeamRaid/GetBattleLogList";
inline constexpr const char* GetUserBattleLogList = "TeamRaid/GetUserBattleLogList";
inline constexpr const char* GetTeamRanking = "TeamRaid/GetTeamRanking";
inline constexpr const char* GetTeamMemberList = "TeamRaid/GetTeamMemberList";
inline constexpr const char* GetBattleHistoryList = "TeamRaid/GetBattleHistoryList";
inline constexpr const char* GetTeamRankingRewardList = "TeamRaid/GetTeamRankingRewardList";
inline constexpr const char* GetLimitedCardIdList = "TeamRaid/GetLimitedCardIdList";
inline constexpr const char* GetStageDetail = "TeamRaid/GetStageDetail";
}  // namespace TeamRaidAction

namespace HelpAction {
inline constexpr const char* Root = "Help/";
// Categories and items have a path each, so the two levels are fetched by separate requests.
inline constexpr const char* GetCategoryList = "Help/GetCategoryList";
inline constexpr const char* GetItemList = "Help/GetItemList";
inline constexpr const char* GetUserPolicy = "Help/GetUserPolicy";
}  // namespace HelpAction

namespace ItemAction {
inline constexpr const char* Root = "Item/";
// RuneCraftAction has a GetUserItemList as well; GetUserItemInventory below is a further path and
// not an alias.
inline constexpr const char* GetUserItemList = "Item/GetUserItemList";
// The two kinds of stamina have separate paths, so the kind is chosen by the path.
inline constexpr const char* UseStaminaItem = "Item/UseStaminaItem";
inline constexpr const char* UseSabbathStaminaItem = "Item/UseSabbathStaminaItem";
inline constexpr const char* UseBoosterItem = "Item/UseBoosterItem";
inline constexpr const char* GetJewelDetail = "Item/GetJewelDetail";
inline constexpr const char* GetUserItemInventory = "Item/GetUserItemInventory";
}  // namespace ItemAction

namespace ShopAction {
// No slash at the end, unlike "Item/" above: a name joined to it needs one in between.
inline constexpr const char* Root = "Shop";
inline constexpr const char* GetShopGoodsList = "Shop/GetShopGoodsList";
// PurchaseShopGoods and PurchasePaymentShopGoods are two paths, so a caller has to know the kind
// of purchase before it sends. GachaAction and SabbathAction have similar pairs with Payment in
// the name.
inline constexpr const char* PurchaseShopGoods = "Shop/PurchaseShopGoods";
inline constexpr const char* PurchasePaymentShopGoods = "Shop/PurchasePaymentShopGoods";
inline constexpr const char* UpdateShopGoods = "Shop/UpdateShopGoods";
inline constexpr const char* UnlockSlot = "Shop/UnlockSlot";
}  // namespace ShopAction

namespace PaymentAction {
inline constexpr const char* Root = "Payment/";
inline constexpr const char* CheckPaymentAlert = "Payment/CheckPaymentAlert";
inline constexpr const char* CanUsePayment = "Payment/CanUsePayment";
// Stores the date; HasRegisteredDayOfBirth asks whether there is one. Neither path does the work
// of the other.
inline constexpr const char* RegisterDayOfBirth = "Payment/RegisterDayOfBirth";
inline constexpr const char* VerifyReceipt = "Payment/VerifyReceipt";
inline constexpr const char* HasRegisteredDayOfBirth = "Payment/HasRegisteredDayOfBirth";
}  // namespace PaymentAction

namespace AbilityAction {
inline constexpr const char* Root = "Ability/";
// The path leaves out the word Ability: "Ability/GetInfo", and below it
// "Ability/ExecuteAcquirement". Deriving the path from the constant's name would miss both.
inline constexpr const char* GetAbilityInfo = "Ability/GetInfo";
inline constexpr const char* ExecuteAbilityAcquirement = "Ability/ExecuteAcquirement";
}  // namespace AbilityAction

namespace InformationAction {
inline constexpr const char* Root = "Information/";
inline constexpr const char* GetInformationList = "Information/GetInformationList";
// Takes a single entry by its id, where GetInformationList names the list.
inline constexpr const char* GetInformationDescriptionById = "Information/GetInformationDescriptionById";
// A value and not a path: no controller stands in front, so it must not be joined to the end
// point.
inline constexpr const char* PlatformKind = "google";
}  // namespace InformationAction

namespace ChatAction {
inline constexpr const char* Root = "Chat/";
inline constexpr const char* PostMessage = "Chat/PostMessage";
inline constexpr const char* DeleteMessage = "Chat/DeleteMessage";
inline constexpr const char* GetStampList = "Chat/GetStampList";
inline constexpr const char* GetMessageList = "Chat/GetMessageList";
// Has a path of its own beside GetMessageList, so the number can be asked for without the
// messages.
inline constexpr const char* GetUnreadCount = "Chat/GetUnreadCount";
}  // namespace ChatAction

namespace EpisodeAction {
inline constexpr const char* Root = "Episode/";
// Kinds, chapters and episodes are separate lists, each with its own request.
inline constexpr const char* GetCategoryKindList = "Episode/GetCategoryKindList";
inline constexpr const char* GetChapterList = "Episode/GetChapterList";
inline constexpr const char* GetEpisodeList = "Episode/GetEpisodeList";
inline constexpr const char* GetCharacterList = "Episode/GetCharacterList";
inline constexpr const char* GetCardList = "Episode/GetCardList";
inline constexpr const char* GetBannerList = "Episode/GetBannerList";
inline constexpr const char* ReadEpisode = "Episode/ReadEpisode";
// A path apart from ReadEpisode, for several episodes at once.
inline constexpr const char* BulkReadEpisode = "Episode/BulkReadEpisode";
inline constexpr const char* AddLog = "Episode/AddLog";
inline constexpr const char* Release = "Episode/Release";
}  // namespace EpisodeAction

namespace QuestSelectAction {
// The group says QuestSelect, the controller is "QuestSelector".
// Battle::Const::Uri::QuestBattle::ApiUpdateClearTime lies under the same controller and has to
// follow if this name changes.
inline constexpr const char* Root = "QuestSelector/";
inline constexpr const char* GetQuestList = "QuestSelector/GetQuestList";
// EpisodeAction has a GetChapterList of its own; the chapters of quests and of episodes come from
// different controllers.
inline constexpr const char* GetChapterList = "QuestSelector/GetChapterList";
inline constexpr const char* GetStageList = "QuestSelector/GetStageList";
inline constexpr const char* GetDayOfWeekList = "QuestSelector/GetDayOfWeekList";
// Rewards of a dungeon have their own path, GetDungeonRewardList.
inline constexpr const char* GetRewardList = "QuestSelector/GetRewardList";
inline constexpr const char* GetDungeonRewardList = "QuestSelector/GetDungeonRewardList";
inline constexpr const char* GetWeekdayQuestInformationList = "QuestSelector/GetWeekdayQuestInformationList";
inline constexpr const char* GetEnemyList = "QuestSelector/GetEnemyList";
// TowerEventAction has the same action under "Tower", so the two difficulties are set by different
// requests.
inline constexpr const char* ChangeDifficultyKind = "QuestSelector/ChangeDifficultyKind";
inline constexpr const char* InitializeStage = "QuestSelector/InitializeStage";
// SabbathAction asks the same of its own battles with "Sabbath/GetNotFinished".
inline constexpr const char* GetNotFinished = "QuestSelector/GetNotFinished";
inline constexpr const char* GetChapterMissionCategoryList = "QuestSelector/GetChapterMissionCategoryList";
inline constexpr const char* GetSpecialEffectCardList = "QuestSelector/GetSpecialEffectCardList";
inline constexpr const char* GetRecommendDeckList = "QuestSelector/GetRecommendDeckList";
}  // namespace QuestSelectAction

namespace SoloRaidAction {
inline constexpr const char* Root = "SoloRaid/";
inline constexpr const char* GetStageInfo = "SoloRaid/GetStageInfo";
// One of several rankings: the team raid, the sabbath and the nymph event have theirs under their
// own controllers.
inline constexpr const char* GetScoreRanking = "SoloRaid/GetScoreRanking";
}  // namespace SoloRaidAction

namespace HomeAction {
// This Root fits ExecuteLoginBonus alone. The group spans several controllers, and the paths of
// the home screen begin with "Home", so they cannot be built from it.
inline constexpr const char* Root = "LoginBonus/";
inline constexpr const char* ExecuteLoginBonus = "LoginBonus/ExecuteLoginBonus";
// A whole path without an action: the controller's name is enough.
inline constexpr const char* Home = "Home";
inline constexpr const char* GetAction = "Home/GetAction";
// RoomAction and CharacterSelectionAction have a SetCharacter too, each under its own controller.
inline constexpr const char* SetCharacter = "Home/SetCharacter";
inline constexpr const char* FetchUpdates = "Home/FetchUpdates";
// Equal to TeamAction::Root; a change to one has to be made to the other.
inline constexpr const char* Team = "Team";
}  // namespace HomeAction

namespace BirthdayAction {
inline constexpr const char* Root = "Birthday/";
// The single action of its controller.
inline constexpr const char* GetBirthdaySkit = "Birthday/GetBirthdaySkit";
}  // namespace BirthdayAction

namespace DeckAction {
inline constexpr const char* Root = "Deck/";
inline constexpr const char* GetDeckList = "Deck/GetDeckList";
inline constexpr const char* GetDeck = "Deck/GetDeck";
inline constexpr const char* ExecuteChangeDeckName = "Deck/ExecuteChangeDeckName";
inline constexpr const char* ExecuteReplaceUnit = "Deck/ExecuteReplaceUnit";
// The path says "GetCopiedDeck" where the constant says ExecuteDeckCopy. ExecuteRemoveAllCard
// differs in the same way, with "GetAllCardRemovedDeck", so search for both spellings.
inline constexpr const char* ExecuteDeckCopy = "Deck/GetCopiedDeck";
// Setting, removing and replacing a card are three paths; ExecuteReplaceUnit exchanges a unit
// instead of a card.
inline constexpr const char* ExecuteSetCard = "Deck/ExecuteSetCard";
inline constexpr const char* ExecuteRemoveCard = "Deck/ExecuteRemoveCard";
inline constexpr const char* ExecuteRemoveAllCard = "Deck/GetAllCardRemovedDeck";
inline constexpr const char* ExecuteReplaceCard = "Deck/ExecuteReplaceCard";
inline constexpr const char* GetRecommendedDeck = "Deck/GetRecommendedDeck";
inline constexpr const char* GetSkillList = "Deck/GetSkillList";
inline constexpr const char* GetCardWithSlotNumberList = "Deck/GetCardWithSlotNumberList";
inline constexpr const char* GetLendUnitList = "Deck/GetLendUnitList";
inline constexpr const char* ExecuteSetGvgJoinDeck = "Deck/ExecuteSetGvgJoinDeck";
// A path of its own beside the Execute ones above.
inline constexpr const char* Save = "Deck/Save";
// Belongs to the deck controller although it concerns the sabbath, so it is not found under
// SabbathAction.
inline constexpr const char* SetSabbathDefenseDeck = "Deck/SetSabbathDefenseDeck";
}  // namespace DeckAction

namespace CharacterAction {
// The slash keeps this prefix apart from "CharacterSelection", which begins with the same word.
inline constexpr const char* Root = "Character/";
inline constexpr const char* GetProfileList = "Character/GetProfileList";
inline constexpr const char* GetKizunaRewardList = "Character/GetKizunaRewardList";
// A path apart from GetKizunaRewardList, for all characters.
inline constexpr const char* GetKizunaRewardAllCharacterList = "Character/GetKizunaRewardAllCharacterList";
inline constexpr const char* GetCharacterRelease = "Character/GetCharacterRelease";
inline constexpr const char* GetEpisodeRelease = "Character/GetEpisodeRelease";
}  // namespace CharacterAction

namespace UserProfileAction {
inline constexpr const char* Root = "UserProfile/";
// Equal to Root on purpose of the path: the controller with its closing slash is the request for
// one's own profile, and another user's is "UserProfile/Get".
inline constexpr const char* GetMyProfile = "UserProfile/";
inline constexpr const char* GetUserProfile = "UserProfile/Get";
inline constexpr const char* GetKeywordList = "UserProfile/GetKeywordList";
inline constexpr const char* ExecuteSetAka = "UserProfile/ExecuteSetAka";
// Setting and removing are separate paths here, so an empty choice is not sent to the Set path;
// Aka has the same pair.
inline constexpr const char* ExecuteSetFavoriteCard = "UserProfile/ExecuteSetFavoriteCard";
inline constexpr const char* ExecuteRemoveFavoriteCard = "UserProfile/ExecuteRemoveFavoriteCard";
inline constexpr const char* ExecuteSetIntroduction = "UserProfile/ExecuteSetIntroduction";
// My in the constant is User in the path.
inline constexpr const char* GetMyProfileIconList = "UserProfile/GetUserProfileIconList";
inline constexpr const char* ExecuteRemoveAka = "UserProfile/ExecuteRemoveAka";
inline constexpr const char* ExecuteSetProfileIcon = "UserProfile/ExecuteSetProfileIcon";
inline constexpr const char* ExecuteSetUserName = "UserProfile/ExecuteSetUserName";
}  // namespace UserProfileAction

namespace GachaAction {
inline constexpr const char* Root = "Gacha/";
inline constexpr const char* GetGachaBannerList = "Gacha/GetGachaBannerList";
inline constexpr const char* GetGachaDetail = "Gacha/GetGachaDetail";
// By its name the answer is markup, and it has a path apart from GetGachaDetail.
inline constexpr const char* GetGachaDescriptionHtml = "Gacha/GetGachaDescriptionHtml";
inline constexpr const char* GetGachaOdds = "Gacha/GetGachaOdds";
// BoxGachaEventAction has an ExecuteGacha as well, under its own controller; the paid draw below
// is a third path.
inline constexpr const char* ExecuteGacha = "Gacha/ExecuteGacha";
inline constexpr const char* ExecutePaymentGacha = "Gacha/ExecutePaymentGacha";
}  // namespace GachaAction

namespace Gift {
inline constexpr const char* Root = "Gift/";
inline constexpr const char* GetList = "Gift/GetList";
// Receive and ReceiveBatch are two paths; the missions' counterpart of the second is called
// ReceiveAll and not ReceiveBatch.
inline constexpr const char* Receive = "Gift/Receive";
inline constexpr const char* ReceiveBatch = "Gift/ReceiveBatch";
// What has been received is listed apart from GetList.
inline constexpr const char* GetHistoryList = "Gift/GetHistoryList";
}  // namespace Gift

namespace MissionAction {
inline constexpr const char* Root = "Mission/";
inline constexpr const char* GetMissionCategoryList = "Mission/GetMissionCategoryList";
inline constexpr const char* GetMissionList = "Mission/GetMissionList";
// The last part equals that of Gift::Receive; the controller decides whether a mission or a gift
// is meant.
inline constexpr const char* Receive = "Mission/Receive";
inline constexpr const char* ReceiveAll = "Mission/ReceiveAll";
}  // namespace MissionAction

namespace ExchangeShopAction {
// A controller apart from "Shop", with its own list and purchase.
inline constexpr const char* Root = "ExchangeShop/";
inline constexpr const char* GetExchangeShopGoodsList = "ExchangeShop/GetExchangeShopGoodsList";
inline constexpr const char* PurchaseExchangeShopGoods = "ExchangeShop/PurchaseExchangeShopGoods";
}  // namespace ExchangeShopAction

namespace RoomAction {
inline constexpr const char* Root = "Room";
// The same text as Root: the bare controller name is a request too.
inline constexpr const char* Room = "Room";
inline constexpr const char* SetCharacter = "Room/SetCharacter";
// SetCard and SetDefaultCard are different paths, so going back to the default has its own
// request.
inline constexpr const char* SetCard = "Room/SetCard";
inline constexpr const char* SetDefaultCard = "Room/SetDefaultCard";
inline constexpr const char* SetBackground2d = "Room/SetBackground2d";
}  // namespace RoomAction

namespace LoadingAction {
inline constexpr const char* Root = "Loading/";
// The single action of its controller.
inline constexpr const char* GetTipsList = "Loading/GetTipsList";
}  // namespace LoadingAction

namespace SettingAction {
// Reading uses the bare controller name, and writing appends "/Set". There is no Root in this
// group.
inline constexpr const char* Get = "Setting";
inline constexpr const char* Set = "Setting/Set";
}  // namespace SettingAction

namespace MenuBarAction {
inline constexpr const char* Root = "MenuBar";
// Equal to Root: no action follows the controller. HomeAction::GetAction, by contrast, does name
// one, "Home/GetAction".
inline constexpr const char* GetAction = "MenuBar";
}  // namespace MenuBarAction

namespace RuneAction {
// The closing slash matters for prefix tests: "Rune" alone would also match "RuneCraft/" and
// "RuneEvent".
inline constexpr const char* Root = "Rune/";
inline constexpr const char* GetUserRuneList = "Rune/GetUserRuneList";
inline constexpr const char* GetRuneByMouko = "Rune/GetRuneByMouko";
inline constexpr const char* GetRuneByUserRuneId = "Rune/GetRuneByUserRuneId";
// The same pair of query and action as in CardAction, for runes.
inline constexpr const char* GetExchangeInfo = "Rune/GetExchangeInfo";
inline constexpr const char* Exchange = "Rune/Exchange";
}  // namespace RuneAction

namespace RuneCraftAction {
inline constexpr const char* Root = "RuneCraft/";
inline constexpr const char* GetUserItemList = "RuneCraft/GetUserItemList";
// Goes with EnhanceMain below, as query and action.
inline constexpr const char* GetEnhanceMainInfo = "RuneCraft/GetEnhanceMainInfo";
inline constexpr const char* EnhanceMain = "RuneCraft/EnhanceMain";
}  // namespace RuneCraftAction

namespace SabbathAction {
inline constexpr const char* Root = "Sabbath";
inline constexpr const char* GetRankingList = "Sabbath/GetRankingList";
inline constexpr const char* GetOpponentList = "Sabbath/GetOpponentList";
// UpdateOpponentList and UpdatePaymentOpponentList are separate paths; GetUpdateOpponentListInfo
// is the query that goes with them by name.
inline constexpr const char* UpdateOpponentList = "Sabbath/UpdateOpponentList";
inline constexpr const char* UpdatePaymentOpponentList = "Sabbath/UpdatePaymentOpponentList";
inline constexpr const char* InitializeSabbath = "Sabbath/InitializeSabbath";
// Not to be confused with GetRankingList: this one names the rewards of ranks.
inline constexpr const char* GetRankRewardList = "Sabbath/GetRankRewardList";
inline constexpr const char* GetSabbathHistory = "Sabbath/GetSabbathHistory";
inline constexpr const char* GetNotFinished = "Sabbath/GetNotFinished";
inline constexpr const char* GetUpdateOpponentListInfo = "Sabbath/GetUpdateOpponentListInfo";
// Has its own path, apart from SabbathBattle::ApiGetBattleData.
inline constexpr const char* GetDemoBattleData = "Sabbath/GetDemoBattleData";
}  // namespace SabbathAction

namespace GuideAction {
inline constexpr const char* Root = "Guide/";
// The constants repeat the word Guide, the paths do not: "Guide/GetList" and "Guide/Read".
inline constexpr const char* GetGuideList = "Guide/GetList";
inline constexpr const char* ReadGuide = "Guide/Read";
}  // namespace GuideAction

namespace MasterAction {
inline constexpr const char* Root = "Master/";
// GetRawAll and GetRaw share a beginning, so a test by prefix for the shorter one takes in both.
inline constexpr const char* GetRawAll = "Master/GetRawAll";
inline constexpr const char* GetRaw = "Master/GetRaw";
}  // namespace MasterAction

namespace TutorialAction {
inline constexpr const char* Root = "Tutorial";
// Next and Step are two paths of one controller.
inline constexpr const char* Next = "Tutorial/Next";
inline constexpr const char* Step = "Tutorial/Step";
}  // namespace TutorialAction

namespace SerialCodeCampaignAction {
inline constexpr const char* Root = "SerialCodeCampaign";
// The single action of its controller.
inline constexpr const char* Entry = "SerialCodeCampaign/Entry";
}  // namespace SerialCodeCampaignAction

namespace LotteryAction {
inline constexpr const char* Root = "Lottery";
// Data and detail are separate requests, and DrawLottery is the one that draws.
inline constexpr const char* GetLotteryData = "Lottery/GetLotteryData";
inline constexpr const char* GetLotteryDetail = "Lottery/GetLotteryDetail";
inline constexpr const char* DrawLottery = "Lottery/DrawLottery";
}  // namespace LotteryAction

namespace NymphEventAction {
inline constexpr const char* Root = "NymphEvent";
inline constexpr const char* GetRankingList = "NymphEvent/GetRankingList";
// The constant says Ranking, the path says "Rank", as SabbathAction does in both.
inline constexpr const char* GetRankingRewardList = "NymphEvent/GetRankRewardList";
}  // namespace NymphEventAction

namespace RuneEventAction {
inline constexpr const char* Root = "RuneEvent";
// Query and action again: this one asks for the information, GenerateRune carries it out.
inline constexpr const char* GetRuneGenerateInfo = "RuneEvent/GetRuneGenerateInfo";
inline constexpr const char* GenerateRune = "RuneEvent/GenerateRune";
}  // namespace RuneEventAction

namespace TowerEventAction {
// The controller is plain "Tower", without the Event of the group's name.
inline constexpr const char* Root = "Tower";
inline constexpr const char* GetCaptureInfo = "Tower/GetCaptureInfo";
inline constexpr const char* GetFirstRewardList = "Tower/GetFirstRewardList";
inline constexpr const char* ChangeDifficultyKind = "Tower/ChangeDifficultyKind";
}  // namespace TowerEventAction

namespace BoxGachaEventAction {
inline constexpr const char* Root = "BoxGachaEvent";
inline constexpr const char* GetBossBattleList = "BoxGachaEvent/GetBossBattleList";
// GetGachaDetail and ExecuteGacha have namesakes in GachaAction; a draw of this event has to go to
// "BoxGachaEvent".
inline constexpr const char* GetGachaDetail = "BoxGachaEvent/GetGachaDetail";
inline constexpr const char* ExecuteGacha = "BoxGachaEvent/ExecuteGacha";
inline constexpr const char* ResetGacha = "BoxGachaEvent/ResetGacha";
// Normal quests and boss battles come as two lists.
inline constexpr const char* GetNormalQuestList = "BoxGachaEvent/GetNormalQuestList";
}  // namespace BoxGachaEventAction

namespace CharacterSelectionAction {
inline constexpr const char* Root = "CharacterSelection";
inline constexpr const char* GetData = "CharacterSelection/GetData";
// The third SetCharacter beside those of HomeAction and RoomAction.
inline constexpr const char* SetCharacter = "CharacterSelection/SetCharacter";
inline constexpr const char* GetEpisode = "CharacterSelection/GetEpisode";
}  // namespace CharacterSelectionAction

namespace MobileLoginAction {
// The bare controller name is the login itself; GetLoginLimit is an action below it.
inline constexpr const char* Login = "Login";
inline constexpr const char* GetLoginLimit = "Login/GetLoginLimit";
}  // namespace MobileLoginAction

namespace CoordinationAction {
inline constexpr const char* Root = "Coordination";
// SocialConnectAction has a Register and a Submit as well, so the group has to be named with the
// constant.
inline constexpr const char* Register = "Coordination/Register";
inline constexpr const char* Execute = "Coordination/Execute";
inline constexpr const char* Verify = "Coordination/Verify";
inline constexpr const char* Submit = "Coordination/Submit";
}  // namespace CoordinationAction

namespace PlatformPaymentAction {
// A controller apart from "Payment/", and the whole path at once.
inline constexpr const char* Payment = "PlatformPayment";
}  // namespace PlatformPaymentAction

namespace OtherAction {
// A Root alone, as in ServerEnvironmentAction below.
inline constexpr const char* Root = "Other";
}  // namespace OtherAction

namespace ServerEnvironmentAction {
inline constexpr const char* Root = "ServerEnvironment";
}  // namespace ServerEnvironmentAction

namespace DirectMessage {
inline constexpr const char* Root = "DirectMessage";
inline constexpr const char* Get = "DirectMessage/Get";
// Fetching and marking as read are two requests, as the separate Get and Read show.
inline constexpr const char* Read = "DirectMessage/Read";
}  // namespace DirectMessage

namespace SocialConnectAction {
inline constexpr const char* Root = "SocialConnect";
inline constexpr const char* Register = "SocialConnect/Register";
// Written with a capital R in the middle, in the path too; CardAction::UnequipRune is not, so copy
// the spelling.
inline constexpr const char* UnRegister = "SocialConnect/UnRegister";
inline constexpr const char* Confirm = "SocialConnect/Confirm";
inline constexpr const char* Submit = "SocialConnect/Submit";
}  // namespace SocialConnectAction

namespace ReviewGuidanceAction {
inline constexpr const char* Root = "ReviewGuidance";
inline constexpr const char* Answer = "ReviewGuidance/Answer";
}  // namespace ReviewGuidanceAction

namespace InviteCampaignAction {
inline constexpr const char* Root = "InviteCampaign";
inline constexpr const char* GetInviteCampaignDetail = "InviteCampaign/GetInviteCampaignDetail";
}  // namespace InviteCampaignAction

namespace SubContents {
inline constexpr const char* Root = "SubContents";
inline constexpr const char* GetSubContentsUnreadCount = "SubContents/GetSubContentsUnreadCount";
// Goes with the unread count above: one asks for the number, the other tells what has been read.
inline constexpr const char* ReadSubContents = "SubContents/ReadSubContents";
}  // namespace SubContents

namespace Header {
// Accept and ContentType are names of HTTP headers, ApplicationJson is a value for either. Header
// names are compared without regard to case, so "Content-type" serves as well as "Content-Type".
inline constexpr const char* Accept = "Accept";
inline constexpr const char* ApplicationJson = "application/json";
inline constexpr const char* ContentType = "Content-type";
inline constexpr const char* SessionId = "lumiveil-sessid";  // an answer's value replaces the stored one
}  // namespace Header

namespace Error {
inline constexpr const char* ServerError = "Server Error";  // what a caller reads after a failed transport
}  // namespace Error

// Development servers.
namespace IpEndPoint {
// The literal is a setting's name and not an address; no address stands in this header. Each name
// repeats the namespace and the constant, so a renamed entry has to be renamed in both places and
// in the settings.
inline constexpr ConfiguredText Sb04{"IpEndPoint.Sb04"};
inline constexpr ConfiguredText Sb05{"IpEndPoint.Sb05"};
inline constexpr ConfiguredText Sb06{"IpEndPoint.Sb06"};
inline constexpr ConfiguredText Sb07{"IpEndPoint.Sb07"};
inline constexpr ConfiguredText Sb08{"IpEndPoint.Sb08"};
inline constexpr ConfiguredText Sb09{"IpEndPoint.Sb09"};
inline constexpr ConfiguredText Sb10{"IpEndPoint.Sb10"};
inline constexpr ConfiguredText Sb11{"IpEndPoint.Sb11"};
inline constexpr ConfiguredText Sb12{"IpEndPoint.Sb12"};
inline constexpr ConfiguredText Local{"IpEndPoint.Local"};
inline constexpr ConfiguredText Mock01{"IpEndPoint.Mock01"};
inline constexpr ConfiguredText Mock02{"IpEndPoint.Mock02"};
inline constexpr ConfiguredText Mock03{"IpEndPoint.Mock03"};
inline constexpr ConfiguredText Mock04{"IpEndPoint.Mock04"};
inline constexpr ConfiguredText Mock05{"IpEndPoint.Mock05"};
inline constexpr ConfiguredText Mock06{"IpEndPoint.Mock06"};
inline constexpr ConfiguredText Mock07{"IpEndPoint.Mock07"};
inline constexpr ConfiguredText Mock08{"IpEndPoint.Mock08"};
}  // namespace IpEndPoint

// What the page of the browser build hands to the game.
namespace UrlKey {
// Keys and not addresses: the values come from outside. Their spelling has to match the page's
// letter by letter.
inline constexpr const char* ServerUrl = "serverUrl";
inline constexpr const char* VexaApiUrl = "vexaApiUrl";
inline constexpr const char* BuildUrl = "buildUrl";
inline constexpr const char* WebStaticUrl = "webStaticUrl";
inline constexpr const char* DelvoApiUrl = "delvoApiUrl";
inline constexpr const char* PlatformApiUrl = "platformApiUrl";
// Another name than Header::SessionId, which is "lumiveil-sessid"; the key of the page and the
// header of the request must not be exchanged.
inline constexpr const char* SessionId = "sessid";
inline constexpr const char* UserId = "userId";
}  // namespace UrlKey

// The portal's browser bridge. A call passes JavaScriptId, the action, the request as JSON and
// JavaScriptCallBackObjectName, in this order.
namespace Vexa {

// Begins with a slash, unlike the controller paths above, so in a URL it counts from the root of
// the site.
inline constexpr const char* JavaScriptPath = "/js/vexaApiBridge.js";
inline constexpr const char* JavaScriptId = "vexa_api_bridge";
inline constexpr const char* JavaScriptCallBackObjectName = "VexaApiManager";

namespace Action::Inspection {
// Bridge actions are written with a dot and a small first letter, not with a slash as server paths
// are.
inline constexpr const char* Create = "inspection.Create";
inline constexpr const char* Fetch = "inspection.Fetch";
}  // namespace Action::Inspection

namespace Action::Payment {
inline constexpr const char* ExecutePayment = "payment.ExecutePayment";
}  // namespace Action::Payment

namespace PaymentResponseCode {
// Small letters: a comparison that heeds case would not accept "OK".
inline constexpr const char* Ok = "ok";
}  // namespace PaymentResponseCode

}  // namespace Vexa

}  // namespace Api

namespace Battle::Const::Uri {

namespace QuestBattle {
// The constants here carry an Api in front that is not part of the path.
inline constexpr const char* ApiGetBattleData = "QuestBattle/GetBattleData";
inline constexpr const char* ApiExecuteSkill = "QuestBattle/ExecuteSkill";
// Asking about a retry and carrying it out, with ApiRetry, are two requests.
inline constexpr const char* ApiGetConfirmRetry = "QuestBattle/GetConfirmRetry";
inline constexpr const char* ApiRetire = "QuestBattle/Retire";
inline constexpr const char* ApiRetry = "QuestBattle/Retry";
inline constexpr const char* ApiUpdateClearTime = "QuestSelector/UpdateClearTime";  // of another controller
}  // namespace QuestBattle

namespace SabbathBattle {
// The last part equals that of QuestBattle, and so do those of ApiExecuteSkill and ApiRetire; the
// controller decides which battle is meant.
inline constexpr const char* ApiGetBattleData = "SabbathBattle/GetBattleData";
inline constexpr const char* ApiExecuteSkill = "SabbathBattle/ExecuteSkill";
inline constexpr const char* ApiRetire = "SabbathBattle/Retire";
// Found in this group alone, as the retry paths are in QuestBattle alone.
inline constexpr const char* ApiDraw = "SabbathBattle/Draw";
}  // namespace SabbathBattle

}  // namespace Battle::Const::Uri

}  // namespace Define
