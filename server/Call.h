#pragma once
#include "engine/files/DateTime.h"
#include "game/net/records/CommonResponse.h"
#include "server/Action.h"
#include "server/Content.h"
#include "server/Control.h"
#include "server/Players.h"
#include "server/Refusal.h"

namespace server {

// One action while its rule runs. Only one runs at a time, and what a rule changed is undone when it throws.
struct Call {
  const server::Content& Content;
  server::Scenario& Scenario;
  server::Players& Players;
  const std::string& Address;    // of this server
  const std::string& SessionId;  // as the client sent it
  engine::DateTime Now;
  server::Player* Player = nullptr;      // null before the login
  CorvaneServer::CommonResponse Common;  // goes out beside the answer: mission progress, unlocked contents …

  // Refuses who is not logged in.
  PlayerState& State() const {
    if (!Player) throw Refusal(ErrorCodeKind::InvalidSession);
    return Player->State;
  }
};

}  // namespace server
