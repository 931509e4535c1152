/*
 * Splits a whole between two gauges that share one total. A change of points moves the other
 * side's gauge at once and the changed side's after a delay, which one slot holds, so only the
 * latest change has a move pending.
 */
#include "game/widgets/gauge/RateGauge.h"

#include "engine/app/Time.h"
#include "game/widgets/gauge/SimpleGauge.h"

namespace Corvane::Framework {

void RateGauge::Initialization() {
  if (Initialized) return;
  AllyGauge->Initialization();
  EnemyGauge->Initialization();
  EnemyGauge->Transform()->SetLocalScale({0.5f, 1, 1});  // half and half, until there are points
  ComponentUiBase::Initialization();
}

void RateGauge::SetAllyPoint(float newPoint) {
  _allyPoint = newPoint;
  PlayRateGaugeAnimation(EnemyGauge, AllyGauge, _enemyPoint, _allyPoint);
}

void RateGauge::SetEnemyPoint(float newPoint) {
  _enemyPoint = newPoint;
  PlayRateGaugeAnimation(AllyGauge, EnemyGauge, _allyPoint, _enemyPoint);
}

void RateGauge::PlayRateGaugeAnimation(const engine::Ref<SimpleGauge>& firstGauge,
                                       const engine::Ref<SimpleGauge>& secondGauge, float firstPoint,
                                       float secondPoint) {
  // Drops the move still waiting from the last change, which would bring back an outdated total.
  _animationDisposable.Clear();
  if (firstPoint <= 0 && secondPoint <= 0) return;
  auto move = [total = firstPoint + secondPoint](const engine::Ref<SimpleGauge>& gauge, float point) {
    // The total comes second, so the animation it starts already reads the new point.
    gauge->NextValue.Set(point);
    gauge->TotalValue.Set(total);
  };
  move(firstGauge, firstPoint);
  // Speed shortens the wait as well: at 2, a delay of 1.5 is over after 0.75 seconds.
  auto elapsed = [this, total = 0.0f]() mutable { return total += engine::Time::Delta() * Speed; };
  auto isDue = [this](float seconds) { return seconds >= _delayGaugeChangeTime; };
  _animationDisposable.Subscribe(engine::EveryFrame().Select(elapsed).Where(isDue).First(), *this,
                                 [=] { move(secondGauge, secondPoint); });
}

REGISTER(RateGauge);

}  // namespace Corvane::Framework
