#pragma once
#include <string>
#include <vector>

#include "server/core/fwd.h"

namespace server {

// A player in a state that would take long to play to, built with the calls that rules use and relative to the clock.
// It begins as its base with all the shares of that, then comes its own function, then its own shares.
class Situation {
public:
  struct Definition {
    std::string Name;
    std::string Base;  // empty: a new player
    void (*Build)(Call&) = nullptr;
    std::string Time = "2030-01-02 12:00:00";  // a Wednesday
  };
  // const Situation manyTeams({.Name = "many_teams", .Base = "captain", .Build = AddTeams});
  explicit Situation(Definition definition);

  static std::vector<std::string> Names();
  // Both refuse an unknown name. The call is that of a player who has just been made.
  static const Definition& Get(const std::string& name);
  static void Build(Call& call, const std::string& name);
};

// What a feature adds to a situation, and so to all that are based on it:
//   const SituationShare member({.Of = "regular", .Build = JoinFirstTeam, .Except = {"captain", "teamless"}});
class SituationShare {
public:
  struct Definition {
    std::string Of;
    void (*Build)(Call&) = nullptr;
    std::vector<std::string> Except;  // these, and those based on them, go without it
    int Turn = 0;                     // lower ones first: a raid needs its team
  };
  explicit SituationShare(Definition definition, const char* file = __builtin_FILE());
};

}  // namespace server
