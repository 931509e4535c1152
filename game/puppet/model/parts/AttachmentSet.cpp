/*
 * Plays an attachment's battle motions by tag and switches its particles together with it. Both
 * play methods get the state for the tag from GroupState, which files the clip on first use, then
 * set it up and start it through PlayGroupState. An unknown tag, an empty clip or a kind that
 * doesn't animate ends the call without effect.
 */
#include "game/puppet/model/parts/AttachmentSet.h"

#include "engine/animation/ClipPlayer.h"
#include "engine/render/Particles.h"
#include "game/puppet/model/base/Pieces.h"

namespace Corvane::Core3d {

REGISTER(AttachmentSet);

Ref<engine::Clip> AttachmentMotionGroupHolder::Find(std::string_view tag) const {
  const std::pair<std::string_view, const Ref<engine::Clip>&> roster[] = {
      {"idle", Idle},        {"damage", Damage},   {"skill1", Skill1},   {"skill2", Skill2},
      {"skill3", Skill3},    {"skill4", Skill4},   {"skill5", Skill5},   {"win", Win},
      {"win_loop", WinLoop}, {"option1", Option1}, {"option2", Option2}, {"option3", Option3}};
  for (auto& [name, clip] : roster) {
    if (name == tag) return clip;
  }
  return {};
}

void AttachmentSet::SetShown(bool isShown) {
  if (isShown) PuppetPart::SetShown(true);
  // Searched after showing and before hiding, because a part of kind Suspend switches its whole
  // object and the search is skipped while that is off. The list is kept once found, even when
  // empty, so particles hidden later stay in it.
  if (!_particleSystems && SceneObject()->IsActiveSelf())
    _particleSystems = SceneObject()->GetBelow<engine::Particles>();
  if (!isShown) PuppetPart::SetShown(false);
  if (!_particleSystems) return;
  for (auto& particles : Living(*_particleSystems)) particles->SceneObject()->SetActive(isShown);
}

void AttachmentSet::PlayMotionGroupAnimation(const std::string& motionGroupTag, bool crossFade, float fadeLength) {
  engine::ClipState* state = GroupState(motionGroupTag);
  if (!state) return;
  // The synchronised play leaves the same state at speed 0, so it has to be set running again.
  state->SetSpeed(1);
  PlayGroupState(motionGroupTag, crossFade, fadeLength);
}

void AttachmentSet::PlaySyncMotionGroupAnimation(const std::string& motionGroupTag, float clipTime, bool crossFade,
                                                 float fadeLength) {
  engine::ClipState* state = GroupState(motionGroupTag);
  if (!state) return;
  state->SetTime(clipTime);
  state->SetSpeed(0);
  PlayGroupState(motionGroupTag, crossFade, fadeLength);
}

engine::ClipState* AttachmentSet::GroupState(const std::string& tag) {
  Ref<engine::Clip> clip = AttachmentMotionGroup.Find(tag);
  if (!IsAnimation() || !clip) return nullptr;
  // A tag that the player knows already keeps its clip, even if the member has changed since.
  if (!Animation().State(tag)) Animation().AddClip(clip, tag);
  return Animation().State(tag);
}

void AttachmentSet::PlayGroupState(const std::string& tag, bool crossFade, float fadeLength) {
  engine::ClipPlayer& player = Animation();
  if (!crossFade) return player.Play(tag);
  // The new wrap mode stays on the state, and nothing here sets it back for later plays without a
  // fade.
  if (player.State(tag)->Wrap() == engine::WrapMode::Once) player.State(tag)->SetWrap(engine::WrapMode::ClampForever);
  player.CrossFade(tag, fadeLength);
}

}  // namespace Corvane::Core3d
