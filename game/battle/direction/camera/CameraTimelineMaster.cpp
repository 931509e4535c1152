/*
 * Finds the camera setting for a skill by turning the puppet kinds of actor and target into
 * timeline kinds and taking the first table row that fits them. Gaps in either table are logged
 * and bridged with a fallback, so the caller gets a setting in any case.
 */
#include "game/battle/direction/camera/CameraTimelineMaster.h"

#include "game/core/LogUtility.h"

REGISTER(CameraTimelineMaster);

CameraSetting CameraTimelineMaster::GetCameraTimelineSetting(Trigger triggerPuppet, PuppetKind targetKind,
                                                             Define::Timeline::DirectionSkillKind skillKind) const {
  TimelinePuppetKind trigger = ConvertToMainTimelinePupppetKind(triggerPuppet.PuppetKind);
  TimelinePuppetKind target = ConvertToTargetPupppetKind(triggerPuppet.PuppetKind, targetKind);
  // Row order counts: a row whose target is Any hides later rows with the same side, skill and
  // trigger, so the special ones must stand before it.
  for (const CameraTimelineTable& row : _cameraTimelineTables) {
    if (row.Fits(triggerPuppet.PlayerKind, skillKind, trigger, target)) return row.Setting;
  }
  auto name = [](auto kind) { return std::string(engine::NameOf(kind)); };
  LogUtility::LogError("playerKind : " + name(triggerPuppet.PlayerKind) + " + skillKind : " + name(skillKind) +
                       " + trigger : " + name(trigger) + " + target : " + name(target) +
                       " カメラタイムラインの対応表見つからなかった");
  return _cameraTimelineTables.empty() ? CameraSetting() : _cameraTimelineTables.front().Setting;
}

CameraTimelineMaster::TimelinePuppetKind CameraTimelineMaster::ConvertToMainTimelinePupppetKind(
    PuppetKind puppetKind) const {
  auto found = std::ranges::find(_timelineKindTables, puppetKind, &TimelineKindTable::PuppetKind);
  if (found != _timelineKindTables.end()) return found->TimelinePuppetKind;
  LogUtility::LogError("TimelinePuppetKindとPuppetKindの対応が見つかりません：" +
                       std::string(engine::NameOf(puppetKind)));
  // Keeps the search going: an unlisted kind is then looked up as a Humanoid.
  return TimelinePuppetKind::Humanoid;
}

CameraTimelineMaster::TimelinePuppetKind CameraTimelineMaster::ConvertToTargetPupppetKind(PuppetKind triggerKind,
                                                                                          PuppetKind targetKind) const {
  // Any other trigger searches with Any as the target, which only rows with Any in that column
  // accept.
  bool isHumanoid = triggerKind == PuppetKind::SimplePuppet || triggerKind == PuppetKind::BurstPuppet;
  return isHumanoid ? ConvertToMainTimelinePupppetKind(targetKind) : TimelinePuppetKind::Any;
}
