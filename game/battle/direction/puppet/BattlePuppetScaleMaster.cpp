/*
 * Sorts a scale into a size kind: the first range that holds it wins, and a scale in no range
 * takes the one whose end is nearest.
 */
#include "game/battle/direction/puppet/BattlePuppetScaleMaster.h"

#include "game/core/GenericUtility.h"

REGISTER(BattlePuppetScaleMaster);

Define::Puppet::ScaleKind BattlePuppetScaleMaster::GetScaleKind(float scale) const {
  for (const ScaleDefine& range : _defineList) {
    if (range.MinRange <= scale && scale < range.MaxRange) return range.Kind;
  }
  auto distance = [scale](const ScaleDefine& range) {
    return std::min(std::abs(range.MinRange - scale), std::abs(range.MaxRange - scale));
  };
  return GenericUtility::MinElement(_defineList, distance).Kind;
}
