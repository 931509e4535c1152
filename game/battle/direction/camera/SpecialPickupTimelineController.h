#pragma once
#include "game/battle/direction/SteppedTimelineController.h"
#include "game/battle/direction/camera/Bystanders.h"
#include "game/core/define/Battle.h"
#include "game/net/records/Kinds.h"

class BattlePuppet;
class SpecialPickupAsset;

// The close-up of a unit before its critical hit; a heroine flares up in the skill's element. Her friends stand aside.
class SpecialPickupTimelineController : public SteppedTimelineController {
public:
  engine::Ref<BattlePuppet> CurrentPuppet;
  CorvaneServer::OrvoElementKind ElementKind = CorvaneServer::OrvoElementKind::Neutral;

  // The camera moves only in the dynamic mode, and where that is available.
  SpecialPickupTimelineController& SetTimeline(const engine::Ref<BattlePuppet>& puppet,
                                               Define::Battle::CameraMode cameraMode,
                                               CorvaneServer::OrvoElementKind elementKind, bool isAvailableCameraMode);
  void Play();
  // Gives the field back.
  void Release();
  // A little short of the timeline's, so that the next camera takes over without a gap.
  float Duration() const;
  engine::Stream<> OnFinishedAsObserverable() const { return _onFinishedSubject.First(); }

protected:
  void Step(double seconds) override;

private:
  void SetShotAura();
  engine::Ref<engine::VirtualCamera> FindLastShot() const;

  engine::Ref<engine::SceneObject> _vcamGroup;  // goes to the unit
  engine::Ref<SpecialPickupAsset> _asset;
  engine::Ref<engine::VirtualCamera> _lastShot;  // none where the camera rests
  engine::Subscription _release;
  Bystanders _bystanders;
  engine::Subject<> _onFinishedSubject;
  FIELDS_ON(SteppedTimelineController, _vcamGroup, _asset)
};
