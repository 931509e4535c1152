/*
 * Looks up, by puppet kind, where attackers stop and how huds, impacts, barriers and effects are
 * placed or sized. The stage is mirrored around x = 0, so the arts rows hold distances without a
 * side, and SideOf supplies the sign from the target's place. A missing row for the target kind is
 * logged and gives the origin, while the other lookups fall back silently.
 */
#include "game/battle/direction/puppet/CharacterLocator.h"

#include "game/battle/direction/DirectionUtility.h"
#include "game/core/LogUtility.h"

REGISTER(CharacterLocator);

using DirectionUtility::FirstRow;

namespace {

constexpr const char* NoArtsRow = "関連リグアーツ時の移動地点が設定されていない";

float SideOf(engine::Vec3 place) { return place.x >= 0 ? 1 : -1; }

engine::Vec3 NoPlace(const char* error) {
  LogUtility::LogError(error);
  return {};
}

}  // namespace

engine::Vec3 CharacterLocator::GetArtsTargetLocation(Kind triggerKind, Kind targetKind, engine::Vec3 target,
                                                     engine::Vec3 optionalOffset) const {
  const ArtsOffset* row = FirstRow(_artsOffsetList, &ArtsOffset::TargetKind, targetKind);
  if (!row) return NoPlace(NoArtsRow);
  const auto* entry = FirstRow(row->TransitionOffset, &ArtsTransitionOffset::TriggerKind, triggerKind);
  // Without an entry for the attacker the stop is the target's own place.
  if (!entry) return target;
  // A zero vector means that no offset was given, so a caller cannot ask for a stop at exactly
  // zero distance this way.
  engine::Vec3 offset = optionalOffset == engine::Vec3{} ? entry->Offset : optionalOffset;
  // With an offset of 1.5 a target at x = 3 gives 1.5, and one at -3 gives -1.5. The y of the
  // offset is ignored.
  return target - engine::Vec3{offset.x, 0, offset.z} * SideOf(target);
}

engine::Vec3 CharacterLocator::GetMultiArtsTargetLocation(Kind triggerKind, Kind targetKind, engine::Vec3 target,
                                                          engine::Vec3 optionalOffset) const {
  const MutiArts* row = FirstRow(_multiArtsLocationList, &MutiArts::TargetKind, targetKind);
  if (!row) return NoPlace(NoArtsRow);
  const auto* entry = FirstRow(row->LocationList, &MultiArtsLocation::TriggerKind, triggerKind);
  if (!entry) return NoPlace("アーツしてくるパペットの種類は設定されていない");
  float x = optionalOffset == engine::Vec3{} ? entry->LocationX : optionalOffset.x;
  // The stop lies across the middle from the target: a location of 2 gives -2 for targets on the
  // right.
  return {-x * SideOf(target), 0, 0};
}

engine::Vec3 CharacterLocator::GetVitalHudOffset(Kind puppetKind) const {
  const KindOffset* row = FirstRow(_vitalHudOffsetList, &KindOffset::PuppetKind, puppetKind);
  return row ? row->Offset : engine::Vec3{};
}

engine::Vec3 CharacterLocator::GetImpactOffset(Kind puppetKind, Define::Battle::ImpactKind impactKind,
                                               bool isBreak) const {
  const ImpactOffset* row = FirstRow(_impactOffsetList, &ImpactOffset::PuppetKind, puppetKind);
  if (!row || impactKind != Define::Battle::ImpactKind::Damage) return {};
  return isBreak ? row->BreakOffset : row->Offset;
}

engine::Vec3 CharacterLocator::GetBarrierOffset(Kind puppetKind) const {
  const KindOffset* row = FirstRow(_barrierOffset, &KindOffset::PuppetKind, puppetKind);
  return row ? row->Offset : engine::Vec3{};
}

float CharacterLocator::GetEffectSize(Kind puppetKind, Define::Puppet::ScaleKind scaleKind) const {
  const EffectSize* row = FirstRow(_effectSizeList, &EffectSize::PuppetKind, puppetKind);
  if (!row) return 1;
  for (auto kind : {scaleKind, Define::Puppet::ScaleKind::S}) {
    const auto* entry = FirstRow(row->EffectSizeByScaleKindList, &EffectSizeByScaleKind::ScaleKind, kind);
    if (entry) return entry->Size;
  }
  return 1;
}
