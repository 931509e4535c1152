/*
 * Keeps the clip player of a puppet's object and the bookkeeping for one motion at a time. Derived
 * controllers run their routine in the shared slot; Interrupt and Finish both empty that slot
 * before they call the listeners, so a listener can start a motion of its own. The timeline pose
 * works apart from this: it sets clip and time directly and starts no routine.
 */
#include "game/puppet/model/motion/MotionController.h"

#include "engine/animation/ClipPlayer.h"

namespace Corvane::Core3d {

namespace {

void SetSpeedOfAllClips(engine::ClipPlayer& player, float speed) {
  for (const std::string& tag : player.Tags()) player.State(tag)->SetSpeed(speed);
}

}  // namespace

engine::ClipPlayer& ProvideClipPlayer(engine::SceneObject& object) {
  Ref<engine::ClipPlayer> player = object.Get<engine::ClipPlayer>();
  return player ? *player : object.Add<engine::ClipPlayer>();
}

engine::ClipPlayer& MotionController::Animation() {
  // Looked up at the first use, since Parent is set after construction.
  if (!_animation) _animation = ProvideClipPlayer(*Parent->SceneObject());
  return *_animation;
}

std::vector<std::string> MotionController::Clips() { return Animation().Tags(); }

void MotionController::ChangeSpeed(float speed) {
  _speed = speed;
  SetSpeedOfAllClips(Animation(), speed);
}

void MotionController::SetSpeedBelow(float speed) {
  for (auto& player : Parent->SceneObject()->GetBelow<engine::ClipPlayer>()) SetSpeedOfAllClips(*player, speed);
}

void MotionController::AddClip(const Ref<engine::Clip>& clip, const std::string& tagName, AnimationWrapMode wrapMode) {
  if (!clip) return;
  Animation().AddClip(clip, tagName);
  SetWrap(tagName, wrapMode);
}

void MotionController::SetWrap(const std::string& tag, AnimationWrapMode wrapMode) {
  engine::ClipState* state = Animation().State(tag);
  if (!state || wrapMode == AnimationWrapMode::Default) return;
  state->SetWrap(wrapMode == AnimationWrapMode::Loop ? engine::WrapMode::Loop : engine::WrapMode::Once);
}

void MotionController::PlaySequentialSyncMotion(const std::vector<SequentialMotionHolder>& sequence, float clipTime) {
  if (sequence.empty()) return;
  auto step = sequence.begin();
  // With ends at 1 and 2, time 1.5 is 0.5 into the second step and time 7 is 6 into it, as the
  // last step takes all that is left.
  for (; step + 1 != sequence.end() && clipTime >= step->EndTime; ++step) clipTime -= step->EndTime;
  if (!step->Clip) return;
  engine::ClipPlayer& player = Animation();
  const std::string& name = step->Clip->Name();
  if (!player.State(name)) {
    player.AddClip(step->Clip, name);
    // Holds the last pose when the time lies beyond the clip, where Once would stop it.
    if (step->Clip->Wrap() == engine::WrapMode::Once) player.State(name)->SetWrap(engine::WrapMode::ClampForever);
  }
  player.State(name)->SetTime(clipTime);
  // A fade of 0.6 seconds that is 0.5 seconds in has 0.1 left.
  float fadeLeft = step->FadeTime - clipTime;
  fadeLeft > 0 ? player.CrossFade(name, fadeLeft) : player.Play(name);
}

void MotionController::Interrupt() {
  if (!_routine.IsRunning()) return;
  _routine.Stop();
  Execute();
}

void MotionController::Finish() {
  _routine.Release();
  Execute();
}

}  // namespace Corvane::Core3d
