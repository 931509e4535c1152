/*
 * Declares the records sent and received for a player's profile: its texts, icon, favourite card,
 * keywords, rank history and team. Requests carry ids or typed text, while responses nest further
 * records through Rec handles, so UserProfileGetResponse leads to UserProfileResponse and from
 * there to the card, ranks, keywords and team. FIELDS lists the members for the reflection that
 * turns a record into JSON and back. A new record needs its struct, its FIELDS, an EXTERN_RECORD
 * line here and a RECORD line in the source file.
 */
#pragma once
#include "engine/reflect/Fields.h"
#include "game/net/records/fwd.h"

namespace CorvaneServer {

// Numbering starts at 1, so a value-initialized KeywordKind{} is 0 and equals none of the three
// names. A request must set it explicitly.
enum class UserProfileKeywordKind { First = 1, Second = 2, Last = 3 };
ENUM_NAMES(UserProfileKeywordKind, First, Second, Last)

enum class TeamRoleKind { Captain = 1, ViceCaptain = 2, Member = 3 };
ENUM_NAMES(TeamRoleKind, Captain, ViceCaptain, Member)

struct UserProfileExecuteRemoveAkaRequest {
  UserProfileKeywordKind KeywordKind{};
  FIELDS(KeywordKind)
};

struct UserProfileExecuteSetAkaRequest {
  // UserProfileKeywordRequest is defined further down; the Rec handle gets by with a forward
  // declaration. The request names keywords by kind and id only, while their Text comes with the
  // response.
  std::vector<Rec<UserProfileKeywordRequest>> KeywordList;
  FIELDS(KeywordList)
};

struct UserProfileExecuteSetFavoriteCardRequest {
  int UserCardId = 0;
  FIELDS(UserCardId)
};

struct UserProfileExecuteSetIntroductionRequest {
  std::string TextId;  // from the check of typed texts
  std::string Text;
  FIELDS(TextId, Text)
};

struct UserProfileExecuteSetProfileIconRequest {
  std::string IconId;
  FIELDS(IconId)
};

struct UserProfileExecuteSetUserNameRequest {
  std::string TextId;  // from the check of typed texts
  std::string Text;
  FIELDS(TextId, Text)
};

struct UserProfileGetKeywordListResponse {
  std::vector<Rec<UserProfileKeywordListResponse>> KeywordList;
  FIELDS(KeywordList)
};

struct UserProfileGetRequest {
  // A number here, whereas UserProfileResponse gives UserId as text, so an id taken from a profile
  // is converted before it goes into this request.
  int UserId = 0;
  FIELDS(UserId)
};

struct UserProfileGetResponse {
  Rec<UserProfileResponse> UserProfile;
  bool HasScouted = false;
  FIELDS(UserProfile, HasScouted)
};

struct UserProfileGetUserProfileIconListResponse {
  std::vector<Rec<UserProfileUserIconResponse>> IconList;
  FIELDS(IconList)
};

struct UserProfileKeywordListResponse {
  UserProfileKeywordKind KeywordKind{};
  // The group and each keyword in it both carry a KeywordKind, so a keyword taken out of its group
  // can still be placed.
  std::vector<Rec<UserProfileKeywordResponse>> Keyword;
  FIELDS(KeywordKind, Keyword)
};

struct UserProfileKeywordRequest {
  UserProfileKeywordKind KeywordKind{};
  std::string MoukoKind;
  std::string KeywordId;
  FIELDS(KeywordKind, MoukoKind, KeywordId)
};

struct UserProfileKeywordResponse {
  UserProfileKeywordKind KeywordKind{};
  std::string MoukoKind;
  std::string KeywordId;
  std::string Text;
  std::string KanaText;  // reading, for sorting
  FIELDS(KeywordKind, MoukoKind, KeywordId, Text, KanaText)
};

struct UserProfileResponse {
  std::string UserId;
  std::string UserName;
  std::string UserIconAssetName;
  int UserLv = 0;
  Rec<CardUserCardNoDetailResponse> FavoriteCard;
  Rec<SabbathRankResponse> SabbathRank;
  Rec<UserProfileSabbathRankRecordResponse> SabbathRecord;
  // With First, Second and Last that makes three entries at most; the KeywordKind inside an entry
  // tells which one it is.
  std::vector<Rec<UserProfileKeywordResponse>> Aka;  // up to one keyword of each kind
  std::string UserIntroduction;
  std::string LastLoginTime;
  Rec<UserProfileTeamInfoResponse> Team;
  FIELDS(UserId, UserName, UserIconAssetName, UserLv, FavoriteCard, SabbathRank, SabbathRecord, Aka, UserIntroduction,
         LastLoginTime, Team)
};

struct UserProfileSabbathRankRecordResponse {
  Rec<SabbathRankResponse> CurrentRank;
  std::vector<Rec<SabbathRankResponse>> PreviousRankList;
  Rec<SabbathRankResponse> MaxRank;
  FIELDS(CurrentRank, PreviousRankList, MaxRank)
};

struct UserProfileTeamInfoResponse {
  std::string TeamId;  // empty: in no team
  std::string Name;
  std::string IconAssetName;
  int TeamUserCount = 0;
  int MaxTeamUserCount = 0;
  // Starts as 0, which is no named role, in line with the empty TeamId of a player without a team.
  TeamRoleKind Role{};
  int EnrollmentDates = 0;  // days in the team
  FIELDS(TeamId, Name, IconAssetName, TeamUserCount, MaxTeamUserCount, Role, EnrollmentDates)
};

struct UserProfileUserIconResponse {
  // The id that UserProfileExecuteSetProfileIconRequest sends. UserProfileResponse holds just the
  // asset name, so this entry connects the two.
  std::string IconId;
  int OrderId = 0;
  std::string UserIconAssetName;
  FIELDS(IconId, OrderId, UserIconAssetName)
};

}  // namespace CorvaneServer

EXTERN_RECORD(CorvaneServer::UserProfileExecuteRemoveAkaRequest);
EXTERN_RECORD(CorvaneServer::UserProfileExecuteSetAkaRequest);
EXTERN_RECORD(CorvaneServer::UserProfileExecuteSetFavoriteCardRequest);
EXTERN_RECORD(CorvaneServer::UserProfileExecuteSetIntroductionRequest);
EXTERN_RECORD(CorvaneServer::UserProfileExecuteSetProfileIconRequest);
EXTERN_RECORD(CorvaneServer::UserProfileExecuteSetUserNameRequest);
EXTERN_RECORD(CorvaneServer::UserProfileGetKeywordListResponse);
EXTERN_RECORD(CorvaneServer::UserProfileGetRequest);
EXTERN_RECORD(CorvaneServer::UserProfileGetResponse);
EXTERN_RECORD(CorvaneServer::UserProfileGetUserProfileIconListResponse);
EXTERN_RECORD(CorvaneServer::UserProfileKeywordListResponse);
EXTERN_RECORD(CorvaneServer::UserProfileKeywordRequest);
EXTERN_RECORD(CorvaneServer::UserProfileKeywordResponse);
EXTERN_RECORD(CorvaneServer::UserProfileResponse);
EXTERN_RECORD(CorvaneServer::UserProfileSabbathRankRecordResponse);
EXTERN_RECORD(CorvaneServer::UserProfileTeamInfoResponse);
EXTERN_RECORD(CorvaneServer::UserProfileUserIconResponse);
