/*
 * Declares the data exchanged with the server about characters: releases, profiles, Kizuna rewards
 * and the character selection. The requests name a character by its CharacterKind, while the
 * answers nest: an entry of the all-character reward list pairs a profile with its reward levels,
 * and a level holds its items. FIELDS names the members of a struct for reflection, so a new
 * member has to be added there too. Some structs refer to others defined further down, which works
 * because Rec accepts types that are so far only declared.
 */
#pragma once
#include "engine/reflect/Fields.h"
#include "game/net/records/Kinds.h"
#include "game/net/records/fwd.h"

namespace CorvaneServer {

struct CharacterGetCharacterReleaseRequest {
  // The type is written with its namespace because the member has the same name; a bare
  // CharacterKind would change its meaning inside the struct, which compilers may reject.
  CorvaneServer::CharacterKind CharacterKind{};
  FIELDS(CharacterKind)
};

struct CharacterGetEpisodeReleaseRequest {
  CorvaneServer::CharacterKind CharacterKind{};
  std::string MoukoId;
  FIELDS(CharacterKind, MoukoId)
};

struct CharacterGetKizunaRewardAllCharacterListResponse {
  std::vector<Rec<CharacterKizunaRewardAllCharacterListResponse>> List;
  FIELDS(List)
};

struct CharacterGetKizunaRewardListRequest {
  CorvaneServer::CharacterKind CharacterKind{};
  FIELDS(CharacterKind)
};

struct CharacterGetKizunaRewardListResponse {
  std::vector<Rec<CharacterKizunaRewardListResponse>> KizunaRewardList;
  FIELDS(KizunaRewardList)
};

struct CharacterGetProfileListResponse {
  std::vector<Rec<CharacterProfileResponse>> List;
  FIELDS(List)
};

struct CharacterKizunaRewardAllCharacterListResponse {
  Rec<CharacterProfileResponse> Character;
  std::vector<Rec<CharacterKizunaRewardListResponse>> RewardList;
  FIELDS(Character, RewardList)
};

struct CharacterKizunaRewardListResponse {
  int KizunaLevel = 0;
  // Belongs to this one level, so a single reward list can mix levels that are available with
  // levels that are not.
  bool IsAvailable = false;
  std::vector<Rec<CommonItemResponse>> RewardList;
  FIELDS(KizunaLevel, IsAvailable, RewardList)
};

struct CharacterProfileResponse {
  bool IsAvailable = false;
  CorvaneServer::CharacterKind CharacterKind{};
  std::string Name;
  std::string RomanName;
  std::string CharacterAssetName;
  std::string AffiliationAssetName;
  std::string AffiliationName;
  std::string AffiliationYear;  // school year
  std::string Birthday;
  std::string BloodType;
  std::string Constellation;
  // Height and the measurements around it are text, so they can be shown as they come but need
  // parsing before any comparison or arithmetic.
  std::string Height;
  std::string Weight;
  std::string ThreeSize;
  std::string Hobby;
  std::string Favorite;
  std::string Unfavorite;
  std::string Cv;
  int KizunaLevel = 0;
  int MaxKizunaLevel = 0;
  int Exp = 0;
  FIELDS(IsAvailable, CharacterKind, Name, RomanName, CharacterAssetName, AffiliationAssetName, AffiliationName,
         AffiliationYear, Birthday, BloodType, Constellation, Height, Weight, ThreeSize, Hobby, Favorite, Unfavorite,
         Cv, KizunaLevel, MaxKizunaLevel, Exp)
};

struct CharacterSelectionGetDataResponse {
  std::string Title;
  std::string Text;
  std::string SelectionEndTime;
  std::vector<CharacterKind> SelectableCharacterList;
  // The member's name differs from its type's here, so the namespace can be left out.
  CharacterKind CurrentCharacterKind{};
  FIELDS(Title, Text, SelectionEndTime, SelectableCharacterList, CurrentCharacterKind)
};

struct CharacterSelectionGetEpisodeResponse {
  std::string Title;
  std::string Text;
  std::string CharacterName;
  std::string ChapterId;
  Rec<EpisodeEpisodeResponse> CharacterSelectionEpisode;
  FIELDS(Title, Text, CharacterName, ChapterId, CharacterSelectionEpisode)
};

struct CharacterSelectionSetCharacterRequest {
  // A plain int, unlike the enum in the other character requests, so the caller has to supply the
  // number of the kind.
  int CharacterKind = 0;
  FIELDS(CharacterKind)
};

}  // namespace CorvaneServer

EXTERN_RECORD(CorvaneServer::CharacterGetCharacterReleaseRequest);
EXTERN_RECORD(CorvaneServer::CharacterGetEpisodeReleaseRequest);
EXTERN_RECORD(CorvaneServer::CharacterGetKizunaRewardAllCharacterListResponse);
EXTERN_RECORD(CorvaneServer::CharacterGetKizunaRewardListRequest);
EXTERN_RECORD(CorvaneServer::CharacterGetKizunaRewardListResponse);
EXTERN_RECORD(CorvaneServer::CharacterGetProfileListResponse);
EXTERN_RECORD(CorvaneServer::CharacterKizunaRewardAllCharacterListResponse);
EXTERN_RECORD(CorvaneServer::CharacterKizunaRewardListResponse);
EXTERN_RECORD(CorvaneServer::CharacterProfileResponse);
EXTERN_RECORD(CorvaneServer::CharacterSelectionGetDataResponse);
EXTERN_RECORD(CorvaneServer::CharacterSelectionGetEpisodeResponse);
EXTERN_RECORD(CorvaneServer::CharacterSelectionSetCharacterRequest);
