/*
 * Runs single motions and sequences for a body in one routine slot, so that a new one ends the one
 * before. Single motions meet in Begin, which queues the rest motion in the player and starts a
 * routine that waits for the tag to stop. Sequences bypass Begin: their routine plays the steps
 * itself, tells the listeners after each and may fade to the rest at the end.
 */
#include "game/puppet/model/motion/BodyMotionController.h"

#include "engine/animation/ClipPlayer.h"
#include "engine/math/Numbers.h"

namespace Corvane::Core3d {

namespace {

// In turn, also from one sequence to the next, so that a step can fade in while the last ones go on.
constexpr const char* SequentialName[] = {"first", "second", "third"};
constexpr const char* LoopTag = "loop";

}  // namespace

void BodyMotionController::Play(const std::string& clipName, bool crossFade, engine::Callback callback,
                                float normalizeTimeOffset, float fadeLength) {
  // Comes before Begin adds the new callback, since it calls those that wait.
  Interrupt();
  Begin(clipName, crossFade, std::move(callback), normalizeTimeOffset, fadeLength);
}

void BodyMotionController::PlayIdle(const Ref<engine::Clip>& clip, engine::Callback callback, bool crossFade,
                                    float normalizeTimeOffset) {
  Interrupt();
  // RestTag looks at this, so it must be set before Begin queues the rest.
  if (clip) Group.Idle = clip;
  ProvideClip(clip, IdleTag, AnimationWrapMode::Loop);
  Begin(IdleTag, crossFade, std::move(callback), normalizeTimeOffset, DefaultFadeLength);
}

void BodyMotionController::PlayOneShot(const Ref<engine::Clip>& clip, engine::Callback callback, bool crossFade,
                                       AnimationWrapMode wrapMode, float normalizeTimeOffset, float fadeLength) {
  Interrupt();
  if (clip) Group.OneShot = clip;
  Begin(clip ? AddOneShot(clip, wrapMode) : OneShotTag, crossFade, std::move(callback), normalizeTimeOffset,
        fadeLength);
}

void FacialMotionController::PlayLoop(const Ref<engine::Clip>& clip, engine::Callback callback, bool crossFade,
                                      float normalizeTimeOffset) {
  Interrupt();
  ProvideClip(clip, LoopTag, AnimationWrapMode::Loop);
  Begin(LoopTag, crossFade, std::move(callback), normalizeTimeOffset, DefaultFadeLength);
}

std::string BodyMotionController::AddOneShot(const Ref<engine::Clip>& clip, AnimationWrapMode wrapMode) {
  ProvideClip(clip, OneShotTag, wrapMode);
  return OneShotTag;
}

void BodyMotionController::ProvideClip(const Ref<engine::Clip>& clip, const std::string& tag,
                                       AnimationWrapMode wrapMode) {
  const engine::ClipState* state = Animation().State(tag);
  if (clip && (!state || state->Clip() != clip)) Animation().AddClip(clip, tag);
  SetWrap(tag, wrapMode);
}

void BodyMotionController::Begin(const std::string& tag, bool crossFade, engine::Callback callback, float offset,
                                 float fadeLength) {
  engine::ClipPlayer& player = Animation();
  FinishNotification.Add(std::move(callback));
  crossFade ? player.CrossFade(tag, fadeLength) : player.Play(tag);
  // A tag without a clip has no state; the routine below then finishes without waiting for a
  // frame.
  if (engine::ClipState* state = player.State(tag)) state->SetNormalizedTime(engine::Clamp(offset, 0.0f, 1.0f));
  // Behind a looping clip the queue does not get its turn, so the loop lasts until it is
  // interrupted.
  player.QueueCrossFade(RestTag(), DefaultFadeLength);
  _routine.Start(*Parent, PlayAnimation(*Parent, this, tag));
}

engine::Routine BodyMotionController::PlayAnimation(engine::Component&, BodyMotionController* self, std::string tag) {
  const std::string queuedRest = self->RestTag();
  while (self->Animation().IsPlaying(tag)) co_await engine::NextFrame();
  // The player has already gone to the rest that was queued at the start; one that has changed
  // since replaces it here.
  if (std::string rest = self->RestTag(); rest != queuedRest) self->Animation().Play(rest);
  self->Finish();
}

void BodyMotionController::PlaySequential(const std::vector<SequentialMotionHolder>& sequence,
                                          engine::Callback callback) {
  Interrupt();
  // A release left over from an earlier sequence would let the first loop of this one through.
  _sequentialNext = false;
  _routine.Start(*Parent, PlaySequentialAnimation(*Parent, this, sequence, std::move(callback)));
}

void BodyMotionController::SequentialLoopNext() {
  _sequentialLoop = false;
  _sequentialNext = true;
}

engine::Routine BodyMotionController::PlaySequentialAnimation(engine::Component&, BodyMotionController* self,
                                                              std::vector<SequentialMotionHolder> sequence,
                                                              engine::Callback callback) {
  const int turn = self->_routine.Turn();
  float fadeOut = 0;
  for (const SequentialMotionHolder& step : sequence) {
    const std::string tag = SequentialName[self->_sequentialIndex++ % std::size(SequentialName)];
    // Added anew for each step, because Execute calls the list once and empties it.
    self->FinishNotification.Add(callback);
    self->BeginStep(step, tag);
    while (self->IsStepRunning(step, tag)) co_await engine::NextFrame();
    // What is left of the clip after the step: with a length of 1 and an end at 0.5, the rest
    // fades in over 0.5 seconds.
    fadeOut = step.Clip ? step.Clip->Length() - step.EndTime : 0;
    self->Execute();
    // A callback may have started another motion, which now owns the slot; going on would play
    // over it and release it.
    if (self->_routine.Turn() != turn) co_return;
    // Used up only by a looping step, so a release given during an earlier step still reaches the
    // loop.
    if (step.IsLoop) self->_sequentialNext = false;
  }
  self->_routine.Release();
  if (self->RestsAfterSequence()) self->Animation().CrossFade(self->RestTag(), fadeOut);
}

void BodyMotionController::BeginStep(const SequentialMotionHolder& step, const std::string& tag) {
  _sequentialLoop = step.IsLoop && !_sequentialNext;
  // Without a clip the step ends at once or, if it loops, holds until the release.
  if (!step.Clip) return;
  AddClip(step.Clip, tag, step.IsLoop ? AnimationWrapMode::Loop : AnimationWrapMode::Once);
  Animation().CrossFade(tag, step.FadeTime);
}

bool BodyMotionController::IsStepRunning(const SequentialMotionHolder& step, const std::string& tag) {
  if (_sequentialLoop) return true;
  return step.Clip && Animation().IsPlaying(tag) && Animation().State(tag)->Time() < step.EndTime;
}

}  // namespace Corvane::Core3d
