#pragma once
#include "game/puppet/model/base/NoticeList.h"
#include "game/puppet/model/base/RoutineSlot.h"
#include "game/puppet/model/fwd.h"
#include "game/puppet/model/motion/SequentialMotionHolder.h"

namespace Corvane::Core3d {

// The clip player of the object, which gets one when it has none.
engine::ClipPlayer& ProvideClipPlayer(engine::SceneObject& object);

// Plays clips on the object of its parent, one motion at a time, and tells when that has ended or was interrupted.
class MotionController {
public:
  // Default is the clip's own.
  enum class AnimationWrapMode { Default, Once, Loop };

  static constexpr float DefaultFadeLength = 0.3f;

  // The component that it is a member of. Its routines run there.
  Ref<engine::Component> Parent;
  // Those who wait for the end of the present motion.
  NoticeList<> FinishNotification;

  virtual ~MotionController() = default;

  engine::ClipPlayer& Animation();
  std::vector<std::string> Clips();
  float Speed() const { return _speed; }
  // Of the clips that it has now; later ones begin at 1.
  void ChangeSpeed(float speed);
  // Also what is attached to the object and held by it.
  void PauseAnimation() { SetSpeedBelow(0); }
  // At speed 1, whatever it was before.
  void RestartAnimation() { SetSpeedBelow(1); }

  // The wrap mode is this player's alone, since all puppets share the clip.
  virtual void AddClip(const Ref<engine::Clip>& clip, const std::string& tagName,
                       AnimationWrapMode wrapMode = AnimationWrapMode::Default);
  // Shows the pose at that time of the sequence, for timelines. Beyond its end the last step goes on.
  void PlaySequentialSyncMotion(const std::vector<SequentialMotionHolder>& sequence, float clipTime);
  void Execute() { FinishNotification.CallOnce(); }

protected:
  // Ends the present motion and tells those who wait for it. A motion that they start yields to the one that is to
  // come, and its callback comes at the end of that.
  void Interrupt();
  // For the routine: frees the controller, then tells.
  void Finish();
  void SetWrap(const std::string& tag, AnimationWrapMode wrapMode);

  RoutineSlot _routine;

private:
  void SetSpeedBelow(float speed);

  Ref<engine::ClipPlayer> _animation;
  float _speed = 1;
};

}  // namespace Corvane::Core3d
