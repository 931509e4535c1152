/*
 * Applies a set of trail data to the trail on the same scene object: colour, gradient, life time
 * and widths. The trail is looked up anew at each call, and without one the setters leave
 * rendering alone and still return the component for chaining.
 */
#include "game/battle/direction/trail/PlayableTrailComponent.h"

#include "engine/render/Material.h"
#include "engine/render/Trail.h"

REGISTER(PlayableTrailComponent);

engine::Ref<engine::Trail> PlayableTrailComponent::TrailRenderer() const { return SceneObject()->Get<engine::Trail>(); }

float PlayableTrailComponent::LifeTime() const { return TrailRenderer() ? TrailRenderer()->Time() : 0; }

PlayableTrailComponent& PlayableTrailComponent::SetTrail(const TrailSet::TrailData& trailData,
                                                         const engine::Ref<::PlayableTrailController>& controller) {
  constexpr float fullWidthShare = 0.3f;  // of its length
  _trailData = trailData;
  _controller = controller;
  // Data and controller are already stored by now, so they are kept even if there is no trail.
  SetColor(trailData.ElementColor.Color, trailData.ElementColor.Gradient);
  engine::Ref<engine::Trail> trail = TrailRenderer();
  if (!trail) return *this;
  const TrailSet::TrailWidthSet& width = trailData.TrailWidth.Front;
  trail->SetTime(trailData.Orbit.FrontLifeTime.LifeTime);
  trail->SetStartWidth(width.StartWidth);
  trail->SetEndWidth(width.EndWidth);
  // This is a copy, so it must be set back after the key is added. The key repeats the start width
  // at 0.3 of the length, and the narrowing to the end width comes after it.
  engine::Curve curve = trail->WidthCurve();
  curve.AddKey(fullWidthShare, width.StartWidth);
  trail->SetWidthCurve(curve);
  return *this;
}

PlayableTrailComponent& PlayableTrailComponent::SetColor(engine::Color color, const engine::Gradient& gradient) {
  engine::Ref<engine::Trail> trail = TrailRenderer();
  if (!trail) return *this;
  // The gradient is still set when the trail has no material.
  if (engine::Ref<engine::Material> material = trail->Material()) material->SetColor(color);
  trail->SetGradient(gradient);
  return *this;
}

PlayableTrailComponent& PlayableTrailComponent::SetSortingOrder(int order) {
  if (TrailRenderer()) TrailRenderer()->SetOrder(order);
  return *this;
}
