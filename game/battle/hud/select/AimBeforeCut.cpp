/*
 * Works out whom a tap was meant for when the targets have just moved. Remember stores the touch
 * areas of the available targets with the time, and MeantUnit compares a tap with them for a short
 * while. Later, or if the tap lies in no stored place, the unit that was met stands.
 */
#include "game/battle/hud/select/AimBeforeCut.h"

#include "engine/app/Time.h"
#include "engine/input/Input.h"
#include "engine/ui/PointerEvent.h"
#include "game/battle/hud/select/SkillTargetUnitButton.h"
#include "game/battle/hud/unit/BattleUnitHudComponent.h"
#include "game/battle/hud/unit/UnitFigure.h"

namespace {

// Seconds. Until the first nobody can have answered to the new view; until the other a tap beside all is a late one.
constexpr double Blind = 0.25, Late = 0.8;

}  // namespace

void AimBeforeCut::Remember(const BattlePawns& targets, const PlayableHudController& huds) {
  _time = engine::Time::UnscaledNow();
  _places.clear();
  for (const BattlePawn& pawn : targets) {
    const auto& hud = pawn->UnitHudComponent;
    if (!hud || !hud->SkillTargetUnitButton()->IsAvailableTarget()) continue;
    if (auto place = huds.TouchAreaOf(*hud)) _places[pawn->UnitId] = *place;
  }
}

int AimBeforeCut::MeantUnit(int metUnit, const PlayableHudController& huds) const {
  // After half a second a unit that was met counts as meant, while a tap on nobody is still
  // compared.
  if (engine::Time::UnscaledNow() - _time > (metUnit ? Blind : Late)) return metUnit;
  auto tap = engine::PointerIn(*huds.RectTransform(), engine::Input::PointerPosition());
  auto stoodThere = [&](int unit) {
    auto place = _places.find(unit);
    return tap && place != _places.end() && place->second.Contains(*tap);
  };
  if (stoodThere(metUnit)) return metUnit;
  int nearest = metUnit;
  for (const auto& [unit, place] : _places) {
    if (!stoodThere(unit)) continue;
    // Here metUnit means that none is found yet: the tap is not in its stored place, so the loop
    // can't choose it, and at() only gets units that are in the map.
    if (nearest == metUnit || DistanceTo(place, *tap) < DistanceTo(_places.at(nearest), *tap)) nearest = unit;
  }
  return nearest;
}
