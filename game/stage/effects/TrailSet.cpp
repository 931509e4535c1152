/*
 * Puts together the look of a trail from three lists. GetTrailData turns the trail and skill into
 * an orbit kind and the trail into a width kind, then looks up one row for each of these and one
 * for the element.
 */
#include "game/stage/effects/TrailSet.h"

REGISTER(TrailSet);

namespace {

template <class Row, class Key>
Row RowOrPlain(const std::vector<Row>& rows, Key Row::*field, Key key) {
  // The first row with the key wins. A plain row has its own default key, not the one asked for: a
  // missing TypeD comes back marked TypeA.
  auto found = std::ranges::find(rows, key, field);
  return found == rows.end() ? Row() : *found;
}

TrailSet::OrbitKind OrbitOf(TrailSet::TrailKind trailKind, CorvaneServer::OrvoSkillKind skillKind) {
  using enum TrailSet::OrbitKind;
  using Skill = CorvaneServer::OrvoSkillKind;
  // The skill counts only for Main. Counter takes TypeA; Sub and Passive take TypeB.
  if (trailKind != TrailSet::TrailKind::Main) return trailKind == TrailSet::TrailKind::Counter ? TypeA : TypeB;
  if (skillKind == Skill::FrontArts) return TypeA;
  if (skillKind == Skill::BackArts) return TypeC;
  // FrontMagic ends here with TypeB, as does any skill not named above.
  return skillKind == Skill::BackMagic ? TypeD : TypeB;
}

}  // namespace

TrailSet::TrailData TrailSet::GetTrailData(TrailKind trailKind, CorvaneServer::OrvoSkillKind skillKind,
                                           CorvaneServer::OrvoElementKind elementKind) const {
  return {.Orbit = GetTrailOrbitData(OrbitOf(trailKind, skillKind)),
          .ElementColor = RowOrPlain(_elementColors, &ElementColor::OrvoElementKind, elementKind),
          .TrailWidth = GetTrailWidthData(trailKind == TrailKind::Main ? TrailWidthKind::Bold : TrailWidthKind::Slim)};
}

TrailSet::TrailWidthData TrailSet::GetTrailWidthData(TrailWidthKind kind) const {
  return RowOrPlain(_trailWidthDatas, &TrailWidthData::WidthKind, kind);
}

TrailSet::TrailOrbitData TrailSet::GetTrailOrbitData(OrbitKind kind) const {
  return RowOrPlain(_trailOrbitDatas, &TrailOrbitData::Orbit, kind);
}
