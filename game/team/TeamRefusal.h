#pragma once
#include <span>

#include "game/net/ApiCall.h"
#include "game/net/records/Errors.h"
#include "game/net/records/fwd.h"

// What a control does when the server refuses its request with that code.
enum class TeamReaction {
  Ignore,
  Succeed,        // what the player wanted is so already
  Remove,         // the row goes without a word
  Tell,           // the server's message, and all stays
  TellAndRemove,  // the row goes when it is confirmed
  TellAndLeave,   // for every code that a table does not name
};

struct TeamRefusal {
  using Rules = std::span<const TeamRefusal>;
  static void HideAllPopUps();
  struct Actions {
    engine::Callback Succeed, Remove;
    engine::Callback Leave = HideAllPopUps;
  };

  // For ApiCall::OnRefused. The rules must outlive it.
  static AnyApiCall::RefusalCallback Handler(engine::Component& owner, Rules rules, Actions actions);

  CorvaneServer::ErrorCodeKind Code;
  TeamReaction Reaction;
};
