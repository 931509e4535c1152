/*
 * Dresses the sky for a raid that is open or closed and prepares the camera's noise. SetData
 * writes a whole setting into the material, and SetOverrideTexture then replaces three of its four
 * textures with downloaded ones, so the two have to be called in this order. A failed download is
 * logged and ends only its own load.
 */
#include "game/raid/world/TeamRaidTopBossGroupWorld.h"

#include "engine/render/Material.h"
#include "engine/render/Renderer.h"
#include "engine/render/Texture.h"
#include "game/battle/direction/camera/BattlePerlinNoiseComponent.h"
#include "game/core/LogUtility.h"
#include "game/core/define/Name.h"
#include "game/core/define/TeamRaid.h"
#include "game/raid/world/TeamRaidWorldBase.h"
#include "game/stage/picture/Background2dDownloader.h"

REGISTER(TeamRaidTopBossGroupWorld);

TeamRaidTopBossGroupWorld::TeamRaidTopBossGroupWorld() : TeamRaidWorldBase(Define::Name::Camera::TeamRaidTop) {}

void TeamRaidTopBossGroupWorld::OnInitialization() {
  TeamRaidWorldBase::OnInitialization();
  _noise->Initialization();
  _noise->AmplitudeGain = _noise->FrequencyGain = 1;
}

// Each value of the setting is written, so nothing of the other one is left after a change of
// period.
void TeamRaidTopBossGroupWorld::SetData(bool isInPeriod) {
  const MaterialSetting& setting = isInPeriod ? _inPeriodSetting : _outPeriodSetting;
  engine::Material& material = *_worldRenderer->Material();
  material.SetTexture("_UVmapTexture", setting.UvMapTexture);
  material.SetFloat("_flow_speed", setting.FlowSpeed);
  material.SetTexture("_BackgroundImage", setting.BackgroundImage);
  material.SetFloat("_FlowmapScrollVector", setting.FlowScrollVector);
  material.SetTexture("_FlowmapTexture", setting.FlowmapTexture);
  material.SetColor("_BackgroundColorMultiplier", setting.BackgroundColorMultiplier);
  material.SetTexture("_MainImage", setting.MainImage);
  material.SetColor("_MainImageColorMultiplier", setting.MainImageColorMultiplier);
  material.SetColor("_MasterColorMultiplier", setting.MasterColorMultiplier);
  material.SetFloat("_MainImageHueOffset", setting.MainImageHueOffset);
  material.SetFloat("_MasterContrast", setting.MasterContrast);
}

engine::Routine TeamRaidTopBossGroupWorld::SetOverrideTexture(bool isInPeriod) {
  namespace Asset = Define::TeamRaid::AssetBundle;
  // All three loads are started before the first is awaited, so they run side by side. Only the
  // gradient depends on the period.
  const engine::Run loads[]{
      engine::Start(*this, LoadTexture(Asset::TopBgColor, "_MainImage")),
      engine::Start(*this, LoadTexture(isInPeriod ? Asset::TopBgGrad : Asset::TopBgGradInverted, "_BackgroundImage")),
      engine::Start(*this, LoadTexture(Asset::TopBgNormal, "_UVmapTexture"))};
  // Awaited one by one, which takes no longer than the slowest load.
  for (engine::Run load : loads) co_await load;
}

// The name is copied because the routine outlives the call. The property is only a pointer and
// must stay valid until the download ends, as the literals passed above do.
engine::Routine TeamRaidTopBossGroupWorld::LoadTexture(std::string assetName, const char* property) {
  try {
    auto texture = co_await Background2dDownloader::Download<engine::Texture>(assetName);
    // An empty result and a null texture both leave the material as it is, without a log entry.
    if (texture && *texture) _worldRenderer->Material()->SetTexture(property, *texture);
  } catch (const std::exception& error) {
    LogUtility::LogError(error.what(), SceneObject()->Name());
  }
}
