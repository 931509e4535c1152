#pragma once
#include "game/framework/component/ComponentUiBase.h"

// A part that its clips bring in and take away. Show and Hide play nothing; the owner asks for the animation itself.
// Forms without a name play the default clip. Without a clip player the end state is there at once, callback included.
class AnimationUiBase : public ComponentUiBase {
public:
  enum class PlayState { Ready, ReversePlaying, Playing, Shown, Hidden };

  void Initialization() override;

  bool ExistAnimation() const { return _animation != nullptr; }
  engine::Ref<engine::ClipPlayer> Animation() const { return _animation; }
  // "" without one.
  std::string AnimationName() const;
  // Below 0 while it plays in reverse. A new value counts from the next play or resume.
  float AnimationSpeed() const;
  void SetAnimationSpeed(float speed) { _animationSpeed = speed; }

  virtual bool IsReady() const { return Is(PlayState::Ready); }
  bool IsPlaying() const { return Is(PlayState::Playing); }
  bool IsReversePlaying() const { return Is(PlayState::ReversePlaying); }
  bool IsShown() const { return Is(PlayState::Shown); }
  bool IsHidden() const { return Is(PlayState::Hidden); }
  bool CanShowAnimation() const { return IsReady() || IsHidden(); }
  bool CanHideAnimation() const { return IsReady() || IsShown(); }

  // Nothing, not even the callback, unless it can be shown or hidden now.
  virtual void ShowAnimation(engine::Callback callback = {});
  virtual void HideAnimation(engine::Callback callback = {});
  // These end ready. Stopping them calls back too.
  virtual void PlayAnimation(engine::Callback callback = {});
  virtual void PlayAnimation(const std::string& animationName, engine::Callback callback = {});
  virtual void ReversePlayAnimation(engine::Callback callback = {});
  virtual void ReversePlayAnimation(const std::string& animationName, engine::Callback callback = {});
  virtual void PauseAnimation();
  virtual void PauseAnimation(const std::string& animationName);
  virtual void ResumeAnimation();
  virtual void ResumeAnimation(const std::string& animationName);
  virtual void StopAnimation();
  virtual void StopAnimation(const std::string& animationName);
  // The state is playingState until the clip has run out, then finishState.
  void PlayAnimationWithOption(const std::string& animationName, float startTime, float speed, PlayState playingState,
                               PlayState finishState);
  void PlayAnimationWithFinishState(const std::string& animationName, PlayState finishState);
  void ReversePlayAnimationWithFinishState(const std::string& animationName, PlayState finishState);
  void StopAnimationWithFinishState(const std::string& animationName, PlayState playState);

private:
  bool Is(PlayState state) const { return _playState.Value() == state; }
  // Null without such a clip.
  engine::ClipState* FindState(const std::string& animationName) const;
  void Play(const std::string& animationName, bool isReverse, PlayState finishState, engine::Callback callback);
  void AwaitEnd(const std::string& animationName, PlayState finishState);

  float _animationSpeed = 1;
  engine::Ref<engine::ClipPlayer> _animation;
  engine::Rx<PlayState> _playState;
  engine::SubscriptionSlot _timer;  // waits for the end of the clip
  FIELDS_ON(ComponentUiBase)
};
