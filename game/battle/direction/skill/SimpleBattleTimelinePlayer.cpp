/*
 * Stages one skill through a chain of calls on the timeline controller. SetTimeline stores the
 * skill, finds its asset and derives the camera work and the places from both; the other setters
 * add fades, impacts, voices and the background, and Play starts it all and gives the length. The
 * asset steers the chain: while it is null, the setters for fades, impacts and praise do nothing
 * and Play goes straight to the hit. SetTimeline therefore has to come before them for each skill.
 */
#include "game/battle/direction/skill/SimpleBattleTimelinePlayer.h"

#include "game/battle/direction/puppet/BattlePuppet.h"
#include "game/battle/direction/setup/PuppetSetup.h"
#include "game/battle/direction/skill/BattleTimelineAsset.h"
#include "game/battle/direction/skill/SkillTimelineMaster.h"
#include "game/battle/direction/skill/TimelineController.h"
#include "game/battle/flow/Converter.h"
#include "game/data/DataManager.h"
#include "game/framework/Common.h"
#include "game/net/CorvaneSetting.h"

REGISTER(SimpleBattleTimelinePlayer);

SimpleBattleTimelinePlayer& SimpleBattleTimelinePlayer::SetPuppetSetup(const engine::Ref<PuppetSetup>& puppetSetup) {
  _puppetSetup = puppetSetup;
  return *this;
}

SimpleBattleTimelinePlayer& SimpleBattleTimelinePlayer::SetTimeline(Skill skill) {
  // The skill is stored before anything else because the helpers below read it from the member:
  // GetTimelineAssets needs its kind, and the camera and place helpers need its trigger and
  // targets.
  _skill = std::move(skill);
  _asset = GetTimelineAssets(*_skill.Trigger, _skill.Optional);
  if (!_asset) return *this;
  ::TimelineController& hub = *_timelineController;
  hub.SetSkillTimeline(_asset);
  // An asset that holds no skill timeline counts as missing. Dropping it here makes the later
  // setters and Play take the same path as when nothing was found.
  if (!_asset->SkillTimeline()) {
    _asset = nullptr;
    return *this;
  }
  // This must come before GetArtsPos, which reads IsMulti from the stored setting. In the other
  // order the unit would be placed by the camera setting of the skill before.
  _cameraSetting = GetCameraSetting();
  hub.SetCameraTimeline(_cameraSetting, _skill.IsAvailableCameraMode);
  SetCameraWorkGroup();
  hub.SetSkillPlayable(_skill.Trigger, _skill.Kind, GetArtsPos());
  if (const std::string& sequence = _asset->GetOptionalSequentialMotion(); !sequence.empty()) {
    _skill.Trigger->SetOptionalSequentialSyncMotion(sequence);
  }
  hub.SetMotionEffectPlayable(_asset, _skill.Trigger);
  hub.SetSoundTimeline(_asset, _skill.Trigger, _skill.Kind, _skill.Number, _skill.IsCounter);
  return *this;
}

SimpleBattleTimelinePlayer& SimpleBattleTimelinePlayer::SetPuppetFadeAction(engine::Callback fadeoutAction,
                                                                            engine::Callback fadeinAction,
                                                                            engine::Callback closeUpEndAction) {
  // Without an asset the three callbacks are dropped here and never reach the controller, so a
  // caller must not count on them for a skipped skill.
  if (!_asset) return *this;
  _timelineController->SetPuppetFadeAction(std::move(fadeoutAction), std::move(fadeinAction),
                                           std::move(closeUpEndAction));
  return *this;
}

SimpleBattleTimelinePlayer& SimpleBattleTimelinePlayer::SetImpactEffect(const SkillDirectionMaster& direction,
                                                                        const Puppets& battlePuppets,
                                                                        const Puppet& triggerPuppet) {
  if (!_asset) return *this;
  _timelineController->SetImpactEffect(GetPlayableImpactEffects(direction, battlePuppets, triggerPuppet),
                                       triggerPuppet->PlayerKind());
  return *this;
}

SimpleBattleTimelinePlayer& SimpleBattleTimelinePlayer::SetPraiseVoice(const Puppets& allyPuppetList, bool hasBreak) {
  if (_asset) _timelineController->SetPraiseVoice(allyPuppetList, hasBreak);
  return *this;
}

SimpleBattleTimelinePlayer& SimpleBattleTimelinePlayer::SetBackgroundFader(
    const engine::Ref<BackgroundController>& controller) {
  // Unlike the setters above, this one does not depend on the asset, so it may be called at any
  // point of the chain.
  _timelineController->SetBackgroundFader(controller);
  return *this;
}

float SimpleBattleTimelinePlayer::Play() {
  // A skill without an asset still has its hit told, so whatever waits for the hit can go on. The
  // length is then 0, which tells the caller that there is nothing to wait for.
  _asset ? _timelineController->Play() : _timelineController->SkipToHit();
  return _asset ? _timelineController->SkillTimelineDuration() : 0;
}

// The timeline

engine::Ref<BattleTimelineAsset> SimpleBattleTimelinePlayer::GetTimelineAssets(const BattlePuppet& trigger,
                                                                               const std::string& optional) const {
  using Motion = Define::Puppet::BattleMotion;
  // The kind comes from the stored skill and not from the arguments, so a call from outside gets a
  // timeline for the kind last given to SetTimeline.
  Motion motion = SkillTimelineMaster::ConvertSkillKind(_skill.Kind);
  const BattleMotionGroup& group = *trigger.Motion();
  // A given optional name wins over the unit's own timelines. Otherwise the converted motion
  // decides: Arts and Magic have their own names, and whatever else the kind converts to uses the
  // support timeline.
  const std::string& name = !optional.empty()         ? optional
                            : motion == Motion::Arts  ? group.ArtsTimeline
                            : motion == Motion::Magic ? group.MagicTimeline
                                                      : group.SupportTimeline;
  // Downloaded timelines are consulted only if a setup was given and the settings do not ask for
  // local ones. Otherwise the search goes straight to the local resources, without an error in the
  // log.
  if (_puppetSetup && !Common::Data().CorvaneSetting()->IsLocalBattleTimeline()) {
    auto found = _puppetSetup->TimelineDict().find(name);
    bool isKnown = found != _puppetSetup->TimelineDict().end();
    // A name can be listed while its asset is empty. That case is logged differently from an
    // unknown name, but both go on to the local asset.
    if (isKnown && found->second) return found->second;
    LogUtility::LogError(
        (isKnown ? "ダウンロードしたTimelineAsset実体がない: " : "ダウンロードしたTimelineAsset名前存在しない: ") +
        name);
  }
  return GetLocalTimelineAsset(name);
}

engine::Ref<BattleTimelineAsset> SimpleBattleTimelinePlayer::GetLocalTimelineAsset(const std::string& name) {
  // Each asset lies in a folder of its own name, so "nowhere" is loaded from "nowhere/nowhere".
  auto asset = engine::Resources::Load<BattleTimelineAsset>(name + "/" + name);
  if (!asset) LogUtility::LogError("LocalにTimelineAssetが存在しない：" + name);
  return asset;
}

// Camera and places

SimpleBattleTimelinePlayer::Puppet SimpleBattleTimelinePlayer::PriorityTarget() const {
  // With no priority target the trigger stands in for it, so the callers can dereference the
  // result and a skill without targets is staged around its own unit.
  Puppet target = Converter::Battle::GetPriorityPuppet(_skill.Targets);
  return target ? target : _skill.Trigger;
}

CameraSetting SimpleBattleTimelinePlayer::GetCameraSetting() const {
  const BattlePuppet& trigger = *_skill.Trigger;
  Define::Puppet::PuppetKind targetKind = PriorityTarget()->PuppetKind();
  engine::Ref<CameraTimelineMaster> master = _timelineController->CameraTimelineMaster();
  // The asset's own camera table goes first. If there is none, or it has no entry for this pairing
  // of puppets, the general table of the controller decides.
  if (master && _asset->HasOptionalCameraTimelineTable()) {
    auto own = _asset->GetCameraTimelineSetting(trigger.PlayerKind(), _skill.Kind,
                                                master->ConvertToMainTimelinePupppetKind(trigger.PuppetKind()),
                                                master->ConvertToTargetPupppetKind(trigger.PuppetKind(), targetKind));
    if (own) return *own;
  }
  return _timelineController->GetCameraTimelineSetting(trigger, targetKind, _skill.Kind);
}

void SimpleBattleTimelinePlayer::SetCameraWorkGroup() {
  using LookAtKind = VirtualCameraGroupController::LookAtKind;
  if (_skill.Targets.empty()) LogUtility::Log("ターゲットが存在しない.");
  // The camera looks at the first target in the list, which need not be the priority target that
  // the camera setting and the arts position use. With no targets, user and target are the same
  // unit.
  const Puppet& target = _skill.Targets.empty() ? _skill.Trigger : _skill.Targets.front();
  _timelineController->SetLookAtAndFollow(_skill.Trigger->Transform(), LookAtKind::User);
  _timelineController->SetLookAtAndFollow(target->Transform(), LookAtKind::Target);
}

engine::Vec3 SimpleBattleTimelinePlayer::GetArtsPos() const {
  const BattlePuppet &trigger = *_skill.Trigger, &target = *PriorityTarget();
  // A multi-target camera needs a place worked out from all the targets. Otherwise the priority
  // target alone decides, with the offset for this pair of puppet kinds.
  if (_cameraSetting.IsMulti) {
    return trigger.GetMultiArtsTransportPos(target, _skill.Targets,
                                            _asset->GetOffsetMultiArts(trigger.PuppetKind(), target.PuppetKind()));
  }
  return trigger.GetArtsTransportPos(target, _asset->GetOffsetArts(trigger.PuppetKind(), target.PuppetKind()));
}

// Impact effects

Define::Battle::OccurrencePoint SimpleBattleTimelinePlayer::ConvertOccurrecePointUsePlayerKind(
    Define::Battle::OccurrencePoint point, Define::Battle::PlayerKind playerKind) {
  using enum Define::Battle::OccurrencePoint;
  // The row is written as if an ally acted. For a rival the two sides change places: "Ally"
  // becomes Rival and "Rival" becomes Ally, while points such as Myself stay as they are.
  if (playerKind != Define::Battle::PlayerKind::Rival) return point;
  return point == Ally ? Rival : point == Rival ? Ally : point;
}

std::vector<PlayableImpactEffect> SimpleBattleTimelinePlayer::GetPlayableImpactEffects(
    const SkillDirectionMaster& direction, const Puppets& puppets, const Puppet& trigger) {
  using Point = Define::Battle::OccurrencePoint;
  using Side = Define::Battle::PlayerKind;
  const SkillDirectionMaster& row = direction;
  // The row keeps its effects in six numbered sets of columns. Gathering them in one array lets a
  // single loop handle them, in the order of their numbers, which is also the order of the result.
  const std::array<std::string, 4> groups[]{
      {row.EffectAssetName1, row.OccurrencePoint1, row.HitKind1, row.SeAssetName1},
      {row.EffectAssetName2, row.OccurrencePoint2, row.HitKind2, row.SeAssetName2},
      {row.EffectAssetName3, row.OccurrencePoint3, row.HitKind3, row.SeAssetName3},
      {row.EffectAssetName4, row.OccurrencePoint4, row.HitKind4, row.SeAssetName4},
      {row.EffectAssetName5, row.OccurrencePoint5, row.HitKind5, row.SeAssetName5},
      {row.EffectAssetName6, row.OccurrencePoint6, row.HitKind6, row.SeAssetName6}};
  std::vector<PlayableImpactEffect> effects;
  for (const auto& [name, pointText, hitKind, sound] : groups) {
    // A gap does not end the row: with names in sets 1 and 3 only, both are taken and become
    // entries 0 and 1 of the result.
    if (name.empty()) continue;
    Point point = ConvertOccurrecePointUsePlayerKind(Converter::Battle::ConvertToOccurrencePoint(pointText),
                                                     trigger->PlayerKind());
    // Myself hits the trigger even if it is not among the given puppets. The list is a copy, as
    // the filter below removes entries from it.
    Puppets hit = point == Point::Myself ? Puppets{trigger} : puppets;
    if (point == Point::Ally || point == Point::Rival) {
      Side side = point == Point::Ally ? Side::Ally : Side::Rival;
      // The point has already been turned for a rival, so this compares with the real side of each
      // puppet. Points other than these two keep the full list.
      std::erase_if(hit, [side](const Puppet& puppet) { return puppet->PlayerKind() != side; });
    }
    if (!hit.empty()) effects.push_back({hit, name, point, Converter::Battle::ConvertToEffectHitKind(hitKind), sound});
  }
  return effects;
}
