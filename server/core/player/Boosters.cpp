/*
 * Stores an end time for each kind of booster that a player has used; a kind runs while that end
 * lies after call.Now. RunBooster moves the end, and the doubling of drops and the header's list
 * both read it through BoostEnd. The hours come from the booster's row among the things.
 */
#include "server/core/player/Boosters.h"

#include "server/core/Call.h"

namespace server {

namespace {

constexpr engine::TimeSpan LongestBoost(100, 0, 0);

// Boosters with the same Kind share one end, so using one prolongs the other.
struct BoosterEnds {
  std::map<std::string, engine::DateTime> ByKind;
  FIELDS(ByKind)
};

const Table<BoosterRow> boosterTable("core/boosters");

// Now for one that does not run.
engine::DateTime BoostEnd(Call& call, const BoosterRow& booster) {
  auto& ends = call.Mine<BoosterEnds>().ByKind;
  auto found = ends.find(booster.Kind);
  // An end in the past counts as now, so a new run loses no hours to the time since.
  return found == ends.end() ? call.Now : std::max(found->second, call.Now);
}

const ThingRow& BoosterThing(const Catalogue& catalogue, const BoosterRow& booster) {
  return catalogue.Get<ThingRow>(Thing{ThingKind::Booster, booster.Id}.Key());
}

}  // namespace

void BoosterRow::Check(const Catalogue& catalogue) const {
  Require(BoosterThing(catalogue, *this).Value > 0, "its thing has no hours");
  // The line above finds a thing for this row; equal counts then show that no thing is left over.
  Require(ThingsOfKind(catalogue, ThingKind::Booster).size() == catalogue.All<BoosterRow>().size(),
          "a booster among the things has no row here");
  Require(!ThingsOfKind(catalogue, Doubles).empty(), "there are no things of the kind " + Doubles);
}

void RunBooster(Call& call, const std::string& id) {
  const BoosterRow& booster = call.Catalogue.Get<BoosterRow>(id);
  engine::DateTime end = BoostEnd(call, booster);
  // Looks at the time left before the use: with 99 hours left, one of 24 hours still runs and
  // makes it 123.
  Require(end - call.Now < LongestBoost, ErrorCodeKind::BoosterItemUseLimitOver);
  call.Edit<BoosterEnds>().ByKind[booster.Kind] =
      end + engine::TimeSpan(BoosterThing(call.Catalogue, booster).Value, 0, 0);
}

Thing Boosted(Call& call, const Thing& drop) {
  for (const BoosterRow& booster : call.Catalogue.All<BoosterRow>()) {
    // Returns at the first match, so two running boosters for the same kind of things still only
    // double the drop.
    if (booster.Doubles == drop.Kind && BoostEnd(call, booster) > call.Now) return drop.Times(2);
  }
  return drop;
}

std::vector<Rec<CommonHeaderBoosterResponse>> DescribeRunningBoosters(Call& call) {
  std::vector<Rec<CommonHeaderBoosterResponse>> records;
  for (const BoosterRow& booster : call.Catalogue.All<BoosterRow>()) {
    engine::DateTime end = BoostEnd(call, booster);
    if (end == call.Now) continue;
    const ThingRow& thing = BoosterThing(call.Catalogue, booster);
    records.emplace_back().Edit() = {booster.Kind, IconOf(call.Catalogue, thing.ToThing()), thing.Name, TimeText(end)};
  }
  return records;
}

}  // namespace server
