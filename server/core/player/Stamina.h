#pragma once
#include "game/net/records/CommonResponse.h"
#include "server/core/fwd.h"

// Points that come back with the clock, up to a limit. Items and new levels may raise them above it.
namespace server {

enum class StaminaKind { Quest, Arena };

// As it is now.
CommonHeaderStaminaResponse StaminaOf(Call& call, StaminaKind kind);
// Refuses too little and an amount below 0; a free stage takes 0.
void SpendStamina(Call& call, StaminaKind kind, int amount);
// Stops at RecoverMax.
void AddStamina(Call& call, StaminaKind kind, int amount);

}  // namespace server
