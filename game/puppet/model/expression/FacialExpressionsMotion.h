#pragma once
#include "game/puppet/model/motion/MotionController.h"

namespace Corvane::Core3d {

// Plays one clip on a face.
class FacialExpressionsMotion : public MotionController {
public:
  static constexpr const char* ClipTag = "Facial";

  // The callbacks come before and after every clip; an interrupted one has no end.
  void Initialization(engine::Component& parent, engine::Callback start, engine::Callback end);

  using MotionController::AddClip;
  void AddClip(const Ref<engine::Clip>& clip);
  void RemoveClip();
  // The clip is removed when it has ended.
  void Play(bool crossFade, engine::Callback callback);
  void Play(const Ref<engine::Clip>& clip, bool crossFade, engine::Callback callback);

private:
  static engine::Routine PlayAnimation(engine::Component& parent, FacialExpressionsMotion* self, bool crossFade);
  void Begin(bool crossFade, engine::Callback callback);

  engine::Callback _start, _end;
};

}  // namespace Corvane::Core3d
