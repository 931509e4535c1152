#pragma once
#include "game/framework/component/ComponentUiBase.h"
#include "game/widgets/fwd.h"

namespace Corvane::Framework {

// What two sides hold of a whole. When one side changes, the other gives way at once and the changed one follows later.
class RateGauge : public ComponentUiBase {
public:
  engine::Ref<SimpleGauge> AllyGauge;
  engine::Ref<SimpleGauge> EnemyGauge;

  void Initialization() override;

  void SetAllyPoint(float newPoint);
  void SetEnemyPoint(float newPoint);
  void AddAllyPoint(float addPoint) { SetAllyPoint(_allyPoint + addPoint); }
  void AddEnemyPoint(float addPoint) { SetEnemyPoint(_enemyPoint + addPoint); }
  // Nothing moves unless a side has points.
  void PlayRateGaugeAnimation(const engine::Ref<SimpleGauge>& firstGauge, const engine::Ref<SimpleGauge>& secondGauge,
                              float firstPoint, float secondPoint);

private:
  float _delayGaugeChangeTime = 1.5f;  // seconds
  float _allyPoint = 0;
  float _enemyPoint = 0;
  engine::SubscriptionSlot _animationDisposable;
  FIELDS_ON(ComponentUiBase, AllyGauge, EnemyGauge, _delayGaugeChangeTime)
};

}  // namespace Corvane::Framework
