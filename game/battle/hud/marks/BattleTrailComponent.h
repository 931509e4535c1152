#pragma once
#include "game/framework/component/ComponentUiBase.h"
#include "game/stage/effects/TrailSet.h"

// Gives the trail beside it the look of a row of the trail set.
class BattleTrailComponent : public ComponentUiBase {
public:
  void OnInitialization() override;

  // None without one, and then nothing is set.
  engine::Ref<engine::Trail> TrailRenderer() const;
  float LifeTime() const;
  const TrailSet::TrailData& TrailData() const { return _trailData; }

  BattleTrailComponent& SetColor(engine::Color color, const engine::Gradient& gradientColor);
  BattleTrailComponent& SetTrail(const TrailSet::TrailData& trailData);
  BattleTrailComponent& SetTrail(const TrailSet::BurstGetPointTrailData& trailData);

private:
  void SetShape(TrailSet::LifeTimeSet life, TrailSet::TrailWidthSet width);

  std::string _leyerName = "Default";
  int _order = 0;
  TrailSet::TrailData _trailData;
  FIELDS_ON(ComponentUiBase, _leyerName, _order)
};
