/*
 * Declares three receivers that show or hide objects when a stage event arrives. One weighs the
 * battle mode against a mask for each object; the other two pass a plain flag on to one object.
 * None of them touches its objects before the first event, so until then these stay as the stage
 * set them up.
 */
#pragma once
#include "game/stage/events/StageEventParams.h"

// Receivers that switch objects on and off.
namespace Corvane::BackgroundCore3d {

// Shows objects in some modes of the battle only.
class ChangeActiveReceiver : public StageEventReceiver {
public:
  class Target {
  public:
    const engine::Ref<engine::SceneObject>& TargetObject() const { return _target; }
    Mode ActiveMode() const { return _activeMode; }
    // & binds tighter than &&, so the masks meet first: Advent (2) against a Default mask (1)
    // gives 0 and hides the object.
    bool IsActive() const { return !_hideFlag && static_cast<int>(_nowMode) & static_cast<int>(_activeMode); }
    void ChangeMode(Mode mode);

  private:
    engine::Ref<engine::SceneObject> _target;
    // -1 sets every bit, so a mode added later would match too.
    Mode _activeMode = static_cast<Mode>(-1);  // all
    bool _hideFlag = false;
    // Not listed in FIELDS, as it is set by events.
    Mode _nowMode = Mode::Default;
    FIELDS(_target, _activeMode, _hideFlag)
  };

  const std::vector<Target>& Targets() const { return _targets; }
  void OnCreate() override;

private:
  std::vector<Target> _targets;
  FIELDS_ON(StageEventReceiver, _targets)
};

class ChangeBurstParticleActiveReceiver : public StageEventReceiver {
public:
  void OnCreate() override;

private:
  engine::Ref<engine::SceneObject> _particleObject;
  FIELDS_ON(StageEventReceiver, _particleObject)
};

class ChangeSpotlightActiveReceiver : public StageEventReceiver {
public:
  void OnCreate() override;

private:
  engine::Ref<engine::SceneObject> _spotlightObject;
  FIELDS_ON(StageEventReceiver, _spotlightObject)
};

}  // namespace Corvane::BackgroundCore3d
