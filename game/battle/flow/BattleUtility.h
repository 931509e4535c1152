#pragma once
#include "game/core/EasingUtility.h"

namespace BattleUtility {

// Everything that moves or waits in a battle runs that many times as fast. 1 at the start of the program; kept from
// battle to battle and within the speeds that the player can choose.
float GameSpeed();
void SetGameSpeed(float speed);

// The eased way from `from` to `to` when `timeLeft` of `duration` seconds are left. Not a number without a duration.
float GetEasingValue(EasingUtility::EasingKind easingKind, float duration, float timeLeft, float from, float to);

}  // namespace BattleUtility
