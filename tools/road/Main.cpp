#include <stdexcept>

#include "engine/testing/Road.h"
#include "tools/road/RoadWorld.h"

int main(int count, char** arguments) {
  return GameMain(count, arguments, [](const StartOptions& options) {
    if (options.Road.empty()) throw std::runtime_error("--road FILE says what to play");
    RoadWorld world(options);
    return engine::PlayRoad(options.Road, options.Data);
  });
}
