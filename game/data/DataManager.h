#pragma once
#include <memory>

#include "engine/files/DateTime.h"
#include "game/core/define/Battle.h"
#include "game/data/GameQualityTable.h"
#include "game/data/UnlockNotices.h"
#include "game/data/fwd.h"
#include "game/framework/component/CorvaneSingletonBehaviour.h"
#include "game/net/fwd.h"
#include "game/net/records/Kinds.h"

namespace CorvaneServer {
enum class ServerEnvironmentStoreKind;
}

// What a login session knows beyond a single screen. It applies the common part of every answer of the server.
class DataManager : public CorvaneSingletonBehaviour<DataManager> {
public:
  struct GameQualitySetting {
    GameQualityTable::EffectQualitySetting EffectQualitySetting;
    GameQualityTable::GraphicQualitySetting GraphicQualitySetting;
    GameQualityTable::EnergySavingSetting EnergySavingSetting;
  };
  // The player's own settings while automatic repetition changes them.
  struct BattleTempSettings {
    bool IsUpdate = false;  // holds saved values
    bool IsSaved = false;   // they have been put back
    bool Auto = false;
    float Speed = 0;
    int GraphicQuality = 0;
    int EffectQuality = 0;
    bool IsEnergySaving = false;
  };

  engine::Rx<bool> IsFocusOnApplication;
  // The last answer. Setting it applies its common part, errors included.
  engine::Rx<engine::Rec<CorvaneServer::Response>> Response;
  // One record for life, whose rows are replaced.
  engine::Rx<std::shared_ptr<GameQualitySetting>> CurrentQuality;
  engine::Rx<engine::Rec<CorvaneServer::HomeButtonsResponse>> HomeButtons;
  Define::Battle::BattleKind BattleKind{};  // of the present or next battle
  bool IsContinueSabbath = false;           // an interrupted arena battle goes on
  std::string EpisodeName;                  // that the episode scene plays next
  engine::Rec<CorvaneServer::EpisodeAddLogRequest> EpisodeAddLogRequest;
  engine::Rx<std::vector<CorvaneServer::CharacterKind>> SelectableCharacters;
  BattleTempSettings AutoQuestTempSettings;
  bool IsAlreadyAutoQuestInfo = false;  // its explanation has been shown
  bool IsAdult = false;                 // the content-rating flag
  bool IsReview = false;                // the end point is a review environment
  std::string SessionId;
  bool DisableApiCrypto = false;
  std::string StartTransitionCode;  // to open after the boot

  DataManager();
  ~DataManager() override;
  void OnCreate() override;
  void OnInitialization() override;
  void OnFocus(bool hasFocus) override;

  // The server's clock.
  engine::DateTime Now() const;
  // Each midnight of that clock, for what shows how much a day has left.
  engine::Stream<engine::DateTime> NewDay();
  // Once, when that clock has reached the time. The sleep of the computer, which stops all timers, counts too.
  engine::Stream<> Reaches(engine::DateTime time);
  // In each frame the seconds until then, and an end with them.
  engine::Stream<float> Countdown(engine::DateTime time);
  UserDataHolder& User() const { return *_user; }
  ::UserEpisodeReleaseData& UserEpisodeReleaseData() const { return *_userEpisodeReleaseData; }
  // The cover of the first screen has gone.
  static bool StartingApp();
  static void SetStartingApp(bool isStarting);
  // One true, at once when it has.
  static engine::Stream<bool> StartingAppAsObservable();

  engine::Stream<> UnlockMessageObservable() const { return _unlockNotices.Signal(); }
  int UnLockMessageCount() const { return _unlockNotices.Count(); }
  // On, and the battle is a quest.
  bool IsAutoQuest() const;
  void SetIsAutoQuest(bool isAutoQuest);
  // The present value first.
  engine::Stream<bool> IsAutoQuestChangedAsObservable() const { return _isAutoQuestProperty; }
  void ClearWithError();

  engine::Ref<::CorvaneSetting> CorvaneSetting();
  CorvaneServer::ServerEnvironmentKind ServerEnvironmentKind() const {
    return CorvaneServer::ServerEnvironmentKind::Google;
  }
  CorvaneServer::ServerEnvironmentStoreKind ServerEnvironmentStoreKind() const;
  static int GetOsVersion();
  // From the settings to the screen.
  void ApplyGameQuality();
  // Marks on things that the player has not looked at yet.
  void AddNewFlag(int id);
  void RemoveNewFlag(int id);
  bool GetNewFlag(int id) const;
  void ExecuteMissionToast(const std::vector<engine::Rec<CorvaneServer::CommonMissionProgressResponse>>& list);

private:
  void Apply(const CorvaneServer::CommonResponse& common);
  static void ApplyToScreen(const GameQualitySetting& quality);

  std::unique_ptr<NewFlagEntity> _newFlagEntity;
  engine::TimeSpan _serverTimeSpan;  // the server's clock minus ours
  std::unique_ptr<::UserEpisodeReleaseData> _userEpisodeReleaseData;
  std::unique_ptr<UserDataHolder> _user;
  engine::Ref<::CorvaneSetting> _corvaneSetting;
  engine::Rx<bool> _isAutoQuestProperty;
  UnlockNotices _unlockNotices{*this};
  FIELDS_ON(SingletonBehaviour)
};
