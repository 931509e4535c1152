#pragma once
#include <span>
#include <string_view>
#include <vector>

#include "server/core/fwd.h"

namespace server {

// All for whom the arena is open, the best first; of equal ones the older. Good until the action ends.
class ArenaLadder {
public:
  struct Rung {
    std::string_view UserId;
    int Score = 0;
  };
  enum class Week { This, Last };

  explicit ArenaLadder(Call& call, Week week = Week::This);

  std::span<const Rung> Rungs() const { return _rungs; }
  // From 1; behind all for who is not on it.
  int PlaceOf(std::string_view userId) const;
  // The others by the distance of their scores from that player's, the nearest first.
  std::vector<Rung> Around(std::string_view userId) const;

private:
  std::vector<Rung> _rungs;
};

// Refuses while the arena is locked, and puts the player on the ladder.
void EnterArena(Call& call);

}  // namespace server
