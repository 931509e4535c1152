#pragma once
#include "game/data/GameQualityTable.h"
#include "game/data/fwd.h"
#include "game/framework/component/CorvaneSingletonBehaviour.h"
#include "game/net/records/Account.h"
#include "game/widgets/fwd.h"

// The player's settings. Panels edit SettingData in place and then call SettingSet.
class SettingManager : public CorvaneSingletonBehaviour<SettingManager> {
public:
  // What the server keeps for the player, and the graphic quality, which belongs to the device alone.
  struct GameSetting : CorvaneServer::SettingResponse {
    int GraphicQuality = 2;  // a GraphicQualityKind
    GameSetting();           // those of a new player
    FIELDS_ON(SettingResponse, GraphicQuality)
  };

  GameSetting SettingData;

  void OnCreate() override;
  void OnInitialization() override;
  void OnClose() override;

  // Saves what has changed; then come the callback and the new sound and quality.
  void SettingSet(engine::Callback callback = {});
  // For a panel's save button, which is grey from then on. After a refusal the settings are as before, and it lives
  // again.
  void SaveBy(const engine::Ref<SimpleButton>& saveButton, const GameSetting& chosen, engine::Callback callback);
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
