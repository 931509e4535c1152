#pragma once
#include <string>
#include <vector>

#include "game/net/records/CommonResponse.h"
#include "game/net/records/Errors.h"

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

// Situations that a player can come into and that no rule brings about by itself.
struct Scenario {
  bool IsUnderMaintenance = false;
  bool HasAccountLocked = false;
  bool RequiresUpdate = false;
  bool IsBeforeRelease = false;
  bool HasDirectMessages = false;
  bool HasUnfinishedQuest = false;
  bool HasUnfinishedSabbath = false;
  std::string TermsVersion = "1";
  FIELDS(IsUnderMaintenance, HasAccountLocked, RequiresUpdate, IsBeforeRelease, HasDirectMessages, HasUnfinishedQuest,
         HasUnfinishedSabbath, TermsVersion)
};

// The body of the control route, for tests. What it leaves out stays as it is.
struct ControlRequest {
  std::vector<Fault> FaultList;  // all that still wait
  server::Scenario Scenario;
  std::string Time;  // the clock goes on from here
  // Goes out beside the next answer to a player: finished missions, unlocked contents, a redirect.
  CorvaneServer::Rec<CorvaneServer::CommonResponse> Common;
  FIELDS(FaultList, Scenario, Time, Common)
};

}  // namespace server
