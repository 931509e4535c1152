/*
 * Holds the data of one trail and a list of flights, where an entry names what moves and the
 * points that shape its path. A trail clip reads both when it starts to play, and at its end gives
 * the entries back through the controller kept here.
 */
#pragma once
#include "game/framework/component/Component3DBase.h"
#include "game/stage/effects/TrailSet.h"

class PlayableTrailController;

// Beside a trail: its look, and the ways that a trail clip flies.
class PlayableTrailComponent : public Component3DBase {
public:
  struct Locator {
    // This one goes to FinishTrail after the flight, not the component that holds the list.
    engine::Ref<PlayableTrailComponent> TrailComponent;
    engine::Ref<engine::Transform> TrailTransform;  // what moves
    // Read once at the clip's start; moving them later does not bend the flight.
    engine::Ref<engine::Transform> TriggerTransform, ViaTransform, TargetTransform;
    FIELDS(TrailComponent, TrailTransform, TriggerTransform, ViaTransform, TargetTransform)
  };

  std::vector<Locator> LocatorList;

  const TrailSet::TrailData& TrailData() const { return _trailData; }
  const engine::Ref<::PlayableTrailController>& PlayableTrailController() const { return _controller; }
  // Seconds until it has faded.
  float LifeTime() const;

  PlayableTrailComponent& SetTrail(const TrailSet::TrailData& trailData,
                                   const engine::Ref<::PlayableTrailController>& controller);
  PlayableTrailComponent& SetColor(engine::Color color, const engine::Gradient& gradient);
  PlayableTrailComponent& SetSortingOrder(int order);

private:
  engine::Ref<engine::Trail> TrailRenderer() const;

  TrailSet::TrailData _trailData;
  engine::Ref<::PlayableTrailController> _controller;
  FIELDS_ON(Component3DBase, LocatorList)
};
