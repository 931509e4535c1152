#pragma once
#include <string>

#include "game/card/fwd.h"

// What the hub and the windows behind it have in common.
namespace CardNavigation {

// From the hub to one of its windows, and back.
void Enter(const std::string& transitionCode);
void ReturnToHub();
// The frame with the counts of cards and runes. Without a guide the title has no button.
void ShowEdge(const std::string& title, const std::string& guide = "", bool hasBoosters = true);

}  // namespace CardNavigation
