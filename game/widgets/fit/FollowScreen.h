#pragma once
#include "engine/stream/Link.h"

// Runs the action now, and whenever the player has given the window another size.
void FollowScreen(engine::Component& owner, const engine::Action& fit);
