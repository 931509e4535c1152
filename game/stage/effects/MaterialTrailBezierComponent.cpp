/*
 * Moves an object along a spline for a set time, then hides it and puts it back.
 */
#include "game/stage/effects/MaterialTrailBezierComponent.h"

#include "game/core/ObservableUtility.h"
#include "game/stage/effects/BezierSpline.h"

REGISTER(MaterialTrailBezierComponent);

MaterialTrailBezierComponent& MaterialTrailBezierComponent::SetTrailTime(float time) {
  _bezierTime = time;
  return *this;
}

MaterialTrailBezierComponent& MaterialTrailBezierComponent::StartTrail() {
  FinishTrail = false;
  // In mid-flight the trail is somewhere on the curve, so a restart keeps the place that the first
  // start saved.
  if (!_flight.IsActive()) _restingPlace = _trailSpline->Transform()->LocalPosition();
  _trailSpline->SetActive(true);
  auto fly = [this](float elapsed) {
    // A time of 0 must not be divided by; it puts the trail at the curve's end.
    _trailSpline->Transform()->SetLocalPosition(
        _materialTrailBezier->GetPoint(_bezierTime > 0 ? elapsed / _bezierTime : 1));
  };
  _flight.Subscribe(ObservableUtility::StopWatch(_bezierTime), *this, fly, {}, [this] {
    _trailSpline->SetActive(false);
    _trailSpline->Transform()->SetLocalPosition(_restingPlace);
    FinishTrail = true;
  });
  return *this;
}
