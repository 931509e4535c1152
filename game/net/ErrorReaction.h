#pragma once
#include "game/net/records/fwd.h"

namespace CorvaneServer {
enum class ErrorCodeKind;
}

// What the player meets after an error of the server. All but Notice empty the queue of calls.
enum class ErrorReaction {
  Title,            // a message, then the title
  ReloadWindow,     // a message, then the present window anew
  Home,             // a message, then home
  TeamRaid,         // a message, then the team raid
  Notice,           // a message
  NoticeAndNoCall,  // a message
  UpdateApp,        // a message, then the app's store page; the caller reads the error too
  Caller            // the caller reads the error; a message when it has no OnRefused
};

ErrorReaction ReactionTo(CorvaneServer::ErrorCodeKind code, bool isTitleScene);
