/*
 * Describes a sky with two sets of material values, one for the raid's period and one for the time
 * outside it. To the near and wide cameras of the base it adds a third with noise, which takes
 * turns with the wide one by priority.
 */
#pragma once
#include <string>

#include "game/raid/world/TeamRaidWorldBase.h"

class BattlePerlinNoiseComponent;

// The flowing sky behind the top screen.
class TeamRaidTopBossGroupWorld : public TeamRaidWorldBase {
public:
  // The values of the shader "Stage/RaidBackdrop".
  struct MaterialSetting {
    engine::Ref<engine::Texture> UvMapTexture, BackgroundImage, FlowmapTexture, MainImage;
    float FlowSpeed = 0, FlowScrollVector = 0;
    // White multiplies by 1, so a setting without colours of its own doesn't tint the images.
    engine::Color BackgroundColorMultiplier{1, 1, 1, 1}, MainImageColorMultiplier{1, 1, 1, 1};
    engine::Color MasterColorMultiplier{1, 1, 1, 1};
    float MainImageHueOffset = 0, MasterContrast = 1;
    FIELDS(UvMapTexture, BackgroundImage, FlowmapTexture, MainImage, FlowSpeed, FlowScrollVector,
           BackgroundColorMultiplier, MainImageColorMultiplier, MasterColorMultiplier, MainImageHueOffset,
           MasterContrast)
  };

  TeamRaidTopBossGroupWorld();
  void OnInitialization() override;

  void SetData(bool isInPeriod);
  // Downloads three of the textures. Where one fails, that of the setting stays.
  engine::Routine SetOverrideTexture(bool isInPeriod);
  // Changes only the noise camera and the wide one. The near camera keeps the priority that the
  // last zoom gave it.
  void StartNoiseAnimation() { Prefer(*_noiseCamera, *_zoomDownCamera); }
  void StopNoiseAnimation() { Prefer(*_zoomDownCamera, *_noiseCamera); }

private:
  engine::Routine LoadTexture(std::string assetName, const char* property);

  engine::Ref<engine::Renderer> _worldRenderer;
  // SetData picks one of them by isInPeriod and only reads it, so downloaded textures never end up
  // in a setting.
  MaterialSetting _inPeriodSetting, _outPeriodSetting;
  engine::Ref<engine::VirtualCamera> _noiseCamera;
  engine::Ref<BattlePerlinNoiseComponent> _noise;
  FIELDS_ON(TeamRaidWorldBase, _worldRenderer, _inPeriodSetting, _outPeriodSetting, _noiseCamera, _noise)
};
