#pragma once
#include "game/net/ApiCall.h"

namespace OpeningCall {

namespace detail {
void LeaveAfterRefusal(const CorvaneServer::ErrorResponse& error);
void LeaveAfterNotice();
}  // namespace detail

// For a call without whose answer a window cannot open. An error that would leave the player behind the loading screen
// leads to the title instead.
template <class TRecord>
ApiCall<TRecord> Require(engine::Component& owner, const ApiCall<TRecord>& call) {
  return call.OnRefused(owner, [](const CorvaneServer::ErrorResponse& error) { detail::LeaveAfterRefusal(error); })
      .OnFailed(owner, detail::LeaveAfterNotice);
}

}  // namespace OpeningCall
