/*
 * Swaps the canvas's main camera by name, shakes the boss world behind the top screen and builds
 * an idling boss puppet. The camera functions are static and keep no state: they compare the given
 * name with the camera that is main at that moment. The light does have state, in
 * _currentLightName, which ShowLight and DeleteLight share and OnClose clears, so the light on
 * record goes when the controller closes.
 */
#include "game/raid/world/TeamRaidWorldController.h"

#include "engine/camera/CameraBrain.h"
#include "engine/render/Camera.h"
#include "game/core/define/Name.h"
#include "game/framework/Common.h"
#include "game/framework/window/MainCanvas.h"
#include "game/net/records/TeamRaid.h"
#include "game/puppet/assets/ClientBattlePuppet.h"
#include "game/puppet/assets/PuppetManager.h"
#include "game/raid/world/TeamRaidTopBossGroupWorld.h"
#include "game/stage/CameraManager.h"
#include "game/stage/LightManager.h"

REGISTER(TeamRaidWorldController);

namespace {

bool IsMainCameraNamed(const std::string& name) {
  return Common::MainCanvas().MainCamera()->SceneObject()->Name() == name;
}

}  // namespace

void TeamRaidWorldController::OnClose() { DeleteLight(); }

void TeamRaidWorldController::CreateCamera(const std::string& cameraName) {
  if (IsMainCameraNamed(cameraName)) return;
  engine::Ref<engine::Camera> camera = Common::Camera().GetCamera(cameraName);
  // A name that finds no camera leaves the present main camera in place.
  if (!camera) return;
  camera->SceneObject()->SetTag("MainCamera");
  Common::MainCanvas().SetMainCamera(camera);
}

void TeamRaidWorldController::DeleteCamera(const std::string& cameraName) {
  // Given the usual camera's own name, this changes nothing: CreateCamera sees that it is main
  // already and returns.
  if (IsMainCameraNamed(cameraName)) CreateCamera(Define::Name::Camera::Main);
}

engine::Ref<engine::CameraBrain> TeamRaidWorldController::GetCameraBrain(const std::string& cameraName) {
  if (!IsMainCameraNamed(cameraName)) return {};
  return Common::MainCanvas().MainCamera()->SceneObject()->Get<engine::CameraBrain>();
}

engine::Routine TeamRaidWorldController::ShakeCamera(float animationTime, float delaySec) {
  while (!TeamRaidTopBgAsset) co_await engine::NextFrame();
  // Taken once, so that the stop reaches the world that was started even if the field changes
  // during the waits. With a delay of 0.5 and an animation time of 2, the noise runs from 0.5 to
  // 2.5 seconds after the world is found.
  engine::Ref<TeamRaidTopBossGroupWorld> world = TeamRaidTopBgAsset;
  co_await engine::Seconds(delaySec);
  if (world) world->StartNoiseAnimation();
  co_await engine::Seconds(animationTime);
  if (world) world->StopNoiseAnimation();
}

void TeamRaidWorldController::ShowLight(const std::string& costume) {
  std::string name = GetPreset(costume).LightStoreName;
  // A costume whose preset names no light leaves the former light on.
  if (name.empty()) return;
  if (name != _currentLightName) DeleteLight();
  _currentLightName = name;
  Common::Light().ShowLight(name);
}

void TeamRaidWorldController::DeleteLight() {
  // The name is emptied as it is handed over, so a second call in a row does nothing.
  if (!_currentLightName.empty()) Common::Light().DeleteLight(std::exchange(_currentLightName, ""));
}

TeamRaidTopBossDetailPresetSetting TeamRaidWorldController::GetPreset(const std::string& costume) const {
  return _settingStore->GetPresetSetting(costume);
}

engine::Stream<std::shared_ptr<IClientPuppet>> TeamRaidWorldController::CreateBossDetailPuppet(
    const CorvaneServer::TeamRaidBossResponse& boss, const engine::Ref<engine::Transform>& parent) {
  return Common::Puppet()
      .CreateClientBattlePuppetWithMotionDownload({.UnifiedName = boss.ZoomUpBossUnifiedName,
                                                   .CostumeId = boss.ZoomUpBossCostumeId,
                                                   .PuppetName = boss.ZoomUpBossPuppetName,
                                                   .Equip = true,
                                                   .IsEnemy = true,
                                                   .Preset = boss.ZoomUpBossPreset,
                                                   .Element = boss.ZoomUpBossElement})
      .Select([parent](const std::shared_ptr<IClientPuppet>& puppet) {
        // The null is passed on, so the subscriber has to check for it.
        if (!puppet) return puppet;
        puppet->SetParent(parent);
        puppet->SetPosition({});
        puppet->SetAngle({});
        puppet->Show();
        puppet->PlayIdle({}, true);
        return puppet;
      });
}
