#pragma once
#include "game/puppet/model/parts/PuppetPart.h"

namespace Corvane::Core3d {

// What an animated attachment plays along with the motions of a battle.
struct AttachmentMotionGroupHolder {
  Ref<engine::Clip> Idle, Damage, Skill1, Skill2, Skill3, Skill4, Skill5, Win, WinLoop, Option1, Option2, Option3;

  // By "idle", "damage", "skill1" … "skill5", "win", "win_loop", "option1" … "option3"; none for other tags.
  Ref<engine::Clip> Find(std::string_view tag) const;
  FIELDS(Idle, Damage, Skill1, Skill2, Skill3, Skill4, Skill5, Win, WinLoop, Option1, Option2, Option3)
};

// A part of a costume or a skin that hangs on the body: wings, a bag, a tail. Its particles show and hide with it.
class AttachmentSet : public PuppetPart {
public:
  using AttachmentKind = PartKind;

  AttachmentMotionGroupHolder AttachmentMotionGroup;

  // After a cross-fade a clip that plays once holds its last pose.
  void PlayMotionGroupAnimation(const std::string& motionGroupTag, bool crossFade, float fadeLength);
  // Stands still at that time, for timelines.
  void PlaySyncMotionGroupAnimation(const std::string& motionGroupTag, float clipTime, bool crossFade,
                                    float fadeLength);

private:
  void SetShown(bool isShown) override;
  // None when it has no such motion.
  engine::ClipState* GroupState(const std::string& tag);
  void PlayGroupState(const std::string& tag, bool crossFade, float fadeLength);

  std::optional<std::vector<Ref<engine::Particles>>> _particleSystems;  // those that the template has switched on
  FIELDS_ON(PuppetPart, AttachmentMotionGroup)
};

}  // namespace Corvane::Core3d
