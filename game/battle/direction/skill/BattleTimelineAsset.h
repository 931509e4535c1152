#pragma once
#include "game/battle/direction/camera/CameraTimelineMaster.h"
#include "game/battle/direction/puppet/CharacterLocator.h"

// All that stages one kind of skill. It is the asset NAME of the bundle NAME, or the resource NAME/NAME.
class BattleTimelineAsset : public engine::DataAsset {
public:
  using PuppetKind = Define::Puppet::PuppetKind;

  const engine::Ref<engine::Timeline>& SkillTimeline() const { return _skillTimeline; }
  const engine::Ref<engine::Timeline>& SoundTimeline() const { return _soundTimeline; }
  // A template that goes with the acting unit.
  const engine::Ref<engine::SceneObject>& MotionEffect() const { return _motionEffectParticle; }
  void SetAssets(const engine::Ref<engine::Timeline>& skill, const engine::Ref<engine::Timeline>& sound,
                 const engine::Ref<engine::SceneObject>& motionEffect);

  // In place of the unit's own motion; "" for none.
  const std::string& GetOptionalSkillMotion() const { return _optionalSkillMotion; }
  const std::string& GetOptionalSequentialMotion() const { return _optionalSequentialMotion; }
  const std::string& GetOptionalAttachmentPartsMotionTag() const { return _optionalAttachmentPartsMotionTag; }

  // In place of the battle's own rows.
  bool HasOptionalCameraTimelineTable() const { return !_optionalCameraTimelineTables.empty(); }
  std::optional<CameraSetting> GetCameraTimelineSetting(Define::Battle::PlayerKind playerKind,
                                                        Define::Timeline::DirectionSkillKind skillKind,
                                                        CameraTimelineMaster::TimelinePuppetKind triggerKind,
                                                        CameraTimelineMaster::TimelinePuppetKind targetKind) const;
  // Zero without a row.
  engine::Vec3 GetOffsetArts(PuppetKind triggerKind, PuppetKind targetKind) const;
  engine::Vec3 GetOffsetMultiArts(PuppetKind triggerKind, PuppetKind targetKind) const;

private:
  engine::Ref<engine::Timeline> _skillTimeline, _soundTimeline;
  engine::Ref<engine::SceneObject> _motionEffectParticle;
  std::vector<CameraTimelineMaster::CameraTimelineTable> _optionalCameraTimelineTables;
  std::string _optionalSkillMotion, _optionalSequentialMotion, _optionalAttachmentPartsMotionTag;
  std::vector<CharacterLocator::ArtsOffset> _artsOffsetList;
  std::vector<CharacterLocator::MutiArts> _multiArtsLocationList;
  FIELDS(_skillTimeline, _soundTimeline, _motionEffectParticle, _optionalCameraTimelineTables, _optionalSkillMotion,
         _optionalSequentialMotion, _optionalAttachmentPartsMotionTag, _artsOffsetList, _multiArtsLocationList)
};
