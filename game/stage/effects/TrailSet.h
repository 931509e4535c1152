/*
 * Keeps the tables of trail looks, keyed by orbit, width and element, and defines the records that
 * a lookup returns. GetTrailData joins one row of each table into a copy, so a caller can change
 * the result without touching the tables. The look of the burst trail stands apart: it has no key
 * and is handed out by reference.
 */
#pragma once
#include "engine/math/Gradient.h"
#include "game/core/EasingUtility.h"
#include "game/framework/component/CorvaneBehaviour.h"
#include "game/net/records/Kinds.h"

// How the trails of skills look. For what its lists lack it gives plain values.
class TrailSet : public CorvaneBehaviour {
public:
  enum class TrailKind { Main, Sub, Counter, Passive };
  enum class OrbitKind { TypeA, TypeB, TypeC, TypeD };
  enum class TrailWidthKind { Slim, Bold };

  struct TrailWidthSet {
    float StartWidth = 1, EndWidth = 1;
    FIELDS(StartWidth, EndWidth)
  };
  struct TrailWidthData {
    TrailWidthKind WidthKind = TrailWidthKind::Slim;
    TrailWidthSet Front;
    FIELDS(WidthKind, Front)
  };
  struct Offset {
    engine::Vec3 ViaOffset;  // of the point that bends the way
    FIELDS(ViaOffset)
  };
  struct LifeTimeSet {
    float LifeTime = 0.1f;  // seconds, of each point of the trail
    FIELDS(LifeTime)
  };
  // The initial values here are also what a lookup returns when the list has no row of its kind.
  struct TrailOrbitData {
    OrbitKind Orbit = OrbitKind::TypeA;
    Offset FrontOffset;
    LifeTimeSet FrontLifeTime;
    EasingUtility::EasingKind Easing = EasingUtility::EasingKind::Linear;
    bool BezierCurve = true;
    FIELDS(Orbit, FrontOffset, FrontLifeTime, Easing, BezierCurve)
  };
  struct ElementColor {
    CorvaneServer::OrvoElementKind OrvoElementKind{};
    engine::Color Color;
    engine::Gradient Gradient;
    FIELDS(OrvoElementKind, Color, Gradient)
  };
  struct TrailData {
    TrailOrbitData Orbit;
    // The type is qualified because the field has the same name, which would otherwise change the
    // meaning of that name within the struct.
    TrailSet::ElementColor ElementColor;
    TrailWidthData TrailWidth;
    // GetTrailData sets none of these, so they arrive with their default values.
    engine::Vec3 TriggerOffset, TargetOffset, AverageOffset;
  };
  struct BurstGetPointTrailData {
    TrailWidthSet Width;
    TrailSet::Offset Offset;
    LifeTimeSet Life;
    EasingUtility::EasingKind Easing{};
    engine::Color Color;
    engine::Gradient Gradient;
    float DurationTime = 0;
    float RandomRangeMin = 0, RandomRangeMax = 0;
    FIELDS(Width, Offset, Life, Easing, Color, Gradient, DurationTime, RandomRangeMin, RandomRangeMax)
  };

  // Calls the two lookups below virtually, so a subclass that overrides one of them also changes
  // what this returns.
  virtual TrailData GetTrailData(TrailKind trailKind, CorvaneServer::OrvoSkillKind skillKind,
                                 CorvaneServer::OrvoElementKind elementKind) const;
  virtual TrailWidthData GetTrailWidthData(TrailWidthKind kind) const;
  virtual TrailOrbitData GetTrailOrbitData(OrbitKind kind) const;
  // The reference points into this set and must not outlive it.
  const BurstGetPointTrailData& BurstGetPointTrail() const { return _burstGetPointTrail; }
  // White.
  static ElementColor DefaultElementColor() { return {}; }

private:
  // In this list and the next two, a second row with the same key is never reached.
  std::vector<TrailOrbitData> _trailOrbitDatas;
  std::vector<TrailWidthData> _trailWidthDatas;
  std::vector<ElementColor> _elementColors;
  BurstGetPointTrailData _burstGetPointTrail;
  FIELDS_ON(CorvaneBehaviour, _trailOrbitDatas, _trailWidthDatas, _elementColors, _burstGetPointTrail)
};
// Markup gives these kinds by name, as in Orbit="TypeA". TrailKind is only a parameter and stands
// in no field, so it has no names here.
ENUM_NAMES(TrailSet::OrbitKind, TypeA, TypeB, TypeC, TypeD)
ENUM_NAMES(TrailSet::TrailWidthKind, Slim, Bold)
