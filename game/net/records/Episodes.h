/*
 * Describes how the client browses, unlocks and reads episodes. Categories lead to lists of
 * banners, chapters, characters or cards; a StoryKind and a ChapterId then select a list of
 * episodes, and adding an EpisodeId names the single episode to read or release. Reading and
 * releasing both answer with a full EpisodeEpisodeResponse, so the entry shown can be replaced by
 * the returned one. Playback is reported separately through EpisodeAddLogRequest.
 */
#pragma once
#include "engine/reflect/Fields.h"
#include "game/net/records/Kinds.h"
#include "game/net/records/fwd.h"

namespace CorvaneServer {

// Coarser than EpisodeStoryKind, which the chapter and episode requests use; bulk reading works on
// one of these categories. The values start at 1, so a default of 0 selects none.
enum class EpisodeCategoryKind { Story = 1, Kizuna = 2, Card = 3, Extra = 4 };
ENUM_NAMES(EpisodeCategoryKind, Story, Kizuna, Card, Extra)

struct EpisodeAddLogRequest {
  std::string EpisodeAssetName;
  std::string StartTime;
  std::string EndTime;
  // A list, because one playback can contain several skips; it stays empty unless entries are
  // added.
  std::vector<Rec<EpisodeSkipIndexRequest>> SkipIndexList;
  FIELDS(EpisodeAssetName, StartTime, EndTime, SkipIndexList)
};

struct EpisodeBannerResponse {
  EpisodeStoryKind StoryKind{};
  // To list the episodes behind a banner, pass this as the ChapterId of
  // EpisodeGetEpisodeListRequest, together with the StoryKind above.
  std::string EpisodeGroupId;  // the chapter id of its episodes
  std::string BannerAssetName;
  bool HasRScene = false;
  bool HasUnread = false;
  FIELDS(StoryKind, EpisodeGroupId, BannerAssetName, HasRScene, HasUnread)
};

struct EpisodeBulkReadEpisodeRequest {
  EpisodeCategoryKind CategoryKind{};
  FIELDS(CategoryKind)
};

struct EpisodeBulkReadEpisodeResponse {
  int BulkReadCount = 0;
  // One item record for the whole bulk read, not one for each episode counted in BulkReadCount.
  Rec<CommonItemResponse> EpisodeReward;
  FIELDS(BulkReadCount, EpisodeReward)
};

struct EpisodeCardResponse {
  Rec<CardUserCardResponse> UserCard;
  bool HasRScene = false;
  // Banners, cards, chapters and characters say whether something is still unread, whereas an
  // episode itself has IsRead, the opposite sense. Take care not to copy one into the other
  // without negating it.
  bool HasUnread = false;
  FIELDS(UserCard, HasRScene, HasUnread)
};

struct EpisodeCategoryKindResponse {
  EpisodeCategoryKind CategoryKind{};
  // Whether the category can be opened is part of the button's StateKind, which can also tell a
  // locked category from one under maintenance.
  Rec<CommonButtonResponse> Button;
  FIELDS(CategoryKind, Button)
};

struct EpisodeChapterResponse {
  std::string ChapterId;
  // Text and not an int, so it can be shown directly but should not be used for sorting by value.
  std::string Number;
  std::string Name;
  bool IsAvailable = false;
  bool HasRScene = false;
  bool HasUnread = false;
  FIELDS(ChapterId, Number, Name, IsAvailable, HasRScene, HasUnread)
};

struct EpisodeCharacterResponse {
  CorvaneServer::CharacterKind CharacterKind{};
  bool IsAvailable = false;
  bool HasRScene = false;
  bool HasUnread = false;
  int KizunaLevel = 0;
  int MaxKizunaLevel = 0;
  FIELDS(CharacterKind, IsAvailable, HasRScene, HasUnread, KizunaLevel, MaxKizunaLevel)
};

struct EpisodeEpisodeResponse {
  std::string EpisodeId;
  std::string Number;
  std::string Title;
  std::string IconAssetName;
  std::string Summary;
  std::string EpisodeAssetName;
  bool IsAvailable = false;
  bool HasRScene = false;
  bool IsRead = false;
  // Kept as a string because it does not have to be a number: parsing it as a level would fail for
  // an event's text.
  std::string AvailableLevel;  // that unlocks the episode; of an event, the text that says what does
  Rec<CommonItemResponse> EpisodeReward;
  Rec<CommonItemResponse> RequiredReleaseKey;  // keys that unlocking takes
  // Being able to pay RequiredReleaseKey is not enough before this time, so an unlock button has
  // to check both the keys owned and the clock.
  std::string KeyReleaseStartDateTime;         // when keys begin to unlock it
  FIELDS(EpisodeId, Number, Title, IconAssetName, Summary, EpisodeAssetName, IsAvailable, HasRScene, IsRead,
         AvailableLevel, EpisodeReward, RequiredReleaseKey, KeyReleaseStartDateTime)
};

struct EpisodeGetBannerListResponse {
  std::vector<Rec<EpisodeBannerResponse>> BannerList;
  FIELDS(BannerList)
};

struct EpisodeGetCardListResponse {
  // The answers for cards, chapters and characters state their StoryKind once for the whole list;
  // the entries do not repeat it, so keep it with them for later requests.
  EpisodeStoryKind StoryKind{};
  std::vector<Rec<EpisodeCardResponse>> CardList;
  FIELDS(StoryKind, CardList)
};

struct EpisodeGetCategoryKindListResponse {
  std::vector<Rec<EpisodeCategoryKindResponse>> CategoryKindList;
  FIELDS(CategoryKindList)
};

struct EpisodeGetChapterListResponse {
  EpisodeStoryKind StoryKind{};
  std::vector<Rec<EpisodeChapterResponse>> ChapterList;
  FIELDS(StoryKind, ChapterList)
};

struct EpisodeGetCharacterListResponse {
  EpisodeStoryKind StoryKind{};
  std::vector<Rec<EpisodeCharacterResponse>> CharacterList;
  FIELDS(StoryKind, CharacterList)
};

struct EpisodeGetEpisodeListRequest {
  EpisodeStoryKind StoryKind{};
  std::string ChapterId;
  FIELDS(StoryKind, ChapterId)
};

struct EpisodeGetEpisodeListResponse {
  EpisodeStoryKind StoryKind{};
  // Repeats the chapter of the request, so an answer can be matched to the chapter now on screen
  // even if the user has moved on meanwhile.
  std::string ChapterId;
  std::vector<Rec<EpisodeEpisodeResponse>> EpisodeList;
  FIELDS(StoryKind, ChapterId, EpisodeList)
};

struct EpisodeReadEpisodeRequest {
  EpisodeStoryKind StoryKind{};
  std::string ChapterId;
  // The episode is addressed by all three members together, so keep the story kind and chapter
  // when passing an episode on.
  std::string EpisodeId;
  FIELDS(StoryKind, ChapterId, EpisodeId)
};

struct EpisodeReadEpisodeResponse {
  Rec<EpisodeEpisodeResponse> Episode;
  FIELDS(Episode)
};

// Has the same members as EpisodeReadEpisodeRequest but asks for the unlocking of the episode, not
// for marking it as read.
struct EpisodeReleaseRequest {
  EpisodeStoryKind StoryKind{};
  std::string ChapterId;
  std::string EpisodeId;
  FIELDS(StoryKind, ChapterId, EpisodeId)
};

struct EpisodeReleaseResponse {
  Rec<EpisodeEpisodeResponse> Episode;
  FIELDS(Episode)
};

struct EpisodeSkipIndexRequest {
  int SkipIndex = 0;  // of the script command at which the player skipped
  FIELDS(SkipIndex)
};

}  // namespace CorvaneServer

EXTERN_RECORD(CorvaneServer::EpisodeAddLogRequest);
EXTERN_RECORD(CorvaneServer::EpisodeBannerResponse);
EXTERN_RECORD(CorvaneServer::EpisodeBulkReadEpisodeRequest);
EXTERN_RECORD(CorvaneServer::EpisodeBulkReadEpisodeResponse);
EXTERN_RECORD(CorvaneServer::EpisodeCardResponse);
EXTERN_RECORD(CorvaneServer::EpisodeCategoryKindResponse);
EXTERN_RECORD(CorvaneServer::EpisodeChapterResponse);
EXTERN_RECORD(CorvaneServer::EpisodeCharacterResponse);
EXTERN_RECORD(CorvaneServer::EpisodeEpisodeResponse);
EXTERN_RECORD(CorvaneServer::EpisodeGetBannerListResponse);
EXTERN_RECORD(CorvaneServer::EpisodeGetCardListResponse);
EXTERN_RECORD(CorvaneServer::EpisodeGetCategoryKindListResponse);
EXTERN_RECORD(CorvaneServer::EpisodeGetChapterListResponse);
EXTERN_RECORD(CorvaneServer::EpisodeGetCharacterListResponse);
EXTERN_RECORD(CorvaneServer::EpisodeGetEpisodeListRequest);
EXTERN_RECORD(CorvaneServer::EpisodeGetEpisodeListResponse);
EXTERN_RECORD(CorvaneServer::EpisodeReadEpisodeRequest);
EXTERN_RECORD(CorvaneServer::EpisodeReadEpisodeResponse);
EXTERN_RECORD(CorvaneServer::EpisodeReleaseRequest);
EXTERN_RECORD(CorvaneServer::EpisodeReleaseResponse);
EXTERN_RECORD(CorvaneServer::EpisodeSkipIndexRequest);
