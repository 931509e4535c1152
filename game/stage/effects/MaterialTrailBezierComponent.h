#pragma once
#include "game/framework/component/ComponentUiBase.h"

class BezierSpline;

// Lets a trail fly once along a curve, as materials do into a card.
class MaterialTrailBezierComponent : public ComponentUiBase {
public:
  // The last flight has ended; the trail is hidden and back at its place.
  bool FinishTrail = false;

  MaterialTrailBezierComponent& SetTrailTime(float time);
  MaterialTrailBezierComponent& StartTrail();

private:
  engine::Ref<engine::SceneObject> _trailSpline;
  engine::Ref<BezierSpline> _materialTrailBezier;
  float _bezierTime = 0.3f;
  engine::Vec3 _restingPlace;
  engine::SubscriptionSlot _flight;
  FIELDS_ON(ComponentUiBase, _trailSpline, _materialTrailBezier, _bezierTime)
};
