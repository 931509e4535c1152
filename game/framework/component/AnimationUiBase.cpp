/*
 * Plays clips forwards or backwards and tracks the progress in _playState. The public forms lead
 * to Play, which starts the clip and hooks the callback to the finish state.
 * PlayAnimationWithOption sets up the clip, and AwaitEnd then watches its time each frame until it
 * has run out. Callbacks hang on the state and not on the clip, so whatever sets the finish state,
 * a stop included, releases them.
 */
#include "game/framework/component/AnimationUiBase.h"

#include <cmath>

#include "engine/animation/ClipPlayer.h"
#include "engine/stream/Sources.h"

namespace {

constexpr float Standstill = 0.00001f;  // seconds; a clip that has run out reads 0

}  // namespace

void AnimationUiBase::Initialization() {
  // A second call would otherwise put the state back to Ready in the middle of a clip.
  if (Initialized) return;
  // Player and state are set before the base Initialization, so that a hook run from there can
  // already play.
  _animation = SceneObject()->Get<engine::ClipPlayer>();
  _playState.Set(PlayState::Ready);
  ComponentUiBase::Initialization();
}

std::string AnimationUiBase::AnimationName() const {
  return _animation && _animation->DefaultClip() ? _animation->DefaultClip()->Name() : "";
}

float AnimationUiBase::AnimationSpeed() const { return IsReversePlaying() ? -_animationSpeed : _animationSpeed; }

engine::ClipState* AnimationUiBase::FindState(const std::string& animationName) const {
  return _animation ? _animation->State(animationName) : nullptr;
}

void AnimationUiBase::PlayAnimationWithOption(const std::string& animationName, float startTime, float speed,
                                              PlayState playingState, PlayState finishState) {
  engine::ClipState* state = FindState(animationName);
  // Going straight to the finish state keeps a part without this clip from waiting for an end that
  // never comes.
  if (!state) return _playState.Set(finishState);
  _playState.Set(playingState);
  state->SetTime(startTime);
  state->SetSpeed(speed);
  _animation->Play(animationName);
  AwaitEnd(animationName, finishState);
}

void AnimationUiBase::PlayAnimationWithFinishState(const std::string& animationName, PlayState finishState) {
  // The direction comes from the method, not from the sign of _animationSpeed: -2 plays forwards
  // at 2 here and backwards at -2 in the reverse form.
  PlayAnimationWithOption(animationName, 0, std::abs(_animationSpeed), PlayState::Playing, finishState);
}

void AnimationUiBase::ReversePlayAnimationWithFinishState(const std::string& animationName, PlayState finishState) {
  engine::ClipState* state = FindState(animationName);
  // Playing backwards has to start at the end: a clip of 0.1 seconds starts at time 0.1 and runs
  // down to 0.
  PlayAnimationWithOption(animationName, state ? state->Length() : 0, -std::abs(_animationSpeed),
                          PlayState::ReversePlaying, finishState);
}

void AnimationUiBase::Play(const std::string& animationName, bool isReverse, PlayState finishState,
                           engine::Callback callback) {
  if (isReverse) {
    ReversePlayAnimationWithFinishState(animationName, finishState);
  } else {
    PlayAnimationWithFinishState(animationName, finishState);
  }
  if (!callback) return;
  auto isFinished = [finishState](PlayState now) { return now == finishState; };
  // Subscribed after the start, when a found clip has already moved the state to playing, so a
  // finish state left from before does not count. Without the clip the finish state is already
  // there and the callback runs at once. First limits it to one call.
  _playState.Where(isFinished).First().Subscribe(*this, [callback] { callback(); });
}

void AnimationUiBase::AwaitEnd(const std::string& animationName, PlayState finishState) {
  // A forward clip reads 0 at its start as well as after its end. The flag tells the two apart;
  // without it the wait could end on the first frame. It is shared because the frame callback has
  // to change it and find it again in the next frame.
  auto hasMoved = std::make_shared<bool>(false);
  _timer.Subscribe(engine::EveryFrame(), *this, [=, this] {
    engine::ClipState* state = FindState(animationName);
    bool stands = !state || std::abs(state->Time()) < Standstill;
    if (!stands) *hasMoved = true;
    if (!stands || !*hasMoved) return;
    // Cleared before the state changes, since a callback on the finish state may start the next
    // clip, whose wait goes into the same slot and would be lost by a later Clear.
    _timer.Clear();
    _playState.Set(finishState);
  });
}

void AnimationUiBase::ShowAnimation(engine::Callback callback) {
  if (CanShowAnimation()) Play(AnimationName(), false, PlayState::Shown, std::move(callback));
}

void AnimationUiBase::HideAnimation(engine::Callback callback) {
  if (CanHideAnimation()) Play(AnimationName(), true, PlayState::Hidden, std::move(callback));
}

void AnimationUiBase::PlayAnimation(engine::Callback callback) { PlayAnimation(AnimationName(), std::move(callback)); }

// Unlike Show and Hide this does not check the present state, so a call goes through even while a
// clip plays.
void AnimationUiBase::PlayAnimation(const std::string& animationName, engine::Callback callback) {
  Play(animationName, false, PlayState::Ready, std::move(callback));
}

void AnimationUiBase::ReversePlayAnimation(engine::Callback callback) {
  ReversePlayAnimation(AnimationName(), std::move(callback));
}

void AnimationUiBase::ReversePlayAnimation(const std::string& animationName, engine::Callback callback) {
  Play(animationName, true, PlayState::Ready, std::move(callback));
}

void AnimationUiBase::PauseAnimation() { PauseAnimation(AnimationName()); }

// State and timer stay as they are: the clip's time stands still away from 0, so AwaitEnd goes on
// waiting.
void AnimationUiBase::PauseAnimation(const std::string& animationName) {
  if (engine::ClipState* state = FindState(animationName)) state->SetSpeed(0);
}

void AnimationUiBase::ResumeAnimation() { ResumeAnimation(AnimationName()); }

void AnimationUiBase::ResumeAnimation(const std::string& animationName) {
  // AnimationSpeed takes its sign from the state, so a clip paused in reverse resumes backwards: a
  // speed of 1 becomes -1.
  if (engine::ClipState* state = FindState(animationName)) state->SetSpeed(AnimationSpeed());
}

void AnimationUiBase::StopAnimation() { StopAnimation(AnimationName()); }

void AnimationUiBase::StopAnimation(const std::string& animationName) {
  StopAnimationWithFinishState(animationName, PlayState::Ready);
}

void AnimationUiBase::StopAnimationWithFinishState(const std::string& animationName, PlayState playState) {
  if (!_animation) return;
  // Ends the wait first, so that it cannot set the finish state of the stopped clip later on.
  _timer.Clear();
  _playState.Set(playState);
  _animation->Stop(animationName);
}
