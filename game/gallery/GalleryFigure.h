#pragma once
#include "engine/animation/Clip.h"
#include "engine/engine.h"

// A character or a creature that stands by itself, for galleries and measurements. It sits on a body and joins face,
// hair and weapon to it.
class GalleryFigure : public engine::Component {
public:
  void OnCreate() override;
  void OnLate() override;

  // From its beginning. One that ends is followed by the loop `then`.
  void Play(const std::string& motion, const std::string& then = "idle");
  bool IsPlaying(const std::string& motion) const;
  // Stops its own motions until the next `Play`; gives what a track is bound to.
  engine::Ref<engine::Animator> LeaveToTimeline();
  // Nothing for a figure without a face.
  void Express(const std::string& expression);

private:
  engine::Ref<engine::SceneObject> Join(const engine::Ref<engine::SceneObject>& part, std::string_view bone);
  void LetSwing(const engine::Ref<engine::SceneObject>& hair);

  engine::Ref<engine::SceneObject> _face, _hair, _weapon;  // templates; none for a creature
  std::vector<engine::Ref<engine::Clip>> _expressions;     // the first is that of rest
  engine::Ref<engine::ClipPlayer> _motions, _looks;
  engine::Ref<engine::Transform> _hips, _shadow;
  FIELDS(_face, _hair, _weapon, _expressions)
};
