#pragma once
#include "game/net/records/fwd.h"

namespace CorvaneServer {
enum class ErrorCodeKind;
}

// What became of a call that has no answer.
enum class Refusal {
  Notice,           // a message; the calls behind it go on
  NoticeAndNoCall,  // a message; they are dropped, as after all others
  Caller,           // the caller reads the error; a message when it has no OnRefused
  UpdateApp,        // the game is too old for the server
  OldScreen,        // what the screen shows is over
  ClosedPlace,      // over, locked or under maintenance
  ClosedRaid,       // the raid has gone on
  NoService         // no session, maintenance of the whole game, no connection, or an answer that nobody can read
};

// Who waits for it.
enum class Asker {
  Background,
  Title,
  Start,         // from the title's last answer until home is there, and in the tutorial
  ComingScreen,  // a window or its next screen, behind a cover
  ReopenedWindow,
  ReopenedHome,
  Screen,  // that the player sees, or a popup on it
  EndedBattle
};

// Where the player stands when she has read the message.
enum class WayOn {
  Unheard,  // there is none, and nothing changes
  Stay,
  Reload,  // in the same window, opened anew
  Home,
  TeamRaid,
  Title
};

Refusal RefusalOf(CorvaneServer::ErrorCodeKind code);
WayOn WayOnAfter(Refusal refusal, Asker asker);
