/*
 * Hands the command line to GameMain with a `play` that opens the first scene, then installs the
 * debug panel and runs the app.
 */
#include <stdexcept>

#include "game/Start.h"
#include "game/debug/panel/DebugPanel.h"

int main(int count, char** arguments) {
  return GameMain(count, arguments, [](const StartOptions& options) {
    if (!options.Road.empty()) throw std::runtime_error("roads are played by the program road_player");
    StartGame(options);
    DebugPanel::Install();
    engine::App::Run();
    return 0;
  });
}
