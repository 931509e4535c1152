#pragma once
#include <optional>
#include <string>
#include <vector>

#include "game/net/records/CommonResponse.h"
#include "game/net/records/Errors.h"
#include "server/core/Scenario.h"

namespace server {

// What goes wrong with one action. Unless it is an error code, the action has happened all the same.
struct Fault {
  std::string Path;  // of the action that it waits for; empty: the next one
  CorvaneServer::ErrorCodeKind ErrorCode{};
  std::string Message;  // empty: the code's own
  float Delay = 0;      // seconds
  bool IsCut = false;   // the connection ends without an answer
  bool IsBroken = false;
  bool IsEmpty = false;  // "{}", as when the answer belongs to another session
  FIELDS(Path, ErrorCode, Message, Delay, IsCut, IsBroken, IsEmpty)
};

// What is wrong with downloads, by their names, until the lists are set anew.
struct DownloadFaults {
  std::vector<std::string> MissingList;  // the index lacks them
  std::vector<std::string> CutList;      // the connection ends without them
  FIELDS(MissingList, CutList)
};

// What the control route has set, and answers with. What a request leaves out stays as it is.
struct ControlState {
  std::vector<Fault> FaultList;  // all that still wait
  server::Scenario Scenario;
  // Goes out beside the next answer to a player: finished missions, unlocked contents, a redirect.
  CorvaneServer::Rec<CorvaneServer::CommonResponse> Common;
  DownloadFaults Downloads;
  FIELDS(FaultList, Scenario, Common, Downloads)
};

// The body of the control route. Any other member is a ControlOrder; those are obeyed last, in their order. A request
// that is refused changes nothing.
struct ControlRequest : ControlState {
  // The whole world begins anew, at the situation's time unless Time is given. The next login gets its player.
  std::string Situation;
  int Seed = 1;        // of that world
  std::string Time;    // the clock goes on from here
  double Pass = 0;     // seconds that it jumps ahead
  std::string UserId;  // whom the orders are for; empty: the first player
  FIELDS_ON(ControlState, Situation, Seed, Time, Pass, UserId)
};

}  // namespace server
