/*
 * Finds a profile by its exact name. Param needs at least one entry, or at(0) throws.
 */
#include "game/battle/hud/numbers/BattleHudAnimationSetting.h"

REGISTER(BattleHudAnimationSetting);

const BattleHudAnimationSetting::AnimationParam& BattleHudAnimationSetting::Find(std::string_view name) const {
  auto found = std::ranges::find(Param, name, &AnimationParam::Name);
  return found == Param.end() ? Param.at(0) : *found;
}
