/*
 * Ties the road words "debug panel" to installing the panel.
 */
#include "engine/testing/Road.h"
#include "game/debug/panel/DebugPanel.h"

namespace {

const engine::RoadWords debugWords{{"debug panel", [](engine::Player&) { DebugPanel::Install(); }}};

}  // namespace
