/*
 * Gives test scripts phrases that set the store's behaviour. Each passes a whole set of switches,
 * so "store open" brings back the defaults.
 */
#include "engine/services/Store.h"
#include "engine/testing/Road.h"

namespace {

using StoreAnswer = engine::Store::Switches::AnswerKind;

const engine::RoadWords storeWords{
    {"store closed", [](engine::Player&) { engine::Store::SetSwitches({.FailsInitialization = true}); }},
    {"store declines", [](engine::Player&) { engine::Store::SetSwitches({.Answer = StoreAnswer::Fail}); }},
    {"store open", [](engine::Player&) { engine::Store::SetSwitches({}); }},
};

}  // namespace
