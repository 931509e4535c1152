/*
 * Declares the single record into which an answer is read, whatever the action was. It is a flat
 * set of Rec handles, each named exactly like its record, so a key in the JSON leads straight to
 * its member. A handle starts absent, and reading through it then yields a default record, so
 * callers ask Has() to learn what the server sent. The handles need just the forward declarations,
 * so code that looks inside a record includes that record's own header. Records are named twice,
 * as a member and in FIELDS, and the two lists must stay in step.
 */
#pragma once
#include "engine/reflect/Fields.h"
#include "game/net/records/fwd.h"

namespace CorvaneServer {

// The envelope of every answer: the server fills ErrorResponse, CommonResponse and the record of the action. Records
// that occur only inside others have a member too, which stays absent.
struct Response {
  // The type carries its namespace because the member takes the same name. After this declaration,
  // plain BattleDrawResponse inside the struct means the member, and C++ does not allow a name to
  // change its meaning within a class. The members below are qualified for the same reason, so a
  // new one has to be written in this form too.
  Rec<CorvaneServer::BattleDrawResponse> BattleDrawResponse;
  Rec<CorvaneServer::BattleEffectLogGroupResponse> BattleEffectLogGroupResponse;
  // This name is the beginning of no other key by accident: the Group and Text variants next to it
  // are separate records with separate handles. Keys are matched as whole names, so the three do
  // not get in each other's way, but code that picks the wrong one still compiles.
  Rec<CorvaneServer::BattleEffectLogResponse> BattleEffectLogResponse;
  Rec<CorvaneServer::BattleEffectLogTextResponse> BattleEffectLogTextResponse;
  Rec<CorvaneServer::BattleExecuteSkillResponse> BattleExecuteSkillResponse;
  // The member name is the key in the JSON, just as CommonResponse is written as
  // "CommonResponse":{...}. Renaming this member alone would make it wait for another key, and the
  // naming test would fail because the record's own name no longer matches. Record and member are
  // renamed together, and only if the server's key changes as well.
  Rec<CorvaneServer::BattleGetBattleDataResponse> BattleGetBattleDataResponse;
  Rec<CorvaneServer::BattleKizunaLvUpResponse> BattleKizunaLvUpResponse;
  // Several names end in BattleResultResponse, among them those starting with BoxGachaEvent,
  // NymphEvent, Quest, Sabbath, SoloRaid and TeamRaid. They are unrelated types with a handle
  // each. Code that finishes a battle has to ask the handle that belongs to the action it sent,
  // since the others are absent and would read as a battle with default values.
  Rec<CorvaneServer::BattleResultResponse> BattleResultResponse;
  Rec<CorvaneServer::BattleRetireResponse> BattleRetireResponse;
  Rec<CorvaneServer::BattleSkillLogResponse> BattleSkillLogResponse;
  Rec<CorvaneServer::BattleSkillMasterResponse> BattleSkillMasterResponse;
  Rec<CorvaneServer::BattleStageMasterResponse> BattleStageMasterResponse;
  Rec<CorvaneServer::BattleStatusEffectResponse> BattleStatusEffectResponse;
  Rec<CorvaneServer::BattleTurnLogResponse> BattleTurnLogResponse;
  Rec<CorvaneServer::BattleTurnStepLogResponse> BattleTurnStepLogResponse;
  Rec<CorvaneServer::BattleUnitMasterResponse> BattleUnitMasterResponse;
  // A unit has four names here: this one, the Master one, the Skill one and the SkillState one.
  // They are distinct types, so a handle of one cannot be assigned to another, and the compiler
  // catches such a mix-up as long as the type is written out and not deduced with auto.
  Rec<CorvaneServer::BattleUnitResponse> BattleUnitResponse;
  Rec<CorvaneServer::BattleUnitSkillResponse> BattleUnitSkillResponse;
  Rec<CorvaneServer::BattleUnitSkillStateResponse> BattleUnitSkillStateResponse;
  Rec<CorvaneServer::BattleUserLvUpResponse> BattleUserLvUpResponse;
  Rec<CorvaneServer::BattleWaveMasterResponse> BattleWaveMasterResponse;
  Rec<CorvaneServer::BirthdayGetBirthdaySkitResponse> BirthdayGetBirthdaySkitResponse;
  Rec<CorvaneServer::BoosterItemResponse> BoosterItemResponse;
  Rec<CorvaneServer::BoxGachaEventBattleResultResponse> BoxGachaEventBattleResultResponse;
  Rec<CorvaneServer::BoxGachaEventCharacterEventResponse> BoxGachaEventCharacterEventResponse;
  Rec<CorvaneServer::BoxGachaEventExecuteGachaResponse> BoxGachaEventExecuteGachaResponse;
  Rec<CorvaneServer::BoxGachaEventGetBossBattleListResponse> BoxGachaEventGetBossBattleListResponse;
  // Differs from GachaGetGachaDetailResponse by its prefix, as BoxGachaEventExecuteGachaResponse
  // does from GachaExecuteGachaResponse. The prefix is part of the key, so an answer for one is
  // not found under the other.
  Rec<CorvaneServer::BoxGachaEventGetGachaDetailResponse> BoxGachaEventGetGachaDetailResponse;
  Rec<CorvaneServer::BoxGachaEventGetNormalQuestListResponse> BoxGachaEventGetNormalQuestListResponse;
  Rec<CorvaneServer::BoxGachaEventItemResponse> BoxGachaEventItemResponse;
  Rec<CorvaneServer::BoxGachaEventLineupResponse> BoxGachaEventLineupResponse;
  Rec<CorvaneServer::BoxGachaEventStageResponse> BoxGachaEventStageResponse;
  Rec<CorvaneServer::BoxGachaEventTopResponse> BoxGachaEventTopResponse;
  Rec<CorvaneServer::CardArousalCountInfoResponse> CardArousalCountInfoResponse;
  Rec<CorvaneServer::CardArousalItemResponse> CardArousalItemResponse;
  Rec<CorvaneServer::CardArousalResponse> CardArousalResponse;
  Rec<CorvaneServer::CardCatalogResponse> CardCatalogResponse;
  Rec<CorvaneServer::CardConfirmResetResponse> CardConfirmResetResponse;
  Rec<CorvaneServer::CardEnhanceItemResponse> CardEnhanceItemResponse;
  Rec<CorvaneServer::CardEnhanceResponse> CardEnhanceResponse;
  Rec<CorvaneServer::CardExchangeItemResponse> CardExchangeItemResponse;
  Rec<CorvaneServer::CardGetArousalInfoResponse> CardGetArousalInfoResponse;
  // This and the ByUserCardId variant are two answers with two keys, and the Rune group has the
  // same pair. Code that serves both ways of asking for a card has to look at both handles, using
  // Has() to find the one that was filled.
  Rec<CorvaneServer::CardGetCardByMoukoResponse> CardGetCardByMoukoResponse;
  Rec<CorvaneServer::CardGetCardByUserCardIdResponse> CardGetCardByUserCardIdResponse;
  Rec<CorvaneServer::CardGetCatalogResponse> CardGetCatalogResponse;
  Rec<CorvaneServer::CardGetEnhanceInfoResponse> CardGetEnhanceInfoResponse;
  Rec<CorvaneServer::CardGetExchangeInfoResponse> CardGetExchangeInfoResponse;
  Rec<CorvaneServer::CardGetMaxAmountExtendInfoResponse> CardGetMaxAmountExtendInfoResponse;
  Rec<CorvaneServer::CardGetResetCardListResponse> CardGetResetCardListResponse;
  Rec<CorvaneServer::CardGetSkillEnhanceInfoResponse> CardGetSkillEnhanceInfoResponse;
  Rec<CorvaneServer::CardGetUserCardListResponse> CardGetUserCardListResponse;
  Rec<CorvaneServer::CardResetCardResponse> CardResetCardResponse;
  Rec<CorvaneServer::CardSkillEnhanceItemResponse> CardSkillEnhanceItemResponse;
  Rec<CorvaneServer::CardSkillEnhanceResponse> CardSkillEnhanceResponse;
  Rec<CorvaneServer::CardSpecialEffectCardDetailResponse> CardSpecialEffectCardDetailResponse;
  // Also the element type of SpecialEffectCardList in
  // QuestSelectorGetSpecialEffectCardListResponse. The cards of that answer are read from the
  // list, not from this handle.
  Rec<CorvaneServer::CardSpecialEffectCardResponse> CardSpecialEffectCardResponse;
  Rec<CorvaneServer::CardSpecialEffectResponse> CardSpecialEffectResponse;
  // Used as FavoriteCard in UserProfileResponse. It is a separate type from CardUserCardResponse,
  // so code written for one of the two card records cannot take a handle of the other.
  Rec<CorvaneServer::CardUserCardNoDetailResponse> CardUserCardNoDetailResponse;
  // Appears as Card in the units of recommended decks and in the units of the solo raid ranking.
  // Both of those records put a HasCard flag next to it, which is lost if just the card is passed
  // on.
  Rec<CorvaneServer::CardUserCardResponse> CardUserCardResponse;
  // Names starting with CardContainer follow the whole Card group, although C comes before U. In
  // the same way LoginBonus follows Login, RuneCraft and RuneEvent follow Rune, and TeamRaid
  // follows Team. A new member goes into its group here and at the same place in FIELDS, which
  // lets the two lists be compared side by side.
  Rec<CorvaneServer::CardContainerGetListResponse> CardContainerGetListResponse;
  Rec<CorvaneServer::CardContainerGetMaxAmountExtendInfoResponse> CardContainerGetMaxAmountExtendInfoResponse;
  Rec<CorvaneServer::CardContainerPullResponse> CardContainerPullResponse;
  Rec<CorvaneServer::CardContainerPushResponse> CardContainerPushResponse;
  Rec<CorvaneServer::CharacterGetKizunaRewardAllCharacterListResponse> CharacterGetKizunaRewardAllCharacterListResponse;
  Rec<CorvaneServer::CharacterGetKizunaRewardListResponse> CharacterGetKizunaRewardListResponse;
  Rec<CorvaneServer::CharacterGetProfileListResponse> CharacterGetProfileListResponse;
  // Lacks the Get of CharacterGetKizunaRewardAllCharacterListResponse and is otherwise the same
  // name. Since both are valid members, leaving out the three letters gives no compile error, just
  // a handle that may well be absent.
  Rec<CorvaneServer::CharacterKizunaRewardAllCharacterListResponse> CharacterKizunaRewardAllCharacterListResponse;
  Rec<CorvaneServer::CharacterKizunaRewardListResponse> CharacterKizunaRewardListResponse;
  Rec<CorvaneServer::CharacterProfileResponse> CharacterProfileResponse;
  Rec<CorvaneServer::CharacterSelectionGetDataResponse> CharacterSelectionGetDataResponse;
  Rec<CorvaneServer::CharacterSelectionGetEpisodeResponse> CharacterSelectionGetEpisodeResponse;
  Rec<CorvaneServer::ChatGetMessageListResponse> ChatGetMessageListResponse;
  Rec<CorvaneServer::ChatGetStampListResponse> ChatGetStampListResponse;
  Rec<CorvaneServer::ChatGetUnreadCountResponse> ChatGetUnreadCountResponse;
  Rec<CorvaneServer::ChatMessageClickActionResponse> ChatMessageClickActionResponse;
  Rec<CorvaneServer::ChatMessageResponse> ChatMessageResponse;
  Rec<CorvaneServer::ChatStampCategoryListResponse> ChatStampCategoryListResponse;
  Rec<CorvaneServer::ChatStampResponse> ChatStampResponse;
  // Mostly met inside other records: CommonIconButtonResponse has a member of this same name, and
  // QuestSelectorQuestInformationResponse holds one as Button. Its StateKind is written as a
  // number, with Locked being 20, and its empty texts are written as well.
  Rec<CorvaneServer::CommonButtonResponse> CommonButtonResponse;
  Rec<CorvaneServer::CommonCharacterActionResponse> CommonCharacterActionResponse;
  Rec<CorvaneServer::CommonEpisodePopupResponse> CommonEpisodePopupResponse;
  Rec<CorvaneServer::CommonEpisodeReleaseResponse> CommonEpisodeReleaseResponse;
  Rec<CorvaneServer::CommonEpisodeResponse> CommonEpisodeResponse;
  Rec<CorvaneServer::CommonHeaderArenaPResponse> CommonHeaderArenaPResponse;
  Rec<CorvaneServer::CommonHeaderBellResponse> CommonHeaderBellResponse;
  Rec<CorvaneServer::CommonHeaderBoosterListResponse> CommonHeaderBoosterListResponse;
  Rec<CorvaneServer::CommonHeaderBoosterResponse> CommonHeaderBoosterResponse;
  Rec<CorvaneServer::CommonHeaderCharacterMedalResponse> CommonHeaderCharacterMedalResponse;
  Rec<CorvaneServer::CommonHeaderEpisodeResponse> CommonHeaderEpisodeResponse;
  Rec<CorvaneServer::CommonHeaderEventShopCurrencyResponse> CommonHeaderEventShopCurrencyResponse;
  Rec<CorvaneServer::CommonHeaderJewelResponse> CommonHeaderJewelResponse;
  Rec<CorvaneServer::CommonHeaderQuestEventItemListResponse> CommonHeaderQuestEventItemListResponse;
  Rec<CorvaneServer::CommonHeaderResponse> CommonHeaderResponse;
  Rec<CorvaneServer::CommonHeaderStaminaResponse> CommonHeaderStaminaResponse;
  Rec<CorvaneServer::CommonHeaderTeamPResponse> CommonHeaderTeamPResponse;
  Rec<CorvaneServer::CommonHeaderTeamRaidResponse> CommonHeaderTeamRaidResponse;
  // One word longer than CommonHeaderUserCardCountResponse below. The two counts are separate
  // records, so code that shows both needs both handles and must not fill one from the other.
  Rec<CorvaneServer::CommonHeaderUserCardContainerCountResponse> CommonHeaderUserCardContainerCountResponse;
  Rec<CorvaneServer::CommonHeaderUserCardCountResponse> CommonHeaderUserCardCountResponse;
  Rec<CorvaneServer::CommonHeaderUserResponse> CommonHeaderUserResponse;
  Rec<CorvaneServer::CommonHeaderUserRuneCountResponse> CommonHeaderUserRuneCountResponse;
  // Carries its button as a nested record and adds IconAssetName and EndDateTime beside it. The
  // state of such a button is read as CommonIconButtonResponse->CommonButtonResponse->StateKind,
  // not through the CommonButtonResponse handle of this envelope.
  Rec<CorvaneServer::CommonIconButtonResponse> CommonIconButtonResponse;
  // Shared by many answers as the form of a reward: chapter rewards, first clear rewards of a
  // stage, weekday stage rewards and the damage and bonus rewards of a solo raid all use it. A
  // change to its fields therefore reaches all of these, while this handle itself plays no part in
  // them.
  Rec<CorvaneServer::CommonItemResponse> CommonItemResponse;
  Rec<CorvaneServer::CommonLvResponse> CommonLvResponse;
  Rec<CorvaneServer::CommonMissionProgressResponse> CommonMissionProgressResponse;
  Rec<CorvaneServer::CommonPaymentGoogleRepaymentCollectResponse> CommonPaymentGoogleRepaymentCollectResponse;
  // Comes alongside the record of the action and not in place of it. Leaving out works for whole
  // records: once this one exists, its empty lists, empty texts and false flags are written too.
  // With just ServerTime set, the text still has MissionProgressList and UnlockedContentsList as
  // [] and the two flags as false.
  Rec<CorvaneServer::CommonResponse> CommonResponse;
  Rec<CorvaneServer::CommonSkitResponse> CommonSkitResponse;
  Rec<CorvaneServer::CommonUnlockedContentsResponse> CommonUnlockedContentsResponse;
  Rec<CorvaneServer::CommonVoiceResponse> CommonVoiceResponse;
  Rec<CorvaneServer::CoordinationVerifyResponse> CoordinationVerifyResponse;
  Rec<CorvaneServer::DeckGetDeckListResponse> DeckGetDeckListResponse;
  Rec<CorvaneServer::DeckGetRecommendedDeckResponse> DeckGetRecommendedDeckResponse;
  Rec<CorvaneServer::DeckResponse> DeckResponse;
  Rec<CorvaneServer::DeckUnitCardResponse> DeckUnitCardResponse;
  // The type of LendUnit in QuestSelectorChooseLendUnitResponse. After choosing a lent unit, the
  // unit is read from there.
  Rec<CorvaneServer::DeckUnitResponse> DeckUnitResponse;
  Rec<CorvaneServer::DirectMessageGetResponse> DirectMessageGetResponse;
  Rec<CorvaneServer::DirectMessageResponse> DirectMessageResponse;
  Rec<CorvaneServer::EpisodeBannerResponse> EpisodeBannerResponse;
  Rec<CorvaneServer::EpisodeBulkReadEpisodeResponse> EpisodeBulkReadEpisodeResponse;
  Rec<CorvaneServer::EpisodeCardResponse> EpisodeCardResponse;
  Rec<CorvaneServer::EpisodeCategoryKindResponse> EpisodeCategoryKindResponse;
  Rec<CorvaneServer::EpisodeChapterResponse> EpisodeChapterResponse;
  Rec<CorvaneServer::EpisodeCharacterResponse> EpisodeCharacterResponse;
  // The doubled word belongs to the record's name and has to stay. The naming test compares
  // "CorvaneServer::" plus the member name with the name of the record, letter by letter, so a
  // shortened EpisodeResponse would fail it. RoomRoomActionResponse and TeamTeamSearchResponse are
  // cases of the same kind.
  Rec<CorvaneServer::EpisodeEpisodeResponse> EpisodeEpisodeResponse;
  Rec<CorvaneServer::EpisodeGetBannerListResponse> EpisodeGetBannerListResponse;
  Rec<CorvaneServer::EpisodeGetCardListResponse> EpisodeGetCardListResponse;
  Rec<CorvaneServer::EpisodeGetCategoryKindListResponse> EpisodeGetCategoryKindListResponse;
  Rec<CorvaneServer::EpisodeGetChapterListResponse> EpisodeGetChapterListResponse;
  Rec<CorvaneServer::EpisodeGetCharacterListResponse> EpisodeGetCharacterListResponse;
  Rec<CorvaneServer::EpisodeGetEpisodeListResponse> EpisodeGetEpisodeListResponse;
  Rec<CorvaneServer::EpisodeReadEpisodeResponse> EpisodeReadEpisodeResponse;
  // CommonEpisodeReleaseResponse ends in this very name but is another record. A search for the
  // text finds both, so a rename has to go by the full member name.
  Rec<CorvaneServer::EpisodeReleaseResponse> EpisodeReleaseResponse;
  // Can stand beside CommonResponse in one answer, as when a term has ended: ErrorCode is then
  // written as 10004 together with a Message for the player. Has() is the question to ask first.
  // Without it, ErrorCode of an absent record is just the default value and says nothing about
  // what happened.
  Rec<CorvaneServer::ErrorResponse> ErrorResponse;
  Rec<CorvaneServer::GachaBannerResponse> GachaBannerResponse;
  Rec<CorvaneServer::GachaButtonResponse> GachaButtonResponse;
  Rec<CorvaneServer::GachaExecuteGachaResponse> GachaExecuteGachaResponse;
  Rec<CorvaneServer::GachaGetGachaBannerListResponse> GachaGetGachaBannerListResponse;
  Rec<CorvaneServer::GachaGetGachaDescriptionHtmlResponse> GachaGetGachaDescriptionHtmlResponse;
  // Leads over GahcaShopResponse and GachaShopButtonResponse to ShopId. The whole chain can be
  // read without a check at each step, because an absent record at any step gives a default one.
  // An empty ShopId at the end therefore does not tell which step was missing; Has() on the
  // handles does.
  Rec<CorvaneServer::GachaGetGachaDetailResponse> GachaGetGachaDetailResponse;
  Rec<CorvaneServer::GachaGetGachaOddsResponse> GachaGetGachaOddsResponse;
  Rec<CorvaneServer::GachaOddsDetailItemResponse> GachaOddsDetailItemResponse;
  Rec<CorvaneServer::GachaOddsDetailResponse> GachaOddsDetailResponse;
  Rec<CorvaneServer::GachaOddsOverallItemResponse> GachaOddsOverallItemResponse;
  Rec<CorvaneServer::GachaOddsResponse> GachaOddsResponse;
  Rec<CorvaneServer::GachaOwnItemExtResponse> GachaOwnItemExtResponse;
  Rec<CorvaneServer::GachaOwnItemResponse> GachaOwnItemResponse;
  Rec<CorvaneServer::GachaPickUpCharacterItemResponse> GachaPickUpCharacterItemResponse;
  Rec<CorvaneServer::GachaPickUpCharacterResponse> GachaPickUpCharacterResponse;
  Rec<CorvaneServer::GachaPickUpCharacterSkillResponse> GachaPickUpCharacterSkillResponse;
  Rec<CorvaneServer::GachaResultCardItemResponse> GachaResultCardItemResponse;
  Rec<CorvaneServer::GachaResultItemResponse> GachaResultItemResponse;
  // In the gacha detail this record hangs below the shop record, two steps from
  // GachaGetGachaDetailResponse. Code that wants the button of a displayed gacha takes that path
  // and leaves this handle alone.
  Rec<CorvaneServer::GachaShopButtonResponse> GachaShopButtonResponse;
  Rec<CorvaneServer::GachaShopResponse> GachaShopResponse;
  Rec<CorvaneServer::GiftGetHistoryListResponse> GiftGetHistoryListResponse;
  Rec<CorvaneServer::GiftGetListResponse> GiftGetListResponse;
  Rec<CorvaneServer::GiftReceiveBatchResponse> GiftReceiveBatchResponse;
  Rec<CorvaneServer::GiftReceiveResponse> GiftReceiveResponse;
  Rec<CorvaneServer::GiftUserGiftResponse> GiftUserGiftResponse;
  Rec<CorvaneServer::GuideGetListResponse> GuideGetListResponse;
  Rec<CorvaneServer::GuideResponse> GuideResponse;
  Rec<CorvaneServer::GvgStatusResponse> GvgStatusResponse;
  Rec<CorvaneServer::HelpCategoryResponse> HelpCategoryResponse;
  Rec<CorvaneServer::HelpGetCategoryListResponse> HelpGetCategoryListResponse;
  Rec<CorvaneServer::HelpGetItemListResponse> HelpGetItemListResponse;
  Rec<CorvaneServer::HelpGetUserPolicyResponse> HelpGetUserPolicyResponse;
  Rec<CorvaneServer::HelpItemResponse> HelpItemResponse;
  Rec<CorvaneServer::HomeBannerResponse> HomeBannerResponse;
  Rec<CorvaneServer::HomeButtonsResponse> HomeButtonsResponse;
  Rec<CorvaneServer::HomeGetActionResponse> HomeGetActionResponse;
  Rec<CorvaneServer::HomeResponse> HomeResponse;
  Rec<CorvaneServer::HomeSceneActionResponse> HomeSceneActionResponse;
  Rec<CorvaneServer::HomeSceneCharacterResponse> HomeSceneCharacterResponse;
  Rec<CorvaneServer::HomeSceneResponse> HomeSceneResponse;
  Rec<CorvaneServer::InformationGetInformationDescriptionByIdResponse> InformationGetInformationDescriptionByIdResponse;
  Rec<CorvaneServer::InformationGetInformationListResponse> InformationGetInformationListResponse;
  // A shorter name than the two InformationGet answers above it. As with the other groups, the
  // word Get in a name is part of the key and does not mean that the shorter one is an
  // abbreviation of it.
  Rec<CorvaneServer::InformationResponse> InformationResponse;
  Rec<CorvaneServer::InviteCampaignDetailResponse> InviteCampaignDetailResponse;
  Rec<CorvaneServer::InviteCampaignRewardItemResponse> InviteCampaignRewardItemResponse;
  Rec<CorvaneServer::ItemGetJewelDetailResponse> ItemGetJewelDetailResponse;
  Rec<CorvaneServer::ItemGetUserItemInventoryResponse> ItemGetUserItemInventoryResponse;
  Rec<CorvaneServer::ItemGetUserItemListResponse> ItemGetUserItemListResponse;
  Rec<CorvaneServer::ItemJewelDetailResponse> ItemJewelDetailResponse;
  Rec<CorvaneServer::LoadingGetTipsListResponse> LoadingGetTipsListResponse;
  Rec<CorvaneServer::LoadingTipsListResponse> LoadingTipsListResponse;
  Rec<CorvaneServer::LoadingTipsResponse> LoadingTipsResponse;
  Rec<CorvaneServer::LoginAccountLockedInformationResponse> LoginAccountLockedInformationResponse;
  Rec<CorvaneServer::LoginGetLoginLimitResponse> LoginGetLoginLimitResponse;
  Rec<CorvaneServer::LoginMaintenanceInformationResponse> LoginMaintenanceInformationResponse;
  Rec<CorvaneServer::LoginBonusExecuteResponse> LoginBonusExecuteResponse;
  Rec<CorvaneServer::LoginBonusItemResponse> LoginBonusItemResponse;
  Rec<CorvaneServer::LoginBonusListResponse> LoginBonusListResponse;
  Rec<CorvaneServer::LotteryDetailResponse> LotteryDetailResponse;
  Rec<CorvaneServer::LotteryDrawLotteryResponse> LotteryDrawLotteryResponse;
  Rec<CorvaneServer::LotteryFirstScreenResponse> LotteryFirstScreenResponse;
  Rec<CorvaneServer::LotteryGotSpecialRewardItemResponse> LotteryGotSpecialRewardItemResponse;
  Rec<CorvaneServer::LotteryRewardItemResponse> LotteryRewardItemResponse;
  Rec<CorvaneServer::MasterGetRawAllResponse> MasterGetRawAllResponse;
  Rec<CorvaneServer::MasterGetRawResponse> MasterGetRawResponse;
  Rec<CorvaneServer::MasterRawDataResponse> MasterRawDataResponse;
  // Nested as MissionCategory in QuestSelectorChapterMissionCategoryResponse, where a ChapterId
  // stands beside it. The category is read there when it is to be matched with a chapter, since
  // that id is held by the wrapping record.
  Rec<CorvaneServer::MissionCategoryResponse> MissionCategoryResponse;
  Rec<CorvaneServer::MissionGetMissionCategoryListResponse> MissionGetMissionCategoryListResponse;
  Rec<CorvaneServer::MissionGetMissionListResponse> MissionGetMissionListResponse;
  Rec<CorvaneServer::MissionReceiveAllResponse> MissionReceiveAllResponse;
  Rec<CorvaneServer::MissionReceiveResponse> MissionReceiveResponse;
  Rec<CorvaneServer::MissionResponse> MissionResponse;
  // The members inside this record begin with small letters, such as userId and mobile, because
  // they keep the names of the portal. The name of the record and of this handle still follows the
  // rule of the envelope. Its nested parts are handles too, so mobile->application->delvoVersion
  // can be read even when a part was left out.
  Rec<CorvaneServer::MobileLoginResponse> MobileLoginResponse;
  Rec<CorvaneServer::NymphEventBattleEventTargetResponse> NymphEventBattleEventTargetResponse;
  Rec<CorvaneServer::NymphEventBattleMasterResponse> NymphEventBattleMasterResponse;
  Rec<CorvaneServer::NymphEventBattleResultResponse> NymphEventBattleResultResponse;
  // Belongs to QuestSelectorEnemyInfoResponse, where it is filled for enemies of the nymph event.
  // For a stage it is reached through StageList, then EnemyInfoList, then NymphEventEnemyInfo.
  Rec<CorvaneServer::NymphEventEnemyInfoResponse> NymphEventEnemyInfoResponse;
  Rec<CorvaneServer::NymphEventGetRankingListResponse> NymphEventGetRankingListResponse;
  Rec<CorvaneServer::NymphEventGetRankRewardListResponse> NymphEventGetRankRewardListResponse;
  Rec<CorvaneServer::NymphEventRankingResponse> NymphEventRankingResponse;
  Rec<CorvaneServer::NymphEventRankRewardResponse> NymphEventRankRewardResponse;
  Rec<CorvaneServer::NymphEventTopResponse> NymphEventTopResponse;
  Rec<CorvaneServer::NymphEventUserRankResponse> NymphEventUserRankResponse;
  Rec<CorvaneServer::OtherFirstScreenInformationResponse> OtherFirstScreenInformationResponse;
  Rec<CorvaneServer::OtherFirstScreenResponse> OtherFirstScreenResponse;
  Rec<CorvaneServer::PagerResponse> PagerResponse;
  Rec<CorvaneServer::PaymentApiResponse> PaymentApiResponse;
  Rec<CorvaneServer::PaymentCanUsePaymentResponse> PaymentCanUsePaymentResponse;
  Rec<CorvaneServer::PaymentCheckPaymentAlertResponse> PaymentCheckPaymentAlertResponse;
  Rec<CorvaneServer::PaymentHasRegisteredDayOfBirthResponse> PaymentHasRegisteredDayOfBirthResponse;
  Rec<CorvaneServer::PaymentVerifyReceiptListResponse> PaymentVerifyReceiptListResponse;
  Rec<CorvaneServer::PaymentVerifyReceiptResponse> PaymentVerifyReceiptResponse;
  Rec<CorvaneServer::QuestBattleGetConfirmRetryResponse> QuestBattleGetConfirmRetryResponse;
  // Quest battles have their own result record besides BattleResultResponse. Its name contains the
  // other one completely, so a search by part of the name returns both.
  Rec<CorvaneServer::QuestBattleResultResponse> QuestBattleResultResponse;
  Rec<CorvaneServer::QuestBattleRetryResponse> QuestBattleRetryResponse;
  Rec<CorvaneServer::QuestBattleStageMasterResponse> QuestBattleStageMasterResponse;
  // An element of ChapterMissionCategoryList in the list answer below, which is where its values
  // arrive.
  Rec<CorvaneServer::QuestSelectorChapterMissionCategoryResponse> QuestSelectorChapterMissionCategoryResponse;
  // Filled as an element of ChapterList. Which chapter to open first is not marked in the chapter
  // but given by AssignedChapterId of the list answer, so a chapter passed on alone no longer
  // shows it.
  Rec<CorvaneServer::QuestSelectorChapterResponse> QuestSelectorChapterResponse;
  // Answers a request that names the lender by TargetUserId. The answer holds the unit and not
  // that id, so the caller keeps the id for starting the stage.
  Rec<CorvaneServer::QuestSelectorChooseLendUnitResponse> QuestSelectorChooseLendUnitResponse;
  // Describes one weekday of a weekday quest, in ReleaseWeekOfDayList. The current day is given
  // elsewhere, by DayOfWeekKind in the chapter list answer.
  Rec<CorvaneServer::QuestSelectorDayOfWeekResponse> QuestSelectorDayOfWeekResponse;
  // Found two lists deep, as StageList[i]->EnemyInfoList[k] in a stage list answer, or as
  // Stage->EnemyInfoList[k] for a solo raid.
  Rec<CorvaneServer::QuestSelectorEnemyInfoResponse> QuestSelectorEnemyInfoResponse;
  Rec<CorvaneServer::QuestSelectorGetChapterListResponse> QuestSelectorGetChapterListResponse;
  // Broken over two lines just for its length; type and name follow the same pattern as the
  // others. A search for a one-line declaration of this member finds nothing.
  Rec<CorvaneServer::QuestSelectorGetChapterMissionCategoryListResponse>
      QuestSelectorGetChapterMissionCategoryListResponse;
  // Holds the single flag Exists, whose default is false. An answer that was not sent and an
  // answer of false read alike, so Has() must be true before the flag counts as the server's word.
  // SabbathGetNotFinishedResponse is a different record with its own handle.
  Rec<CorvaneServer::QuestSelectorGetNotFinishedResponse> QuestSelectorGetNotFinishedResponse;
  Rec<CorvaneServer::QuestSelectorGetQuestListResponse> QuestSelectorGetQuestListResponse;
  // Three levels lead to a card: RecommendDeckList, then RecommendUnit of a deck, then Card of a
  // unit. UnitNumber sits at the last level, so the place of a card in the deck is known from its
  // unit and not from the card.
  Rec<CorvaneServer::QuestSelectorGetRecommendDeckListResponse> QuestSelectorGetRecommendDeckListResponse;
  // A flat list of items for one chapter and difficulty. Neither is repeated in the answer, so a
  // caller that keeps several of these has to remember which request each belongs to.
  Rec<CorvaneServer::QuestSelectorGetRewardListResponse> QuestSelectorGetRewardListResponse;
  Rec<CorvaneServer::QuestSelectorGetSpecialEffectCardListResponse> QuestSelectorGetSpecialEffectCardListResponse;
  // Besides the stages it holds the current and the selectable difficulties.
  // QuestSelectorChangeDifficultyKindRequest has no response record of its own here, nor have the
  // requests that start a stage or report a clear time.
  Rec<CorvaneServer::QuestSelectorGetStageListResponse> QuestSelectorGetStageListResponse;
  Rec<CorvaneServer::QuestSelectorGetWeekdayQuestInformationListResponse>
      QuestSelectorGetWeekdayQuestInformationListResponse;
  // Occurs as BossIcon in both the chapter record and the weekday quest record, so code that draws
  // it serves both.
  Rec<CorvaneServer::QuestSelectorMonsterIconResponse> QuestSelectorMonsterIconResponse;
  // One line of the quest list. Its QuestKind is a plain number, unlike the enumeration that the
  // following chapter request expects.
  Rec<CorvaneServer::QuestSelectorQuestInformationResponse> QuestSelectorQuestInformationResponse;
  Rec<CorvaneServer::QuestSelectorRecommendDeckResponse> QuestSelectorRecommendDeckResponse;
  Rec<CorvaneServer::QuestSelectorRecommendDeckUnitResponse> QuestSelectorRecommendDeckUnitResponse;
  // Serves quests and solo raids alike: as an element of StageList and as Stage in
  // SoloRaidGetStageInfoResponse. A field added for one of them appears in the other as well, with
  // its default value if the server does not send it.
  Rec<CorvaneServer::QuestSelectorStageResponse> QuestSelectorStageResponse;
  Rec<CorvaneServer::QuestSelectorWeekdayQuestInformationResponse> QuestSelectorWeekdayQuestInformationResponse;
  // Groups rewards under a StageNumber, inside StageRewardList of a weekday quest. The stage is
  // known here by number and not by StageId.
  Rec<CorvaneServer::QuestSelectorWeekdayStageRewardResponse> QuestSelectorWeekdayStageRewardResponse;
  Rec<CorvaneServer::RoomBackground2dResponse> RoomBackground2dResponse;
  Rec<CorvaneServer::RoomResponse> RoomResponse;
  // One letter apart from RoomRoomActionsResponse below. Both names compile, and the wrong one
  // reads as an empty record without any error, so this pair deserves a second look whenever it is
  // used.
  Rec<CorvaneServer::RoomRoomActionResponse> RoomRoomActionResponse;
  Rec<CorvaneServer::RoomRoomActionsResponse> RoomRoomActionsResponse;
  Rec<CorvaneServer::RuneEffectResponse> RuneEffectResponse;
  Rec<CorvaneServer::RuneExchangeItemResponse> RuneExchangeItemResponse;
  Rec<CorvaneServer::RuneGetExchangeInfoResponse> RuneGetExchangeInfoResponse;
  Rec<CorvaneServer::RuneGetRuneByMoukoResponse> RuneGetRuneByMoukoResponse;
  Rec<CorvaneServer::RuneGetRuneByUserRuneIdResponse> RuneGetRuneByUserRuneIdResponse;
  Rec<CorvaneServer::RuneGetUserRuneListResponse> RuneGetUserRuneListResponse;
  Rec<CorvaneServer::RuneUserRuneResponse> RuneUserRuneResponse;
  Rec<CorvaneServer::RuneCraftEnhanceMainItemResponse> RuneCraftEnhanceMainItemResponse;
  Rec<CorvaneServer::RuneCraftEnhanceMainResponse> RuneCraftEnhanceMainResponse;
  Rec<CorvaneServer::RuneCraftGetEnhanceMainInfoResponse> RuneCraftGetEnhanceMainInfoResponse;
  Rec<CorvaneServer::RuneCraftGetUserItemListResponse> RuneCraftGetUserItemListResponse;
  Rec<CorvaneServer::RuneCraftItemCategoryResponse> RuneCraftItemCategoryResponse;
  Rec<CorvaneServer::RuneEventChapterResponse> RuneEventChapterResponse;
  Rec<CorvaneServer::RuneEventGenerateRuneResponse> RuneEventGenerateRuneResponse;
  Rec<CorvaneServer::RuneEventGetRuneGenerateInfoResponse> RuneEventGetRuneGenerateInfoResponse;
  Rec<CorvaneServer::RuneEventItemConsumeAmountResponse> RuneEventItemConsumeAmountResponse;
  Rec<CorvaneServer::RuneEventItemInfoResponse> RuneEventItemInfoResponse;
  Rec<CorvaneServer::RuneEventRuneFragmentItemResponse> RuneEventRuneFragmentItemResponse;
  Rec<CorvaneServer::RuneEventTopResponse> RuneEventTopResponse;
  Rec<CorvaneServer::SabbathBattleMasterResponse> SabbathBattleMasterResponse;
  Rec<CorvaneServer::SabbathBattleResultResponse> SabbathBattleResultResponse;
  Rec<CorvaneServer::SabbathBattleUserResultResponse> SabbathBattleUserResultResponse;
  Rec<CorvaneServer::SabbathConsumeMoukoResponse> SabbathConsumeMoukoResponse;
  Rec<CorvaneServer::SabbathDefenseDeckResponse> SabbathDefenseDeckResponse;
  Rec<CorvaneServer::SabbathDefenseUnitResponse> SabbathDefenseUnitResponse;
  Rec<CorvaneServer::SabbathGetDemoBattleDataResponse> SabbathGetDemoBattleDataResponse;
  // Has the same ending as the quest selector's answer about an unfinished battle, but the two are
  // separate handles. Checking for unfinished battles of both types takes two questions.
  Rec<CorvaneServer::SabbathGetNotFinishedResponse> SabbathGetNotFinishedResponse;
  Rec<CorvaneServer::SabbathGetOpponentListResponse> SabbathGetOpponentListResponse;
  Rec<CorvaneServer::SabbathGetRankRewardListResponse> SabbathGetRankRewardListResponse;
  Rec<CorvaneServer::SabbathGetSabbathHistoryResponse> SabbathGetSabbathHistoryResponse;
  Rec<CorvaneServer::SabbathGetSabbathRankingListResponse> SabbathGetSabbathRankingListResponse;
  Rec<CorvaneServer::SabbathGetUpdateOpponentListInfoResponse> SabbathGetUpdateOpponentListInfoResponse;
  Rec<CorvaneServer::SabbathPastRecordResponse> SabbathPastRecordResponse;
  Rec<CorvaneServer::SabbathRankingResponse> SabbathRankingResponse;
  // Used in a profile both directly, as SabbathRank, and within the rank record as CurrentRank,
  // MaxRank and the elements of PreviousRankList. These are separate members filled from separate
  // keys, and nothing here keeps SabbathRank and CurrentRank equal.
  Rec<CorvaneServer::SabbathRankResponse> SabbathRankResponse;
  Rec<CorvaneServer::SabbathRankRewardResponse> SabbathRankRewardResponse;
  Rec<CorvaneServer::SabbathRecordResponse> SabbathRecordResponse;
  Rec<CorvaneServer::SabbathShopInfoResponse> SabbathShopInfoResponse;
  Rec<CorvaneServer::SabbathTopResponse> SabbathTopResponse;
  Rec<CorvaneServer::SabbathUpdateKindResponse> SabbathUpdateKindResponse;
  Rec<CorvaneServer::SabbathUserResponse> SabbathUserResponse;
  Rec<CorvaneServer::SabbathVictoryRewardResponse> SabbathVictoryRewardResponse;
  Rec<CorvaneServer::SabbathWeeklyRewardResponse> SabbathWeeklyRewardResponse;
  Rec<CorvaneServer::SabbathWinCountBonusParameterResponse> SabbathWinCountBonusParameterResponse;
  // The word Campaign stands twice in the record's name, and so it does here. Dropping one would
  // break the match between key and member.
  Rec<CorvaneServer::SerialCodeCampaignCampaignResponse> SerialCodeCampaignCampaignResponse;
  Rec<CorvaneServer::SerialCodeCampaignEntryResponse> SerialCodeCampaignEntryResponse;
  Rec<CorvaneServer::ServerEnvironmentResponse> ServerEnvironmentResponse;
  Rec<CorvaneServer::SettingResponse> SettingResponse;
  Rec<CorvaneServer::ShopBellShopInfoResponse> ShopBellShopInfoResponse;
  Rec<CorvaneServer::ShopConsumeMoukoListItemResponse> ShopConsumeMoukoListItemResponse;
  Rec<CorvaneServer::ShopFirstScreenInformationResponse> ShopFirstScreenInformationResponse;
  Rec<CorvaneServer::ShopFirstScreenResponse> ShopFirstScreenResponse;
  Rec<CorvaneServer::ShopGetShopGoodsListResponse> ShopGetShopGoodsListResponse;
  Rec<CorvaneServer::ShopGoodsResponse> ShopGoodsResponse;
  Rec<CorvaneServer::ShopGuidelinesButtonResponse> ShopGuidelinesButtonResponse;
  Rec<CorvaneServer::ShopItemSlotResponse> ShopItemSlotResponse;
  Rec<CorvaneServer::SkillLvDescriptionResponse> SkillLvDescriptionResponse;
  // Also the element type of SkillList in the enemy record, so the skills of an enemy are read
  // from that list.
  Rec<CorvaneServer::SkillResponse> SkillResponse;
  Rec<CorvaneServer::SocialConnectConfirmResponse> SocialConnectConfirmResponse;
  Rec<CorvaneServer::SocialConnectRegisterResponse> SocialConnectRegisterResponse;
  // Has no counterpart that wraps it among the solo raid records, unlike the unit and boss level
  // records below. The boss levels that released a slot are inside it, in
  // SlotReleaseBossLevelList, and IsNewSlotOpened is sent separately from that list.
  Rec<CorvaneServer::SoloRaidBattleResultResponse> SoloRaidBattleResultResponse;
  Rec<CorvaneServer::SoloRaidGetScoreRankingResponse> SoloRaidGetScoreRankingResponse;
  // Brings together the stage, the boss and the rewards of a solo raid. NextBonusRewardLevel needs
  // care: 0 means that no further slot follows, and an absent answer gives 0 too, so Has() comes
  // before that conclusion.
  Rec<CorvaneServer::SoloRaidGetStageInfoResponse> SoloRaidGetStageInfoResponse;
  Rec<CorvaneServer::SoloRaidRewardInfoResponse> SoloRaidRewardInfoResponse;
  Rec<CorvaneServer::SoloRaidSlotReleaseBossLevelResponse> SoloRaidSlotReleaseBossLevelResponse;
  // A row of RankingList. It carries no rank of its own, just the profile, the best score and the
  // units, so a row taken out of the list has lost its position.
  Rec<CorvaneServer::SoloRaidUserRankingResponse> SoloRaidUserRankingResponse;
  // A unit in a ranking row, with the same three members as the recommended deck unit but a type
  // of its own. Code for both has to be a template or be written twice, since neither converts to
  // the other.
  Rec<CorvaneServer::SoloRaidUserUnitResponse> SoloRaidUserUnitResponse;
  Rec<CorvaneServer::SubContentsGetSubContentsUnreadCountResponse> SubContentsGetSubContentsUnreadCountResponse;
  Rec<CorvaneServer::TeamButtonsResponse> TeamButtonsResponse;
  Rec<CorvaneServer::TeamIconResponse> TeamIconResponse;
  Rec<CorvaneServer::TeamJoinOfferGetTeamListResponse> TeamJoinOfferGetTeamListResponse;
  Rec<CorvaneServer::TeamJoinOfferGetUserListResponse> TeamJoinOfferGetUserListResponse;
  Rec<CorvaneServer::TeamProfileResponse> TeamProfileResponse;
  Rec<CorvaneServer::TeamResponse> TeamResponse;
  Rec<CorvaneServer::TeamScoutGetTeamListResponse> TeamScoutGetTeamListResponse;
  Rec<CorvaneServer::TeamScoutGetUserListResponse> TeamScoutGetUserListResponse;
  Rec<CorvaneServer::TeamSettingGetIconListResponse> TeamSettingGetIconListResponse;
  Rec<CorvaneServer::TeamTeamGetUserListResponse> TeamTeamGetUserListResponse;
  Rec<CorvaneServer::TeamTeamSearchResponse> TeamTeamSearchResponse;
  // Ends in TeamResponse where the line above ends in SearchResponse alone. TeamUserSearchResponse
  // and TeamUserSearchUserResponse form the same sort of pair, and each of the four is a separate
  // key.
  Rec<CorvaneServer::TeamTeamSearchTeamResponse> TeamTeamSearchTeamResponse;
  Rec<CorvaneServer::TeamUserResponse> TeamUserResponse;
  Rec<CorvaneServer::TeamUserSearchResponse> TeamUserSearchResponse;
  Rec<CorvaneServer::TeamUserSearchSabbathRankCategoryResponse> TeamUserSearchSabbathRankCategoryResponse;
  Rec<CorvaneServer::TeamUserSearchUserResponse> TeamUserSearchUserResponse;
  Rec<CorvaneServer::TeamRaidBattleHistoryResponse> TeamRaidBattleHistoryResponse;
  Rec<CorvaneServer::TeamRaidBattleLogResponse> TeamRaidBattleLogResponse;
  Rec<CorvaneServer::TeamRaidBattleResultResponse> TeamRaidBattleResultResponse;
  Rec<CorvaneServer::TeamRaidBossDetailResponse> TeamRaidBossDetailResponse;
  Rec<CorvaneServer::TeamRaidBossResponse> TeamRaidBossResponse;
  Rec<CorvaneServer::TeamRaidDamageReportResponse> TeamRaidDamageReportResponse;
  Rec<CorvaneServer::TeamRaidGetBattleHistoryListResponse> TeamRaidGetBattleHistoryListResponse;
  Rec<CorvaneServer::TeamRaidGetBattleLogListResponse> TeamRaidGetBattleLogListResponse;
  Rec<CorvaneServer::TeamRaidGetLimitedCardIdListResponse> TeamRaidGetLimitedCardIdListResponse;
  Rec<CorvaneServer::TeamRaidGetTeamMemberListResponse> TeamRaidGetTeamMemberListResponse;
  // With the word Get this is one record, and without it TeamRaidTeamRankingResponse is another.
  // The naming test accepts both, since each matches its own type, so it cannot tell whether a
  // caller meant the other.
  Rec<CorvaneServer::TeamRaidGetTeamRankingResponse> TeamRaidGetTeamRankingResponse;
  Rec<CorvaneServer::TeamRaidGetTeamRankingRewardListResponse> TeamRaidGetTeamRankingRewardListResponse;
  Rec<CorvaneServer::TeamRaidGetUserBattleLogListResponse> TeamRaidGetUserBattleLogListResponse;
  Rec<CorvaneServer::TeamRaidRankingRewardResponse> TeamRaidRankingRewardResponse;
  Rec<CorvaneServer::TeamRaidResponse> TeamRaidResponse;
  Rec<CorvaneServer::TeamRaidStageResponse> TeamRaidStageResponse;
  Rec<CorvaneServer::TeamRaidTeamMemberListResponse> TeamRaidTeamMemberListResponse;
  Rec<CorvaneServer::TeamRaidTeamRankingResponse> TeamRaidTeamRankingResponse;
  Rec<CorvaneServer::TowerCaptureInfoResponse> TowerCaptureInfoResponse;
  Rec<CorvaneServer::TowerFirstClearCardResponse> TowerFirstClearCardResponse;
  Rec<CorvaneServer::TowerFirstRewardFloorResponse> TowerFirstRewardFloorResponse;
  Rec<CorvaneServer::TowerGetCaptureInfoResponse> TowerGetCaptureInfoResponse;
  Rec<CorvaneServer::TowerGetFirstRewardResponse> TowerGetFirstRewardResponse;
  Rec<CorvaneServer::TowerStageResponse> TowerStageResponse;
  Rec<CorvaneServer::TowerTopResponse> TowerTopResponse;
  Rec<CorvaneServer::TutorialBattleResponse> TutorialBattleResponse;
  Rec<CorvaneServer::TutorialEpisodeResponse> TutorialEpisodeResponse;
  Rec<CorvaneServer::TutorialNextResponse> TutorialNextResponse;
  Rec<CorvaneServer::TutorialResultResponse> TutorialResultResponse;
  // Keywords come grouped: KeywordList holds groups by kind, and each group holds its keywords in
  // Keyword. No request record of this name exists among the profile records, so the action takes
  // no parameters from there.
  Rec<CorvaneServer::UserProfileGetKeywordListResponse> UserProfileGetKeywordListResponse;
  // The profile is one step further in, at UserProfile, with HasScouted beside it. Reading the
  // UserProfileResponse handle of the envelope instead would give an absent record even after a
  // successful request.
  Rec<CorvaneServer::UserProfileGetResponse> UserProfileGetResponse;
  Rec<CorvaneServer::UserProfileGetUserProfileIconListResponse> UserProfileGetUserProfileIconListResponse;
  Rec<CorvaneServer::UserProfileKeywordListResponse> UserProfileKeywordListResponse;
  // Occurs in two places with the same type: in the keyword groups to choose from and in Aka of a
  // profile, which holds the chosen ones. KeywordId is what lets a chosen keyword be found again
  // among the groups.
  Rec<CorvaneServer::UserProfileKeywordResponse> UserProfileKeywordResponse;
  // Nested in the profile answer as UserProfile and in the solo raid ranking as UserInfo. The
  // requests that set a name, an introduction, an icon or a favourite card have no response record
  // here, so a changed profile does not come back under a key of theirs.
  Rec<CorvaneServer::UserProfileResponse> UserProfileResponse;
  Rec<CorvaneServer::UserProfileSabbathRankRecordResponse> UserProfileSabbathRankRecordResponse;
  // Hangs below the profile as Team. An empty TeamId means that the player is in no team, so Has()
  // being true is not yet proof of membership: the id has to be looked at as well.
  Rec<CorvaneServer::UserProfileTeamInfoResponse> UserProfileTeamInfoResponse;
  Rec<CorvaneServer::UserProfileUserIconResponse> UserProfileUserIconResponse;
  // Names the members for the reflection, in the order of the declarations. The JSON of an answer
  // follows this order, so CommonResponse is written before ErrorResponse. A new record is added
  // both above and here. The naming test walks the described fields, so it notices a wrong name
  // but not a member that is declared and left out of this list.
  FIELDS(
      BattleDrawResponse, BattleEffectLogGroupResponse, BattleEffectLogResponse, BattleEffectLogTextResponse,
      BattleExecuteSkillResponse, BattleGetBattleDataResponse, BattleKizunaLvUpResponse, BattleResultResponse,
      BattleRetireResponse, BattleSkillLogResponse, BattleSkillMasterResponse, BattleStageMasterResponse,
      BattleStatusEffectResponse, BattleTurnLogResponse, BattleTurnStepLogResponse, BattleUnitMasterResponse,
      BattleUnitResponse, BattleUnitSkillResponse, BattleUnitSkillStateResponse, BattleUserLvUpResponse,
      BattleWaveMasterResponse, BirthdayGetBirthdaySkitResponse, BoosterItemResponse, BoxGachaEventBattleResultResponse,
      BoxGachaEventCharacterEventResponse, BoxGachaEventExecuteGachaResponse, BoxGachaEventGetBossBattleListResponse,
      BoxGachaEventGetGachaDetailResponse, BoxGachaEventGetNormalQuestListResponse, BoxGachaEventItemResponse,
      BoxGachaEventLineupResponse, BoxGachaEventStageResponse, BoxGachaEventTopResponse, CardArousalCountInfoResponse,
      CardArousalItemResponse, CardArousalResponse, CardCatalogResponse, CardConfirmResetResponse,
      CardEnhanceItemResponse, CardEnhanceResponse, CardExchangeItemResponse, CardGetArousalInfoResponse,
      CardGetCardByMoukoResponse, CardGetCardByUserCardIdResponse, CardGetCatalogResponse, CardGetEnhanceInfoResponse,
      CardGetExchangeInfoResponse, CardGetMaxAmountExtendInfoResponse, CardGetResetCardListResponse,
      CardGetSkillEnhanceInfoResponse, CardGetUserCardListResponse, CardResetCardResponse, CardSkillEnhanceItemResponse,
      CardSkillEnhanceResponse, CardSpecialEffectCardDetailResponse, CardSpecialEffectCardResponse,
      CardSpecialEffectResponse, CardUserCardNoDetailResponse, CardUserCardResponse, CardContainerGetListResponse,
      CardContainerGetMaxAmountExtendInfoResponse, CardContainerPullResponse, CardContainerPushResponse,
      CharacterGetKizunaRewardAllCharacterListResponse, CharacterGetKizunaRewardListResponse,
      CharacterGetProfileListResponse, CharacterKizunaRewardAllCharacterListResponse, CharacterKizunaRewardListResponse,
      CharacterProfileResponse, CharacterSelectionGetDataResponse, CharacterSelectionGetEpisodeResponse,
      ChatGetMessageListResponse, ChatGetStampListResponse, ChatGetUnreadCountResponse, ChatMessageClickActionResponse,
      ChatMessageResponse, ChatStampCategoryListResponse, ChatStampResponse, CommonButtonResponse,
      CommonCharacterActionResponse, CommonEpisodePopupResponse, CommonEpisodeReleaseResponse, CommonEpisodeResponse,
      CommonHeaderArenaPResponse, CommonHeaderBellResponse, CommonHeaderBoosterListResponse,
      CommonHeaderBoosterResponse, CommonHeaderCharacterMedalResponse, CommonHeaderEpisodeResponse,
      CommonHeaderEventShopCurrencyResponse, CommonHeaderJewelResponse, CommonHeaderQuestEventItemListResponse,
      CommonHeaderResponse, CommonHeaderStaminaResponse, CommonHeaderTeamPResponse, CommonHeaderTeamRaidResponse,
      CommonHeaderUserCardContainerCountResponse, CommonHeaderUserCardCountResponse, CommonHeaderUserResponse,
      CommonHeaderUserRuneCountResponse, CommonIconButtonResponse, CommonItemResponse, CommonLvResponse,
      CommonMissionProgressResponse, CommonPaymentGoogleRepaymentCollectResponse, CommonResponse, CommonSkitResponse,
      CommonUnlockedContentsResponse, CommonVoiceResponse, CoordinationVerifyResponse, DeckGetDeckListResponse,
      DeckGetRecommendedDeckResponse, DeckResponse, DeckUnitCardResponse, DeckUnitResponse, DirectMessageGetResponse,
      DirectMessageResponse, EpisodeBannerResponse, EpisodeBulkReadEpisodeResponse, EpisodeCardResponse,
      EpisodeCategoryKindResponse, EpisodeChapterResponse, EpisodeCharacterResponse, EpisodeEpisodeResponse,
      EpisodeGetBannerListResponse, EpisodeGetCardListResponse, EpisodeGetCategoryKindListResponse,
      EpisodeGetChapterListResponse, EpisodeGetCharacterListResponse, EpisodeGetEpisodeListResponse,
      EpisodeReadEpisodeResponse, EpisodeReleaseResponse, ErrorResponse, GachaBannerResponse, GachaButtonResponse,
      GachaExecuteGachaResponse, GachaGetGachaBannerListResponse, GachaGetGachaDescriptionHtmlResponse,
      GachaGetGachaDetailResponse, GachaGetGachaOddsResponse, GachaOddsDetailItemResponse, GachaOddsDetailResponse,
      GachaOddsOverallItemResponse, GachaOddsResponse, GachaOwnItemExtResponse, GachaOwnItemResponse,
      GachaPickUpCharacterItemResponse, GachaPickUpCharacterResponse, GachaPickUpCharacterSkillResponse,
      GachaResultCardItemResponse, GachaResultItemResponse, GachaShopButtonResponse, GachaShopResponse,
      GiftGetHistoryListResponse, GiftGetListResponse, GiftReceiveBatchResponse, GiftReceiveResponse,
      GiftUserGiftResponse, GuideGetListResponse, GuideResponse, GvgStatusResponse, HelpCategoryResponse,
      HelpGetCategoryListResponse, HelpGetItemListResponse, HelpGetUserPolicyResponse, HelpItemResponse,
      HomeBannerResponse, HomeButtonsResponse, HomeGetActionResponse, HomeResponse, HomeSceneActionResponse,
      HomeSceneCharacterResponse, HomeSceneResponse, InformationGetInformationDescriptionByIdResponse,
      InformationGetInformationListResponse, InformationResponse, InviteCampaignDetailResponse,
      InviteCampaignRewardItemResponse, ItemGetJewelDetailResponse, ItemGetUserItemInventoryResponse,
      ItemGetUserItemListResponse, ItemJewelDetailResponse, LoadingGetTipsListResponse, LoadingTipsListResponse,
      LoadingTipsResponse, LoginAccountLockedInformationResponse, LoginGetLoginLimitResponse,
      LoginMaintenanceInformationResponse, LoginBonusExecuteResponse, LoginBonusItemResponse, LoginBonusListResponse,
      LotteryDetailResponse, LotteryDrawLotteryResponse, LotteryFirstScreenResponse,
      LotteryGotSpecialRewardItemResponse, LotteryRewardItemResponse, MasterGetRawAllResponse, MasterGetRawResponse,
      MasterRawDataResponse, MissionCategoryResponse, MissionGetMissionCategoryListResponse,
      MissionGetMissionListResponse, MissionReceiveAllResponse, MissionReceiveResponse, MissionResponse,
      MobileLoginResponse, NymphEventBattleEventTargetResponse, NymphEventBattleMasterResponse,
      NymphEventBattleResultResponse, NymphEventEnemyInfoResponse, NymphEventGetRankingListResponse,
      NymphEventGetRankRewardListResponse, NymphEventRankingResponse, NymphEventRankRewardResponse,
      NymphEventTopResponse, NymphEventUserRankResponse, OtherFirstScreenInformationResponse, OtherFirstScreenResponse,
      PagerResponse, PaymentApiResponse, PaymentCanUsePaymentResponse, PaymentCheckPaymentAlertResponse,
      PaymentHasRegisteredDayOfBirthResponse, PaymentVerifyReceiptListResponse, PaymentVerifyReceiptResponse,
      QuestBattleGetConfirmRetryResponse, QuestBattleResultResponse, QuestBattleRetryResponse,
      QuestBattleStageMasterResponse, QuestSelectorChapterMissionCategoryResponse, QuestSelectorChapterResponse,
      QuestSelectorChooseLendUnitResponse, QuestSelectorDayOfWeekResponse, QuestSelectorEnemyInfoResponse,
      QuestSelectorGetChapterListResponse, QuestSelectorGetChapterMissionCategoryListResponse,
      QuestSelectorGetNotFinishedResponse, QuestSelectorGetQuestListResponse, QuestSelectorGetRecommendDeckListResponse,
      QuestSelectorGetRewardListResponse, QuestSelectorGetSpecialEffectCardListResponse,
      QuestSelectorGetStageListResponse, QuestSelectorGetWeekdayQuestInformationListResponse,
      QuestSelectorMonsterIconResponse, QuestSelectorQuestInformationResponse, QuestSelectorRecommendDeckResponse,
      QuestSelectorRecommendDeckUnitResponse, QuestSelectorStageResponse, QuestSelectorWeekdayQuestInformationResponse,
      QuestSelectorWeekdayStageRewardResponse, RoomBackground2dResponse, RoomResponse, RoomRoomActionResponse,
      RoomRoomActionsResponse, RuneEffectResponse, RuneExchangeItemResponse, RuneGetExchangeInfoResponse,
      RuneGetRuneByMoukoResponse, RuneGetRuneByUserRuneIdResponse, RuneGetUserRuneListResponse, RuneUserRuneResponse,
      RuneCraftEnhanceMainItemResponse, RuneCraftEnhanceMainResponse, RuneCraftGetEnhanceMainInfoResponse,
      RuneCraftGetUserItemListResponse, RuneCraftItemCategoryResponse, RuneEventChapterResponse,
      RuneEventGenerateRuneResponse, RuneEventGetRuneGenerateInfoResponse, RuneEventItemConsumeAmountResponse,
      RuneEventItemInfoResponse, RuneEventRuneFragmentItemResponse, RuneEventTopResponse, SabbathBattleMasterResponse,
      SabbathBattleResultResponse, SabbathBattleUserResultResponse, SabbathConsumeMoukoResponse,
      SabbathDefenseDeckResponse, SabbathDefenseUnitResponse, SabbathGetDemoBattleDataResponse,
      SabbathGetNotFinishedResponse, SabbathGetOpponentListResponse, SabbathGetRankRewardListResponse,
      SabbathGetSabbathHistoryResponse, SabbathGetSabbathRankingListResponse, SabbathGetUpdateOpponentListInfoResponse,
      SabbathPastRecordResponse, SabbathRankingResponse, SabbathRankResponse, SabbathRankRewardResponse,
      SabbathRecordResponse, SabbathShopInfoResponse, SabbathTopResponse, SabbathUpdateKindResponse,
      SabbathUserResponse, SabbathVictoryRewardResponse, SabbathWeeklyRewardResponse,
      SabbathWinCountBonusParameterResponse, SerialCodeCampaignCampaignResponse, SerialCodeCampaignEntryResponse,
      ServerEnvironmentResponse, SettingResponse, ShopBellShopInfoResponse, ShopConsumeMoukoListItemResponse,
      ShopFirstScreenInformationResponse, ShopFirstScreenResponse, ShopGetShopGoodsListResponse, ShopGoodsResponse,
      ShopGuidelinesButtonResponse, ShopItemSlotResponse, SkillLvDescriptionResponse, SkillResponse,
      SocialConnectConfirmResponse, SocialConnectRegisterResponse, SoloRaidBattleResultResponse,
      SoloRaidGetScoreRankingResponse, SoloRaidGetStageInfoResponse, SoloRaidRewardInfoResponse,
      SoloRaidSlotReleaseBossLevelResponse, SoloRaidUserRankingResponse, SoloRaidUserUnitResponse,
      SubContentsGetSubContentsUnreadCountResponse, TeamButtonsResponse, TeamIconResponse,
      TeamJoinOfferGetTeamListResponse, TeamJoinOfferGetUserListResponse, TeamProfileResponse, TeamResponse,
      TeamScoutGetTeamListResponse, TeamScoutGetUserListResponse, TeamSettingGetIconListResponse,
      TeamTeamGetUserListResponse, TeamTeamSearchResponse, TeamTeamSearchTeamResponse, TeamUserResponse,
      TeamUserSearchResponse, TeamUserSearchSabbathRankCategoryResponse, TeamUserSearchUserResponse,
      TeamRaidBattleHistoryResponse, TeamRaidBattleLogResponse, TeamRaidBattleResultResponse,
      TeamRaidBossDetailResponse, TeamRaidBossResponse, TeamRaidDamageReportResponse,
      TeamRaidGetBattleHistoryListResponse, TeamRaidGetBattleLogListResponse, TeamRaidGetLimitedCardIdListResponse,
      TeamRaidGetTeamMemberListResponse, TeamRaidGetTeamRankingResponse, TeamRaidGetTeamRankingRewardListResponse,
      TeamRaidGetUserBattleLogListResponse, TeamRaidRankingRewardResponse, TeamRaidResponse, TeamRaidStageResponse,
      TeamRaidTeamMemberListResponse, TeamRaidTeamRankingResponse, TowerCaptureInfoResponse,
      TowerFirstClearCardResponse, TowerFirstRewardFloorResponse, TowerGetCaptureInfoResponse,
      TowerGetFirstRewardResponse, TowerStageResponse, TowerTopResponse, TutorialBattleResponse,
      TutorialEpisodeResponse, TutorialNextResponse, TutorialResultResponse, UserProfileGetKeywordListResponse,
      UserProfileGetResponse, UserProfileGetUserProfileIconListResponse, UserProfileKeywordListResponse,
      UserProfileKeywordResponse, UserProfileResponse, UserProfileSabbathRankRecordResponse,
      UserProfileTeamInfoResponse, UserProfileUserIconResponse)
};

}  // namespace CorvaneServer

// Just the envelope is declared here. The records it points to have EXTERN_RECORD lines in their
// own headers, as the quest and profile ones do, so a new member needs no further line in this
// place.
EXTERN_RECORD(CorvaneServer::Response);
