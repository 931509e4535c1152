/*
 * Answers which camera setting and which offsets a skill uses for a given pairing of trigger and
 * target. The lookups walk the asset's own tables and take the first row that matches, so the
 * order of the rows counts where several fit.
 */
#include "game/battle/direction/skill/BattleTimelineAsset.h"

#include "game/battle/direction/DirectionUtility.h"
#include "game/stage/camera/VirtualCameraGroupController.h"

REGISTER(BattleTimelineAsset);

void BattleTimelineAsset::SetAssets(const engine::Ref<engine::Timeline>& skill,
                                    const engine::Ref<engine::Timeline>& sound,
                                    const engine::Ref<engine::SceneObject>& motionEffect) {
  _skillTimeline = skill;
  _soundTimeline = sound;
  _motionEffectParticle = motionEffect;
}

std::optional<CameraSetting> BattleTimelineAsset::GetCameraTimelineSetting(
    Define::Battle::PlayerKind playerKind, Define::Timeline::DirectionSkillKind skillKind,
    CameraTimelineMaster::TimelinePuppetKind triggerKind, CameraTimelineMaster::TimelinePuppetKind targetKind) const {
  // Fits may accept more than one row, so a row placed earlier hides a later one that fits the
  // same case. An empty table gives nullopt, just as one without a fitting row does.
  const auto* found = DirectionUtility::FirstRow(_optionalCameraTimelineTables, [&](const auto& row) {
    return row.Fits(playerKind, skillKind, triggerKind, targetKind);
  });
  return found ? std::optional(found->Setting) : std::nullopt;
}

engine::Vec3 BattleTimelineAsset::GetOffsetArts(PuppetKind triggerKind, PuppetKind targetKind) const {
  using DirectionUtility::FirstRow;
  // Rows are grouped by target and then by trigger, the reverse of the parameters. Both have the
  // same type, so the compiler will not notice if they are swapped.
  const auto* row = FirstRow(_artsOffsetList, &CharacterLocator::ArtsOffset::TargetKind, targetKind);
  if (!row) return {};
  const auto* entry =
      FirstRow(row->TransitionOffset, &CharacterLocator::ArtsTransitionOffset::TriggerKind, triggerKind);
  return entry ? entry->Offset : engine::Vec3{};
}

engine::Vec3 BattleTimelineAsset::GetOffsetMultiArts(PuppetKind triggerKind, PuppetKind targetKind) const {
  using DirectionUtility::FirstRow;
  const auto* row = FirstRow(_multiArtsLocationList, &CharacterLocator::MutiArts::TargetKind, targetKind);
  if (!row) return {};
  const auto* entry = FirstRow(row->LocationList, &CharacterLocator::MultiArtsLocation::TriggerKind, triggerKind);
  // These rows hold a sideways place only: a LocationX of 1.5 gives (1.5, 0, 0).
  return {entry ? entry->LocationX : 0, 0, 0};
}
