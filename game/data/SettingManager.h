#pragma once
#include "game/data/GameQualityTable.h"
#include "game/data/fwd.h"
#include "game/framework/CorvaneSingletonBehaviour.h"

// The player's settings. Panels edit SettingData in place and then call SettingSet.
class SettingManager : public CorvaneSingletonBehaviour<SettingManager> {
public:
  struct GameSetting {
    int GraphicQuality = 2;  // a GraphicQualityKind
    bool EnergySaving = true;
    int EffectQuality = 2;  // an EffectQualityKind
    bool SoundOn = true;
    float SoundVolume = 0.8f;
    bool BgmOn = true;
    float BgmVolume = 1;
    bool SeOn = true;
    float SeVolume = 1;
    bool VoiceOn = true;
    float VoiceVolume = 1;
    bool PaymentAlertOn = true;
    bool TypewriterEffectOn = true;
    int BattleCameraMode = 1;  // 1 dynamic, 2 static
    bool BattleAutoMode = false;
    int BattleSpeed = 1;  // 1, 2 or 3
    bool BattleShakeCamera = true;
    FIELDS(GraphicQuality, EnergySaving, EffectQuality, SoundOn, SoundVolume, BgmOn, BgmVolume, SeOn, SeVolume, VoiceOn,
           VoiceVolume, PaymentAlertOn, TypewriterEffectOn, BattleCameraMode, BattleAutoMode, BattleSpeed,
           BattleShakeCamera)
  };

  GameSetting SettingData;

  void OnCreate() override;
  void OnInitialization() override;
  void OnClose() override;

  // Saves what has changed; then come the callback and the new sound and quality.
  void SettingSet(engine::Callback callback = {});
  engine::Stream<GameSetting> SettingGetAsObservable();
  engine::Stream<bool> SettingSetAsObservable();
  // Back to what was last saved.
  GameSetting& RollBack();

  const ::GameQualityTable::EffectQualitySetting* GetEffectQualitySetting(EffectQualityKind kind) const;
  const ::GameQualityTable::GraphicQualitySetting* GetGraphicQualitySetting(GraphicQualityKind kind) const;
  const ::GameQualityTable::EnergySavingSetting* GetEnergySavingSetting(bool isEnergySaving) const;
  engine::Ref<::GameQualityTable> GameQualityTable() const { return _gameQualityTable; }
  engine::Ref<SettingController> Controller() const { return _settingController; }

private:
  engine::Ref<SettingController> _settingController;
  engine::Ref<::GameQualityTable> _gameQualityTable;
  FIELDS_ON(SingletonBehaviour, _settingController, _gameQualityTable)
};
