#pragma once
#include <memory>
#include <string>

#include "game/framework/component/ControllerBase.h"
#include "game/raid/fwd.h"
#include "game/raid/world/TeamRaidTopBossDetailPresetStore.h"

class IClientPuppet;

// Cameras, light and boss of the worlds behind the raid's screens.
class TeamRaidWorldController : public ControllerBase {
public:
  // That of the present top screen, if there is one.
  engine::Ref<TeamRaidTopBossGroupWorld> TeamRaidTopBgAsset;

  void OnClose() override;

  // It becomes the main camera, in place of the one that is.
  static void CreateCamera(const std::string& cameraName);
  // If it is the main camera, the usual one comes back.
  static void DeleteCamera(const std::string& cameraName);
  // None unless that is the main camera.
  static engine::Ref<engine::CameraBrain> GetCameraBrain(const std::string& cameraName);
  // The delay runs once the top's world is there.
  engine::Routine ShakeCamera(float animationTime, float delaySec);

  // The cameras of the raid have no animations of their own.
  void RegisterCameraAnimation() {}
  void ClearCameraAnimation() {}
  void PlayCameraAnimation() {}

  void ShowLight(const std::string& costume);
  void DeleteLight();

  TeamRaidTopBossDetailPresetSetting GetPreset(const std::string& costume) const;
  // Idling below the parent; none when it cannot be made. It lives while the caller keeps it.
  engine::Stream<std::shared_ptr<IClientPuppet>> CreateBossDetailPuppet(const CorvaneServer::TeamRaidBossResponse& boss,
                                                                        const engine::Ref<engine::Transform>& parent);

private:
  engine::Ref<TeamRaidTopBossDetailPresetStore> _settingStore;
  std::string _currentLightName;
  FIELDS_ON(ControllerBase, _settingStore)
};
