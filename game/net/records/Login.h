/*
 * Describes what a client exchanges while starting up: finding its server, checking for
 * maintenance or a locked account, logging in and loading the master files.
 * ServerEnvironmentResponse and MobileLoginResponse both deliver an address that later requests
 * depend on, so each has to be handled before anything is sent there. MobileLoginResponse nests
 * its application data and settings under mobile, while LumiveilResponse holds similar data flat
 * and shares the same Usersettinglist type. Master data comes as text, one MasterRawDataResponse
 * per file.
 */
#pragma once
#include "engine/reflect/Fields.h"
#include "game/net/records/Kinds.h"
#include "game/net/records/fwd.h"

namespace CorvaneServer {

// Not the numbering of ServerEnvironmentKind: 1 and 2 correspond, but 3 is VexaGamesStore here and
// VexaAndroid there, so do not cast one to the other.
enum class ServerEnvironmentStoreKind { AppStore = 1, GooglePlayStore = 2, VexaGamesStore = 3 };
ENUM_NAMES(ServerEnvironmentStoreKind, AppStore, GooglePlayStore, VexaGamesStore)

struct LoginAccountLockedInformationResponse {
  bool HasAccountLocked = false;
  std::string Contents;
  FIELDS(HasAccountLocked, Contents)
};

struct LoginGetLoginLimitRequest {
  std::string PlatformUserId;
  std::string Uuid;
  ServerEnvironmentKind EnvironmentKind{};
  FIELDS(PlatformUserId, Uuid, EnvironmentKind)
};

struct LoginGetLoginLimitResponse {
  // Maintenance and account lock are reported side by side, each with its own flag and Contents,
  // so looking at one says nothing about the other.
  Rec<LoginMaintenanceInformationResponse> Maintenance;
  Rec<LoginAccountLockedInformationResponse> AcocountLocked;
  FIELDS(Maintenance, AcocountLocked)
};

struct LoginMaintenanceInformationResponse {
  bool IsUnderMaintenance = false;
  std::string Contents;
  FIELDS(IsUnderMaintenance, Contents)
};

struct MasterGetRawAllResponse {
  // Holds the same per-file record as MasterGetRawResponse, so one routine can take in either
  // reply.
  std::vector<Rec<MasterRawDataResponse>> RawDataList;
  FIELDS(RawDataList)
};

struct MasterGetRawRequest {
  std::string File;
  FIELDS(File)
};

struct MasterGetRawResponse {
  Rec<MasterRawDataResponse> RawData;
  FIELDS(RawData)
};

// One CSV file.
struct MasterRawDataResponse {
  std::string File;  // folder and name: "Text/card"
  std::string Contents;
  FIELDS(File, Contents)
};

// Body of "Login".
struct MobileLoginRequest {
  std::string opensocial_app_id;
  std::string uuid;
  std::string device_id;
  FIELDS(opensocial_app_id, uuid, device_id)
};

// The names are the portal's, also in case.
struct MobileLoginResponse {
  struct Application {
    std::string serverUrl;  // end point of every later request
    std::string platformApiUrl;
    std::string platformTopUrl;
    std::string buildUrl;
    std::string webStaticUrl;
    std::string delvoApiUrl;
    int delvoVersion = 0;
    int delvoEnvironment = 0;  // 1 development, 2 staging, 3 production, 4 review; 0: none
    bool isR = false;
    // A negative flag: the initial false means that the crypto is not disabled.
    bool disableApiCrypto = false;
    FIELDS(serverUrl, platformApiUrl, platformTopUrl, buildUrl, webStaticUrl, delvoApiUrl, delvoVersion,
           delvoEnvironment, isR, disableApiCrypto)
  };

  // Pairs a setting with its default, both of type T, and starts them at 0, 0.0 or false. The
  // aliases below add names but no new types: Soundon and Bgmon are both UserSetting<bool>, so the
  // compiler does not notice when one is passed for the other.
  template <class T>
  struct UserSetting {
    T value{};
    T defaultValue{};
    FIELDS(value, defaultValue)
  };
  using Graphicquality = UserSetting<int>;
  using Soundon = UserSetting<bool>;
  using Soundvolume = UserSetting<float>;
  using Bgmon = UserSetting<bool>;
  using Bgmvolume = UserSetting<float>;
  using Seon = UserSetting<bool>;
  using Sevolume = UserSetting<float>;
  using Voiceon = UserSetting<bool>;
  using Voicevolume = UserSetting<float>;
  using Paymentalerton = UserSetting<bool>;
  using Disabletypewritereffect = UserSetting<bool>;
  using Cameramode = UserSetting<int>;
  struct Usersettinglist {
    Rec<Graphicquality> graphicQuality;
    Rec<Soundon> soundOn;
    Rec<Soundvolume> soundVolume;
    Rec<Bgmon> bgmOn;
    Rec<Bgmvolume> bgmVolume;
    Rec<Seon> seOn;
    Rec<Sevolume> seVolume;
    Rec<Voiceon> voiceOn;
    Rec<Voicevolume> voiceVolume;
    Rec<Paymentalerton> paymentAlertOn;
    // The sense is the reverse of TypewriterEffectOn in SettingResponse: true stands for the
    // effect being off here, so the value must be negated when it is carried over.
    Rec<Disabletypewritereffect> disableTypeWriterEffect;
    Rec<Cameramode> cameraMode;
    FIELDS(graphicQuality, soundOn, soundVolume, bgmOn, bgmVolume, seOn, seVolume, voiceOn, voiceVolume, paymentAlertOn,
           disableTypeWriterEffect, cameraMode)
  };

  // Groups what the client needs after login: the addresses, the settings and the transition code
  // to start with.
  struct Mobile {
    Rec<Application> application;
    Rec<Usersettinglist> usersettinglist;
    std::string startTransitionCode;
    FIELDS(application, usersettinglist, startTransitionCode)
  };

  std::string status;
  std::string userId;
  std::string platformUserId;
  std::string sessionId;
  // A string, although the flags in Application are bools, so it has to be compared as text.
  std::string isFirstTime;
  Rec<Mobile> mobile;
  // An int beside the textual userId and platformUserId; the three are separate fields and do not
  // stand in for one another.
  int serverUserId = 0;
  FIELDS(status, userId, platformUserId, sessionId, isFirstTime, mobile, serverUserId)
};

struct ServerEnvironmentRequest {
  CorvaneServer::ServerEnvironmentStoreKind ServerEnvironmentStoreKind{};
  std::string AppVersion;
  std::string Uuid;
  FIELDS(ServerEnvironmentStoreKind, AppVersion, Uuid)
};

struct ServerEnvironmentResponse {
  std::string ServerUrl;  // end point of every later request
  bool EnableUpdate = false;
  bool IsProd = false;
  FIELDS(ServerUrl, EnableUpdate, IsProd)
};

}  // namespace CorvaneServer

// Boot data that the portal's page hands to a client that runs inside it.
struct LumiveilResponse {
  using Usersettinglist = CorvaneServer::MobileLoginResponse::Usersettinglist;

  // The names differ from those in MobileLoginResponse even where the data corresponds: sessid
  // here is sessionId there, and userSettingList here is usersettinglist there. There is no
  // delvoVersion or delvoEnvironment in this record.
  std::string serverUrl;
  std::string vexaApiUrl;
  std::string buildUrl;
  std::string webStaticUrl;
  std::string delvoApiUrl;
  bool isR = false;
  std::string sessid;
  std::string userId;
  // The struct lies outside namespace CorvaneServer, hence the full engine::Rec.
  engine::Rec<Usersettinglist> userSettingList;
  std::string platformApiUrl;
  bool disableApiCrypto = false;
  std::string startTransitionCode;
  FIELDS(serverUrl, vexaApiUrl, buildUrl, webStaticUrl, delvoApiUrl, isR, sessid, userId, userSettingList,
         platformApiUrl, disableApiCrypto, startTransitionCode)
};

EXTERN_RECORD(CorvaneServer::LoginAccountLockedInformationResponse);
EXTERN_RECORD(CorvaneServer::LoginGetLoginLimitRequest);
EXTERN_RECORD(CorvaneServer::LoginGetLoginLimitResponse);
EXTERN_RECORD(CorvaneServer::LoginMaintenanceInformationResponse);
EXTERN_RECORD(CorvaneServer::MasterGetRawAllResponse);
EXTERN_RECORD(CorvaneServer::MasterGetRawRequest);
EXTERN_RECORD(CorvaneServer::MasterGetRawResponse);
EXTERN_RECORD(CorvaneServer::MasterRawDataResponse);
EXTERN_RECORD(CorvaneServer::MobileLoginRequest);
EXTERN_RECORD(CorvaneServer::MobileLoginResponse);
EXTERN_RECORD(CorvaneServer::ServerEnvironmentRequest);
EXTERN_RECORD(CorvaneServer::ServerEnvironmentResponse);
EXTERN_RECORD(CorvaneServer::MobileLoginResponse::Application);
// The twelve setting aliases come down to these three types: two int, four float and six bool
// settings.
EXTERN_RECORD(CorvaneServer::MobileLoginResponse::UserSetting<int>);
EXTERN_RECORD(CorvaneServer::MobileLoginResponse::UserSetting<float>);
EXTERN_RECORD(CorvaneServer::MobileLoginResponse::UserSetting<bool>);
EXTERN_RECORD(CorvaneServer::MobileLoginResponse::Usersettinglist);
EXTERN_RECORD(CorvaneServer::MobileLoginResponse::Mobile);
EXTERN_RECORD(LumiveilResponse);
