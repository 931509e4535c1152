#pragma once
#include "game/battle/direction/trail/PlayableTrailComponent.h"
#include "game/framework/component/ComponentPool.h"
#include "game/framework/component/ControllerBase.h"

// Lends the trails of skills and the points that bend their ways.
class PlayableTrailController : public ControllerBase {
public:
  engine::Ref<::TrailSet> TrailSet;
  std::unique_ptr<ComponentPool<PlayableTrailComponent>> TrailPool;
  std::unique_ptr<ComponentPool<engine::Transform>> ViaPool;

  void OnInitialization() override { InitializationPool(); }
  void OnClose() override;

  // Back into its pool once it has faded.
  virtual PlayableTrailController& FinishTrail(const engine::Ref<PlayableTrailComponent>& trailComponent);
  virtual PlayableTrailController& FinishVia(const engine::Ref<engine::Transform>& viaTransform);
  virtual void InitializationPool();
  virtual engine::Ref<engine::Transform> CreateViaTransform();
  // Before the timeline plays: gives it to the clips of that kind.
  virtual void ApplyTrail(engine::Director& director, const engine::Ref<PlayableTrailComponent>& trailComponent,
                          ::TrailSet::TrailKind trailKind);

private:
  engine::Ref<PlayableTrailComponent> _trailTemplate;
  int _trailSortingOrder = 0;
  FIELDS_ON(ControllerBase, TrailSet, _trailTemplate, _trailSortingOrder)
};
