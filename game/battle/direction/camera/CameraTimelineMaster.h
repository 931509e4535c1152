/*
 * Holds the two tables behind the choice of camera work: one maps puppet kinds to timeline kinds,
 * the other maps side, skill, trigger and target to a setting. A lookup gets its kinds through the
 * first table, then asks the rows of the second in order until one fits.
 */
#pragma once
#include "engine/files/Resources.h"
#include "game/core/define/Battle.h"
#include "game/core/define/Puppet.h"
#include "game/core/define/Timeline.h"
#include "game/stage/camera/CameraSetting.h"

// Which camera work goes with a skill.
class CameraTimelineMaster : public engine::DataAsset {
public:
  using PuppetKind = Define::Puppet::PuppetKind;
  // In a row, Any is a joker for the target; in a search, it is the target of every trigger that
  // is not humanoid.
  enum class TimelinePuppetKind { Any, Humanoid, Arachne, Siren, Drake, Bit };

  // The unit that acts.
  struct Trigger {
    // The types are written in full because each member bears the name of its type.
    Define::Battle::PlayerKind PlayerKind{};
    Define::Puppet::PuppetKind PuppetKind{};
  };
  struct TimelineKindTable {
    Define::Puppet::PuppetKind PuppetKind{};
    CameraTimelineMaster::TimelinePuppetKind TimelinePuppetKind{};
    FIELDS(PuppetKind, TimelinePuppetKind)
  };
  struct CameraTimelineTable {
    CameraSetting Setting;
    Define::Battle::PlayerKind PlayerKind{};
    Define::Timeline::DirectionSkillKind SkillKind{};
    TimelinePuppetKind TriggerKind{};
    TimelinePuppetKind MainTargetKind{};
    // Only the target has a joker. A row with target Any fits a Drake as well as a Siren, while a
    // row with target Drake does not fit a search for Any.
    bool Fits(Define::Battle::PlayerKind side, Define::Timeline::DirectionSkillKind skill, TimelinePuppetKind trigger,
              TimelinePuppetKind target) const {
      return PlayerKind == side && SkillKind == skill && TriggerKind == trigger &&
             (MainTargetKind == target || MainTargetKind == TimelinePuppetKind::Any);
    }
    FIELDS(Setting, PlayerKind, SkillKind, TriggerKind, MainTargetKind)
  };

  // That of the first row that fits; else, with an error line, that of the first of all.
  CameraSetting GetCameraTimelineSetting(Trigger triggerPuppet, PuppetKind targetKind,
                                         Define::Timeline::DirectionSkillKind skillKind) const;
  TimelinePuppetKind ConvertToMainTimelinePupppetKind(PuppetKind puppetKind) const;
  // Creatures are filmed alike whomever they aim at.
  TimelinePuppetKind ConvertToTargetPupppetKind(PuppetKind triggerKind, PuppetKind targetKind) const;

private:
  std::vector<TimelineKindTable> _timelineKindTables;
  std::vector<CameraTimelineTable> _cameraTimelineTables;
  FIELDS(_timelineKindTables, _cameraTimelineTables)
};
ENUM_NAMES(CameraTimelineMaster::TimelinePuppetKind, Any, Humanoid, Arachne, Siren, Drake, Bit)
