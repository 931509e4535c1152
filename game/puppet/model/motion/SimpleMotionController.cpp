/*
 * Plays a fighter's clips by fixed tags through the base controller. One table pairs each tag with
 * a member of the group: AddClip uses it to store a clip under the member that a tag names, and
 * PlayOfGroup uses it the other way round, from member to tag. Clips must be filed, by
 * Initialization or AddClip, before their play methods have any effect. The breakdown flag starts
 * no motion of its own kind; it decides between the two resting tags.
 */
#include "game/puppet/model/motion/SimpleMotionController.h"

#include "engine/animation/ClipPlayer.h"

namespace Corvane::Core3d {

namespace {

constexpr const char* BreakdownTag = "breakdown";

struct GroupTag {
  const char* Tag;
  Ref<engine::Clip> MotionGroupHolder::*Clip;
};
// PlayOfGroup takes the first row with a given member, so each member needs one row and one tag.
constexpr GroupTag GroupTags[] = {
    {"idle", &MotionGroupHolder::Idle},       {BreakdownTag, &MotionGroupHolder::Breakdown},
    {"oneshot", &MotionGroupHolder::OneShot}, {"arts", &MotionGroupHolder::Arts},
    {"magic", &MotionGroupHolder::Magic},     {"support", &MotionGroupHolder::Support},
    {"damage", &MotionGroupHolder::Damage},   {"death", &MotionGroupHolder::Death}};

// In turn, so that a one-shot can fade in while the last ones go on.
constexpr const char* OneShotName[] = {"oneshot-first", "oneshot-second", "oneshot-third"};

}  // namespace

void SimpleMotionController::Initialization(const MotionGroupHolder& group) {
  Group = group;
  _sequentialLoop = false;
  for (auto [tag, clip] : GroupTags) AddClip(group.*clip, tag);
  // Comes after the loop because the idle is played by its tag. A group without an idle starts
  // nothing here.
  if (!Animation().IsPlaying()) PlayIdle(engine::Callback(), false, 0);
}

void SimpleMotionController::AddClip(const Ref<engine::Clip>& clip, const std::string& tagName,
                                     AnimationWrapMode wrapMode) {
  // A clip that is none leaves whatever the tag held before.
  if (!clip || tagName.empty()) return;
  for (const GroupTag& entry : GroupTags) {
    // The whole tag must match, so "oneshot-first" doesn't replace the group's OneShot.
    if (tagName == entry.Tag) Group.*entry.Clip = clip;
  }
  BodyMotionController::AddClip(clip, tagName, wrapMode);
}

void SimpleMotionController::SetBreakdown(bool flag) {
  // Stored even while a routine runs, as RestTag reads it whenever the next rest is chosen.
  _isBreak = flag;
  if (!_routine.IsRunning()) Animation().CrossFade(flag ? BreakdownTag : IdleTag, DefaultFadeLength);
}

void SimpleMotionController::PlayIdle(engine::Callback callback, bool crossFade, float normalizeTimeOffset) {
  PlayOfGroup(&MotionGroupHolder::Idle, std::move(callback), crossFade, normalizeTimeOffset);
}

void SimpleMotionController::PlayArts(engine::Callback callback, bool crossFade, float normalizeTimeOffset) {
  PlayOfGroup(&MotionGroupHolder::Arts, std::move(callback), crossFade, normalizeTimeOffset);
}

void SimpleMotionController::PlayMagic(engine::Callback callback, bool crossFade, float normalizeTimeOffset) {
  PlayOfGroup(&MotionGroupHolder::Magic, std::move(callback), crossFade, normalizeTimeOffset);
}

void SimpleMotionController::PlaySupport(engine::Callback callback, bool crossFade, float normalizeTimeOffset) {
  PlayOfGroup(&MotionGroupHolder::Support, std::move(callback), crossFade, normalizeTimeOffset);
}

void SimpleMotionController::PlayDamage(engine::Callback callback, bool crossFade, float normalizeTimeOffset) {
  PlayOfGroup(&MotionGroupHolder::Damage, std::move(callback), crossFade, normalizeTimeOffset);
}

void SimpleMotionController::PlayDeath(engine::Callback callback, bool crossFade, float normalizeTimeOffset) {
  PlayOfGroup(&MotionGroupHolder::Death, std::move(callback), crossFade, normalizeTimeOffset);
}

void SimpleMotionController::PlayOfGroup(GroupClip clip, engine::Callback callback, bool crossFade, float offset) {
  if (!(Group.*clip)) return;
  // The row is used without a check, so a member passed in here must stand in GroupTags. Arts, for
  // example, finds the tag "arts".
  const char* tag = std::ranges::find(GroupTags, clip, &GroupTag::Clip)->Tag;
  Play(tag, crossFade, std::move(callback), offset, DefaultFadeLength);
}

std::string SimpleMotionController::RestTag() const {
  // A broken body without a breakdown clip rests as the base class has it.
  return _isBreak && Group.Breakdown ? BreakdownTag : BodyMotionController::RestTag();
}

std::string SimpleMotionController::AddOneShot(const Ref<engine::Clip>& clip, AnimationWrapMode wrapMode) {
  const char* tag = OneShotName[_oneShotIndex];
  // Runs 0, 1, 2, 0, so a fourth one-shot is filed under the first one's tag again. A clip that is
  // none still uses up its turn.
  _oneShotIndex = (_oneShotIndex + 1) % std::ssize(OneShotName);
  AddClip(clip, tag, wrapMode);
  return tag;
}

}  // namespace Corvane::Core3d
