/*
 * Gives test scripts two phrases: missions are reached by a transition code, gifts by showing
 * their window directly.
 */
#include "engine/testing/Road.h"
#include "game/framework/Common.h"
#include "game/framework/window/MainCanvas.h"
#include "game/framework/window/WindowManager.h"
#include "game/services/gift/GiftWindow.h"

namespace {

const engine::RoadWords missionWords{
    {"open missions", [](engine::Player&) { Common::Window().Transit(TransitionCode("mission")); }},
    {"open gifts", [](engine::Player&) { Common::MainCanvas().GiftWindow()->Show(); }},
};

}  // namespace
