/*
 * Gives test roads the words "open inventory", which start a transition with the code "inventory".
 */
#include "engine/testing/Road.h"
#include "game/framework/Common.h"
#include "game/framework/window/TransitionCode.h"
#include "game/framework/window/WindowManager.h"

namespace {

const engine::RoadWords inventoryWords{
    {"open inventory", [](engine::Player&) { Common::Window().Transit(TransitionCode("inventory")); }},
};

}  // namespace
