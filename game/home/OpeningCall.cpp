/*
 * Leads the player out when a call needed for opening a window goes wrong. A refusal goes straight
 * to an error page, with the server's message if there is one, while a failure is first sorted by
 * its reaction.
 */
#include "game/home/OpeningCall.h"

#include "game/data/DataManager.h"
#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/net/ErrorReaction.h"
#include "game/net/Server.h"
#include "game/net/records/Errors.h"
#include "game/net/records/Response.h"

void OpeningCall::detail::LeaveAfterRefusal(const CorvaneServer::ErrorResponse& error) {
  error.Message.empty() ? Common::Server().ShowServerError() : Common::Server().ShowErrorPage(error.Message);
}

// The popup of a mere notice lies below the loading screen.
void OpeningCall::detail::LeaveAfterNotice() {
  engine::Rec<CorvaneServer::ErrorResponse> error = Common::Data().Response.Value()->ErrorResponse;
  ErrorReaction reaction = ReactionTo(error->ErrorCode, false);
  // Only the two kinds of notice are turned into an error page; other reactions are left as they
  // are.
  if (reaction != ErrorReaction::Notice && reaction != ErrorReaction::NoticeAndNoCall) return;
  Common::PopUp().Clear();
  LeaveAfterRefusal(*error);
}
