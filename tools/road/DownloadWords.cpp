#include "engine/assets/AssetKit.h"
#include "engine/testing/Road.h"

namespace {

const engine::RoadWords downloadWords{
    // As when the system has cleaned up behind the game's back.
    {"downloads lost", [](engine::Player&) { engine::AssetKit::CleanCache(); }},
};

}  // namespace
