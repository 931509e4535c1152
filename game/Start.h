#pragma once
#include <string>

#include "engine/app/App.h"
#include "game/net/ServerRefusal.h"

// What the command line says; ./run --help explains it.
struct StartOptions {
  bool IsHeadless = false;
  bool IsHeard = false;  // without a display: the sound is mixed all the same, for Sound::Rendered
  std::string Data = "data";
  std::string Server;
  ServerRefusal Refusal{};  // of the server that should have been there
  std::string Host;         // the data folder of a running game, whose server this one joins
  std::string Road;
  std::string Scene = "Title";
};

// Starts the app in its first scene. `app` brings what the options don't settle. Throws std::runtime_error with the
// reason when it cannot.
void StartGame(const StartOptions& options, engine::AppOptions app = {});

// What the programs that hold the game do around `play`: options, data folder, the app's end. Gives the exit status.
int GameMain(int count, char** arguments, int (*play)(const StartOptions&));
