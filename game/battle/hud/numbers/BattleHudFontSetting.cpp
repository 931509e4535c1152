/*
 * Looks up a row by kind or by the name for drops; the first match wins and row 0 stands in, so
 * Settings must not be empty.
 */
#include "game/battle/hud/numbers/BattleHudFontSetting.h"

REGISTER(BattleHudFontSetting);

const BattleHudFontSetting::HudFontSetting& BattleHudFontSetting::Find(
    CorvaneServer::BattleEffectLogTextKind kind) const {
  auto found = std::ranges::find(Settings, kind, &HudFontSetting::Kind);
  return found == Settings.end() ? Settings.at(0) : *found;
}

const BattleHudFontSetting::HudFontSetting& BattleHudFontSetting::ForDrops() const {
  auto found = std::ranges::find(Settings, "Drop", &HudFontSetting::Name);
  return found == Settings.end() ? Settings.at(0) : *found;
}
