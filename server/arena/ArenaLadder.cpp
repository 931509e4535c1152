/*
 * Places players by their weekly scores. A player joins on clearing what opens the arena or, at
 * the latest, on entering it, and the standing created then is what puts them here. The
 * constructor copies one week's scores, so build a new ladder after a score changes.
 */
#include "server/arena/ArenaLadder.h"

#include <algorithm>

#include "server/arena/ArenaRank.h"
#include "server/core/Call.h"
#include "server/core/player/Counters.h"
#include "server/core/player/Progress.h"

namespace server {
namespace {

constexpr const char* ArenaContent = "arena";

void JoinLadder(Call& call) {
  if (!call.Store.Find<ArenaStanding>(call.UserId())) call.Edit<ArenaStanding>();
}

const OnCount joinOnUnlock([](Call& call, const std::string& counter, int) {
  if (counter.starts_with("clear:") && IsUnlocked(call, ArenaContent)) JoinLadder(call);
});

}  // namespace

ArenaLadder::ArenaLadder(Call& call, Week week) {
  for (auto [userId, standing] : call.Store.All<ArenaStanding>()) {
    if (week == Week::This) {
      _rungs.push_back({userId, standing.Score});
    } else if (!standing.PreviousScores.empty()) {
      // Who has no finished week yet is left off last week's ladder.
      _rungs.push_back({userId, standing.PreviousScores.front()});
    }
  }
  std::ranges::stable_sort(_rungs, std::greater(), &Rung::Score);
}

int ArenaLadder::PlaceOf(std::string_view userId) const {
  // For an unknown id the search stops at the end, which gives the number of rungs plus 1.
  return static_cast<int>(std::ranges::find(_rungs, userId, &Rung::UserId) - _rungs.begin()) + 1;
}

std::vector<ArenaLadder::Rung> ArenaLadder::Around(std::string_view userId) const {
  auto own = std::ranges::find(_rungs, userId, &Rung::UserId);
  if (own == _rungs.end()) return {};
  std::vector<Rung> others(_rungs.size() - 1);
  // Distances grow both upwards and downwards from the player, so two sorted runs are merged. With
  // 700, 620, own 600 and 590 the result is 590, 620, 700. At equal distance the higher place
  // comes first.
  std::ranges::merge(
      std::make_reverse_iterator(own), _rungs.rend(), own + 1, _rungs.end(), others.begin(),
      [&](const Rung& a, const Rung& b) { return std::abs(a.Score - own->Score) < std::abs(b.Score - own->Score); });
  return others;
}

void EnterArena(Call& call) {
  RequireUnlocked(call, ArenaContent);
  JoinLadder(call);
}

}  // namespace server
