/*
 * Plays a clip under one fixed tag and reports its start and end. Both ways to play first
 * interrupt what is running, then store the callback and start a routine that waits for the clip
 * to end.
 */
#include "game/puppet/model/expression/FacialExpressionsMotion.h"

#include "engine/animation/ClipPlayer.h"

namespace Corvane::Core3d {

void FacialExpressionsMotion::Initialization(engine::Component& parent, engine::Callback start, engine::Callback end) {
  Parent = parent;
  _start = std::move(start);
  _end = std::move(end);
}

void FacialExpressionsMotion::AddClip(const Ref<engine::Clip>& clip) {
  // The tag is shared, so the former clip has to make room.
  RemoveClip();
  AddClip(clip, ClipTag);
}

void FacialExpressionsMotion::RemoveClip() { Animation().RemoveClip(ClipTag); }

void FacialExpressionsMotion::Play(bool crossFade, engine::Callback callback) {
  // Has to come before Begin: an interruption calls the callbacks that are waiting, and the new
  // one must not be among them.
  Interrupt();
  Begin(crossFade, std::move(callback));
}

void FacialExpressionsMotion::Play(const Ref<engine::Clip>& clip, bool crossFade, engine::Callback callback) {
  Interrupt();
  AddClip(clip);
  Begin(crossFade, std::move(callback));
}

void FacialExpressionsMotion::Begin(bool crossFade, engine::Callback callback) {
  FinishNotification.Add(std::move(callback));
  _routine.Start(*Parent, PlayAnimation(*Parent, this, crossFade));
}

engine::Routine FacialExpressionsMotion::PlayAnimation(engine::Component&, FacialExpressionsMotion* self,
                                                       bool crossFade) {
  self->_start();
  crossFade ? self->Animation().CrossFade(ClipTag) : self->Animation().Play(ClipTag);
  while (self->Animation().IsPlaying(ClipTag)) co_await engine::NextFrame();
  // The clip goes before Finish, because a callback may play the next one under the same tag,
  // which RemoveClip would then take away. For the same reason the end is told before that next
  // start.
  self->_end();
  self->RemoveClip();
  self->Finish();
}

}  // namespace Corvane::Core3d
