/*
 * Describes the data exchanged for the home screen: the scene with its characters, the buttons and
 * banners, and the requests that change or animate the scene. HomeResponse is the root that
 * gathers banners, buttons and scene, and a character change is answered with a whole HomeResponse
 * again. The structs hold plain data, each listing its members once more in FIELDS. Some name a
 * record that is defined further down, as HomeResponse does with HomeSceneResponse, which works
 * only while Rec accepts a type that is still incomplete.
 */
#pragma once
#include "engine/reflect/Fields.h"
#include "game/net/records/Kinds.h"
#include "game/net/records/fwd.h"

namespace CorvaneServer {

// Zero is a real state here, so a value-initialised StatusKind reads as None.
enum class GvgStatusKind { None = 0, GuildLocked = 1, InBattle = 2, Result = 3 };
ENUM_NAMES(GvgStatusKind, None, GuildLocked, InBattle, Result)

struct BirthdayGetBirthdaySkitResponse {
  std::vector<Rec<CommonSkitResponse>> BirthdaySkitList;
  FIELDS(BirthdaySkitList)
};

struct GvgStatusResponse {
  bool IsUnlocked = false;
  std::string NextTime;
  GvgStatusKind StatusKind{};
  int UserEntryCountToday = 0;
  bool TeamEntryCountToday = false;
  FIELDS(IsUnlocked, NextTime, StatusKind, UserEntryCountToday, TeamEntryCountToday)
};

struct HomeBannerResponse {
  std::string AssetName;
  std::string NextAction;  // transition code
  bool IsAppeal = false;
  bool IsNew = false;
  FIELDS(AssetName, NextAction, IsAppeal, IsNew)
};

struct HomeButtonsResponse {
  // Each button is a member of its own and not an entry of a list, so a new one needs both a
  // member and a place in FIELDS. Event and SpecialShop alone use CommonIconButtonResponse.
  Rec<CommonButtonResponse> Quest;
  Rec<CommonButtonResponse> Sabbath;
  Rec<CommonButtonResponse> Card;
  Rec<CommonButtonResponse> Gacha;
  Rec<CommonButtonResponse> Shop;
  Rec<CommonButtonResponse> Story;
  Rec<CommonButtonResponse> Room;
  Rec<CommonButtonResponse> Team;
  Rec<CommonButtonResponse> Gift;
  Rec<CommonButtonResponse> Mission;
  Rec<CommonButtonResponse> Information;
  Rec<CommonIconButtonResponse> Event;
  Rec<CommonIconButtonResponse> SpecialShop;
  Rec<CommonButtonResponse> Other;
  FIELDS(Quest, Sabbath, Card, Gacha, Shop, Story, Room, Team, Gift, Mission, Information, Event, SpecialShop, Other)
};

// "Home/GetAction" takes an empty body instead.
struct HomeGetActionRequest {
  // Stays 0 unless set, which lies outside the 1 to 4 used for positions in the scene.
  int Position = 0;
  FIELDS(Position)
};

struct HomeGetActionResponse {
  std::vector<Rec<HomeSceneActionResponse>> Sequence;
  FIELDS(Sequence)
};

// Answers "Home", "Home/FetchUpdates" and "Home/SetCharacter".
struct HomeResponse {
  std::vector<Rec<HomeBannerResponse>> BannerList;
  Rec<HomeButtonsResponse> Buttons;
  Rec<HomeSceneResponse> Scene;
  Rec<SabbathWeeklyRewardResponse> SabbathWeeklyReward;  // an empty RewardList: none is due
  FIELDS(BannerList, Buttons, Scene, SabbathWeeklyReward)
};

struct HomeSceneActionResponse {
  Rec<HomeSceneCharacterResponse> Character;
  Rec<CommonVoiceResponse> Voice;
  FIELDS(Character, Voice)
};

struct HomeSceneCharacterResponse {
  int Position = 0;  // 1 to 4
  // The type is qualified because the member takes the same name and hides it inside the struct.
  // No character has the number 0, so the initial value names none.
  CorvaneServer::CharacterKind CharacterKind{};
  std::string CostumeId;
  std::string HomeSeasonId;
  FIELDS(Position, CharacterKind, CostumeId, HomeSeasonId)
};

struct HomeSceneResponse {
  std::string RoomKind;
  std::string Stage3dAssetName;
  std::string Camera;
  std::vector<Rec<HomeSceneCharacterResponse>> Characters;
  // Bare kinds, without position or costume, unlike the full records in Characters.
  std::vector<CharacterKind> SelectableCharacters;
  FIELDS(RoomKind, Stage3dAssetName, Camera, Characters, SelectableCharacters)
};

// Pairs a position with a character and nothing else; CostumeId and HomeSeasonId appear on the
// response side alone.
struct HomeSetCharacterItemRequest {
  int Position = 0;  // 1 to 4
  CorvaneServer::CharacterKind CharacterKind{};
  FIELDS(Position, CharacterKind)
};

struct HomeSetCharacterRequest {
  std::vector<Rec<HomeSetCharacterItemRequest>> Characters;
  FIELDS(Characters)
};

}  // namespace CorvaneServer

EXTERN_RECORD(CorvaneServer::BirthdayGetBirthdaySkitResponse);
EXTERN_RECORD(CorvaneServer::GvgStatusResponse);
EXTERN_RECORD(CorvaneServer::HomeBannerResponse);
EXTERN_RECORD(CorvaneServer::HomeButtonsResponse);
EXTERN_RECORD(CorvaneServer::HomeGetActionRequest);
EXTERN_RECORD(CorvaneServer::HomeGetActionResponse);
EXTERN_RECORD(CorvaneServer::HomeResponse);
EXTERN_RECORD(CorvaneServer::HomeSceneActionResponse);
EXTERN_RECORD(CorvaneServer::HomeSceneCharacterResponse);
EXTERN_RECORD(CorvaneServer::HomeSceneResponse);
EXTERN_RECORD(CorvaneServer::HomeSetCharacterItemRequest);
EXTERN_RECORD(CorvaneServer::HomeSetCharacterRequest);
