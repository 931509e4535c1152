#pragma once
#include "game/battle/direction/SteppedTimelineController.h"
#include "game/core/define/Battle.h"
#include "game/net/records/Kinds.h"

class BattlePuppet;
class SpecialPickupAsset;

// The close-up of a unit before its critical hit; a heroine flares up in the skill's element.
class SpecialPickupTimelineController : public SteppedTimelineController {
public:
  engine::Ref<BattlePuppet> CurrentPuppet;
  CorvaneServer::OrvoElementKind ElementKind = CorvaneServer::OrvoElementKind::Neutral;

  // The camera moves only in the dynamic mode, and where that is available.
  SpecialPickupTimelineController& SetTimeline(const engine::Ref<BattlePuppet>& puppet,
                                               Define::Battle::CameraMode cameraMode,
                                               CorvaneServer::OrvoElementKind elementKind, bool isAvailableCameraMode);
  void Play();
  // A little short of the timeline's, so that the next camera takes over without a gap.
  float Duration() const;
  engine::Stream<> OnFinishedAsObserverable() const { return _onFinishedSubject.First(); }

private:
  void SetShotAura();
  void HoldLastShot();

  engine::Ref<engine::SceneObject> _vcamGroup;  // goes to the unit
  engine::Ref<SpecialPickupAsset> _asset;
  engine::Subject<> _onFinishedSubject;
  FIELDS_ON(SteppedTimelineController, _vcamGroup, _asset)
};
