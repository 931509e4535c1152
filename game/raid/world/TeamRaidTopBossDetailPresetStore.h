#pragma once
#include <string>
#include <vector>

#include "engine/files/Resources.h"

struct TeamRaidTopBossDetailPresetSetting {
  std::string PresetId;  // a costume
  engine::Vec3 BossPosition{1, 1, 1}, BossAngle{1, 1, 1};
  float BossScale = 1;
  std::string LightStoreName;
  FIELDS(PresetId, BossPosition, BossAngle, BossScale, LightStoreName)
};

// Where each boss stands on its detail screen, and in which light.
class TeamRaidTopBossDetailPresetStore : public engine::DataAsset {
public:
  // For an unknown one the defaults, without a light.
  TeamRaidTopBossDetailPresetSetting GetPresetSetting(const std::string& presetId) const;

private:
  std::vector<TeamRaidTopBossDetailPresetSetting> _settingList;
  FIELDS(_settingList)
};
