/*
 * Finds a boss's preset by a linear search. With duplicate ids the first one counts, and the
 * caller gets a copy.
 */
#include "game/raid/world/TeamRaidTopBossDetailPresetStore.h"

#include <algorithm>

REGISTER(TeamRaidTopBossDetailPresetStore);

TeamRaidTopBossDetailPresetSetting TeamRaidTopBossDetailPresetStore::GetPresetSetting(
    const std::string& presetId) const {
  auto found = std::ranges::find(_settingList, presetId, &TeamRaidTopBossDetailPresetSetting::PresetId);
  return found != _settingList.end() ? *found : TeamRaidTopBossDetailPresetSetting();
}
