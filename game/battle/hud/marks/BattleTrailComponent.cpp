/*
 * Passes sorting, colour, lifetime and width on to the trail on the same object. Sorting is set
 * once at setup from the layout's fields, the rest whenever a row of the trail set is given. The
 * trail is looked up anew at each use, and without one the calls change nothing on screen.
 */
#include "game/battle/hud/marks/BattleTrailComponent.h"

#include "engine/render/DrawOrder.h"
#include "engine/render/Material.h"
#include "engine/render/Trail.h"

REGISTER(BattleTrailComponent);

void BattleTrailComponent::OnInitialization() {
  auto trail = TrailRenderer();
  if (!trail) return;
  trail->SetSortingLayer(engine::SortingLayerId(_leyerName));
  trail->SetOrder(_order);
}

engine::Ref<engine::Trail> BattleTrailComponent::TrailRenderer() const { return SceneObject()->Get<engine::Trail>(); }

float BattleTrailComponent::LifeTime() const { return TrailRenderer() ? TrailRenderer()->Time() : 0; }

BattleTrailComponent& BattleTrailComponent::SetColor(engine::Color color, const engine::Gradient& gradientColor) {
  auto trail = TrailRenderer();
  if (!trail) return *this;
  // Colours the first material alone. Without one the gradient is still set.
  if (const auto& materials = trail->SharedMaterials(); !materials.empty() && materials[0])
    materials[0]->SetColor(color);
  trail->SetGradient(gradientColor);
  return *this;
}

BattleTrailComponent& BattleTrailComponent::SetTrail(const TrailSet::TrailData& trailData) {
  constexpr float FullWidthShare = 0.3f;  // of its length
  // Kept before the trail is looked for, so TrailData gives this row even without a trail. The
  // other SetTrail leaves it as it was.
  _trailData = trailData;
  SetColor(trailData.ElementColor.Color, trailData.ElementColor.Gradient);
  auto trail = TrailRenderer();
  if (!trail) return *this;
  TrailSet::TrailWidthSet width = trailData.TrailWidth.Front;
  SetShape(trailData.Orbit.FrontLifeTime, width);
  engine::Curve curve = engine::Curve::Linear(0, width.StartWidth, 1, width.EndWidth);
  // The extra key holds the start width up to 0.3 of the length: with widths 0.5 and 0.1 it is
  // still 0.5 there and reaches 0.1 at 1.
  curve.AddKey(FullWidthShare, width.StartWidth);
  // Comes after SetShape, so that the curve has the last word on the width.
  trail->SetWidthCurve(curve);
  return *this;
}

BattleTrailComponent& BattleTrailComponent::SetTrail(const TrailSet::BurstGetPointTrailData& trailData) {
  SetColor(trailData.Color, trailData.Gradient);
  if (TrailRenderer()) SetShape(trailData.Life, trailData.Width);
  return *this;
}

void BattleTrailComponent::SetShape(TrailSet::LifeTimeSet life, TrailSet::TrailWidthSet width) {
  // Callers must have checked that there is a trail.
  engine::Trail& trail = *TrailRenderer();
  trail.SetTime(life.LifeTime);
  trail.SetStartWidth(width.StartWidth);
  trail.SetEndWidth(width.EndWidth);
}
