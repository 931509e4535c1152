/*
 * Describes what client and server exchange about moving an account, direct messages, the review
 * question, settings and social accounts. Each record is plain data that names its members once
 * more in FIELDS, which is how the reflection learns of them. A member added without its entry
 * there stays unknown to it. Records may refer to ones defined further down, because fwd.h
 * declares them. At the end each record is announced for its RECORD line in Account.cpp.
 */
#pragma once
#include "engine/reflect/Fields.h"
#include "game/net/records/Kinds.h"
#include "game/net/records/fwd.h"

namespace CorvaneServer {

enum class DirectMessageKind { Cs = 1, Marketing = 2 };
// The enumerators are repeated by hand, so a new kind has to be added here as well.
ENUM_NAMES(DirectMessageKind, Cs, Marketing)

enum class ReviewGuidanceAnswerKind { NoAnswer = 0, NotFun = 1, FunButNotReview = 2, FunAndReview = 3 };
// Zero is a kind of its own here, so an answer that nobody has set reads as NoAnswer.
ENUM_NAMES(ReviewGuidanceAnswerKind, NoAnswer, NotFun, FunButNotReview, FunAndReview)

struct CoordinationRegisterRequest {
  // The only field: unlike the two requests below, this one names neither a user nor a device.
  std::string Password;
  FIELDS(Password)
};

// Has the same six fields as CoordinationVerifyRequest, in the same order; a field added to one is
// probably needed in the other.
struct CoordinationSubmitRequest {
  ServerEnvironmentKind EnvironmentKind{};
  std::string PlatformUserId;
  std::string Uuid;
  std::string DeviceId;
  std::string Code;
  std::string Password;
  FIELDS(EnvironmentKind, PlatformUserId, Uuid, DeviceId, Code, Password)
};

struct CoordinationVerifyRequest {
  ServerEnvironmentKind EnvironmentKind{};
  std::string PlatformUserId;
  std::string Uuid;
  std::string DeviceId;
  std::string Code;  // the user id that the player typed
  std::string Password;
  FIELDS(EnvironmentKind, PlatformUserId, Uuid, DeviceId, Code, Password)
};

struct CoordinationVerifyResponse {
  // The profile belonging to the verified code, whereas the submit request has no answer record of
  // its own here.
  Rec<UserProfileResponse> UserProfile;
  FIELDS(UserProfile)
};

struct DirectMessageGetResponse {
  std::vector<Rec<DirectMessageResponse>> DirectMessageList;
  FIELDS(DirectMessageList)
};

struct DirectMessageReadRequest {
  int DirectMessageId = 0;
  FIELDS(DirectMessageId)
};

struct DirectMessageResponse {
  int DirectMessageId = 0;
  // Starts as 0, which is neither Cs nor Marketing, until a value is read into it.
  DirectMessageKind Kind{};
  std::string Title;
  std::string Message;  // HTML
  FIELDS(DirectMessageId, Kind, Title, Message)
};

struct ReviewGuidanceAnswerRequest {
  ReviewGuidanceAnswerKind Answer{};
  FIELDS(Answer)
};

struct SettingResponse {
  bool EnergySaving = false;
  // The 0 it starts with is none of the three levels. The same goes for the camera mode and the
  // battle speed, so a fresh record is not a usable setting.
  int EffectQuality = 0;  // 1 high, 2 medium, 3 low
  bool SoundOn = false;
  float SoundVolume = 0;  // 0 to 1, as all volumes; each channel plays at this times its own
  bool BgmOn = false;
  // With SoundVolume 0.5 and a value of 0.8 here the music plays at 0.4.
  float BgmVolume = 0;
  bool SeOn = false;
  float SeVolume = 0;
  bool VoiceOn = false;
  float VoiceVolume = 0;
  bool PaymentAlertOn = false;
  bool TypewriterEffectOn = false;
  int BattleCameraMode = 0;  // 1 dynamic, 2 static
  bool BattleAutoMode = false;
  int BattleSpeed = 0;  // 1, 2 or 3
  bool BattleShakeCamera = false;
  FIELDS(EnergySaving, EffectQuality, SoundOn, SoundVolume, BgmOn, BgmVolume, SeOn, SeVolume, VoiceOn, VoiceVolume,
         PaymentAlertOn, TypewriterEffectOn, BattleCameraMode, BattleAutoMode, BattleSpeed, BattleShakeCamera)
};

// Adds no field and passes on the list of its base, so a new setting is entered once and goes both
// ways. A fresh request says off and 0 throughout, not what the player has set; fill it from the
// current settings before changing one.
struct SettingSetRequest : SettingResponse {
  FIELDS_ON(SettingResponse)
};

struct SocialConnectConfirmRequest {
  // Text, not one of the enums, so a misspelt platform is not caught by the compiler.
  std::string PlatformKind;
  std::string SocialId;
  FIELDS(PlatformKind, SocialId)
};

struct SocialConnectConfirmResponse {
  // The profile that the social account leads to, which need not be that of the current player.
  Rec<UserProfileResponse> TargetUserProfile;
  FIELDS(TargetUserProfile)
};

struct SocialConnectRegisterRequest {
  std::string SocialId;
  FIELDS(SocialId)
};

struct SocialConnectRegisterResponse {
  Rec<CommonItemResponse> Item;
  FIELDS(Item)
};

struct SocialConnectSubmitRequest {
  std::string SocialId;
  // Environment and device go along here, while the register request sends the social id alone.
  ServerEnvironmentKind EnvironmentKind{};
  std::string Uuid;
  std::string DeviceId;
  FIELDS(SocialId, EnvironmentKind, Uuid, DeviceId)
};

}  // namespace CorvaneServer

// Must name each record above, and each needs its RECORD line in Account.cpp.
EXTERN_RECORD(CorvaneServer::CoordinationRegisterRequest);
EXTERN_RECORD(CorvaneServer::CoordinationSubmitRequest);
EXTERN_RECORD(CorvaneServer::CoordinationVerifyRequest);
EXTERN_RECORD(CorvaneServer::CoordinationVerifyResponse);
EXTERN_RECORD(CorvaneServer::DirectMessageGetResponse);
EXTERN_RECORD(CorvaneServer::DirectMessageReadRequest);
EXTERN_RECORD(CorvaneServer::DirectMessageResponse);
EXTERN_RECORD(CorvaneServer::ReviewGuidanceAnswerRequest);
EXTERN_RECORD(CorvaneServer::SettingResponse);
EXTERN_RECORD(CorvaneServer::SettingSetRequest);
EXTERN_RECORD(CorvaneServer::SocialConnectConfirmRequest);
EXTERN_RECORD(CorvaneServer::SocialConnectConfirmResponse);
EXTERN_RECORD(CorvaneServer::SocialConnectRegisterRequest);
EXTERN_RECORD(CorvaneServer::SocialConnectRegisterResponse);
EXTERN_RECORD(CorvaneServer::SocialConnectSubmitRequest);
